using Engine.Drawing;
using Hearthvale.Character;

namespace Screens;

/// <summary>Portraits of the dead. They come from the family tree: the dead are gone before their scene plays.</summary>
internal static class Keepsakes
{
    private static IEnumerable<FamilyRecord> LatestFirst => GameSave.FamilyRecords.GetObjects().AsEnumerable().Reverse();

    /// <param name="uniqueId">The person's.</param>
    public static Sprite? OfPerson(int uniqueId)
    {
        VillagerRecord? record = LatestFirst
            .SelectMany(static family => family.Persons())
            .FirstOrDefault(person => person.isDead && person.uniqueID == uniqueId);
        return record is null ? null : StaticAvatarManager.HeadOf(
            StaticAvatarManager.GetPeepTextureByGuid(record.textureGuid)
            ?? StaticAvatarManager.CreatePeepTexture(record, record.textureGuid).Texture);
    }

    /// <param name="uniqueId">The pet's.</param>
    public static Sprite? OfPet(int uniqueId) =>
        LatestFirst.SelectMany(static family => family.pets).FirstOrDefault(pet => pet.isDead && pet.uniqueID == uniqueId) is { } record
            ? StaticAvatarManager.GetPetSpriteByGuid(record.textureGuid)
                ?? StaticAvatarManager.CreatePetSpriteFromRecord(record, record.textureGuid)
            : null;
}
