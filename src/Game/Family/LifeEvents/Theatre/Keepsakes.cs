using Engine.Drawing;
using Hearthvale.Character;

namespace Screens;

/// <summary>Portraits of the dead. They come from the family tree: the dead are gone before their scene plays.</summary>
internal static class Keepsakes
{
    private static IEnumerable<FamilyRecord> LatestFirst => GameSave.FamilyRecords.GetObjects().AsEnumerable().Reverse();

    public static Sprite? OfPerson(string name)
    {
        VillagerRecord? record = LatestFirst
            .SelectMany(family => family.children.Prepend(family.parent2).Prepend(family.parent1))
            .FirstOrDefault(person => person is { isDead: true } && IsNamed(person, name));
        return record is null ? null : StaticAvatarManager.HeadOf(
            StaticAvatarManager.GetPeepTextureByGuid(record.textureGuid)
            ?? StaticAvatarManager.CreatePeepTexture(record, record.textureGuid).Texture);
    }

    public static Sprite? OfPet(string name) =>
        LatestFirst.SelectMany(family => family.pets).FirstOrDefault(pet => pet.isDead && pet.mName == name) is { } record
            ? StaticAvatarManager.GetPetSpriteByGuid(record.textureGuid)
                ?? StaticAvatarManager.CreatePetSpriteFromRecord(record, record.textureGuid)
            : null;

    // The tree keeps only the first name of some.
    private static bool IsNamed(VillagerRecord person, string name) =>
        name == person.mName || name.StartsWith(person.mName + " ", StringComparison.Ordinal);
}
