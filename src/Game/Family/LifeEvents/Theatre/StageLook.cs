using Engine;
using Hearthvale.Character;

namespace Screens;

/// <summary>What somebody on the stage looks like.</summary>
internal abstract record StageLook
{
    public abstract AbstractAnimationController AddFigure(Transform actor);

    /// <summary>Needs the figure awake.</summary>
    public abstract void Dress(AbstractAnimationController figure);
}

/// <param name="Age">In age slices.</param>
internal sealed record PersonLook(VillagerGender Gender, int Body, int Head, float SkinTone, int Age) : StageLook
{
    public static PersonLook Of(VillagerSave person) => new(person.gender, person.bodySkinId, person.headSkinId, person.skinTone, person.age);

    /// <summary>Somebody who doesn't live here.</summary>
    public static PersonLook Stranger(VillagerGender gender, int years) => new(
        gender, Any(VillagerManager.GetNonReservedBodySkinIds(gender)), Any(VillagerManager.GetNonReservedHeadSkinIds(gender)),
        RandomSource.Looks.NextSingle(), years * VillagerInfo.GetAgeData().ageSlices);

    public override AbstractAnimationController AddFigure(Transform actor) => CharacterFigures.AddPeep(actor, Gender);

    public override void Dress(AbstractAnimationController figure)
    {
        var rig = (PeepAnimationController)figure;
        rig.Dress(Body, Head, SkinTone, Age, Gender);
        rig.HeadFollowsAnimation = true;
    }

    // The play must not use up the game's own chance.
    private static int Any(IEnumerable<int> ids) => ids.ToArray() is { Length: > 0 } all ? all[RandomSource.Looks.Next(0, all.Length)] : 1;
}

internal sealed record PetLook(PetSave Pet, PetBreedDataObject Breed) : StageLook
{
    public override AbstractAnimationController AddFigure(Transform actor) => CharacterFigures.AddPet(actor, Breed);

    public override void Dress(AbstractAnimationController figure)
    {
        var coat = figure.Owner.Get<PetGradientMapAssign>()!;
        (coat.CoatIndex, coat.BodyColorIndex, coat.CoatColorIndex) = (Pet.CoatPatternId, Pet.BodyGradientId, Pet.CoatGradientId);
    }
}
