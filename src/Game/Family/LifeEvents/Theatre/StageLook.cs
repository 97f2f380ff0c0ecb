using Engine;
using Hearthvale.Character;

namespace Screens;

/// <summary>The appearance of an actor.</summary>
internal abstract record StageLook
{
    /// <summary>How far the figure drifts up and down, in the stage's units.</summary>
    public virtual float Drift => 0;

    public abstract AbstractAnimationController AddFigure(Transform actor);

    /// <summary>The figure must be awake.</summary>
    public abstract void Dress(AbstractAnimationController figure);
}

/// <summary>The appearance of a baby in somebody's arms.</summary>
internal sealed record NewbornLook(int UniqueId, float SkinTone)
{
    public static NewbornLook Of(VillagerSave child) => new(child.uniqueId, child.skinTone);
}

/// <param name="Age">In age slices.</param>
internal sealed record PersonLook(VillagerGender Gender, int Body, int Head, float SkinTone, int Age) : StageLook
{
    /// <summary>The face shown where the clip leaves it to the person, see <see cref="Wellbeing"/>.</summary>
    public string Mood { get; init; } = "";

    public static PersonLook Of(VillagerSave person) =>
        new(person.gender, person.bodySkinId, person.headSkinId, person.skinTone, person.age);

    public static PersonLook Of(Villager person) => Of(person.status!) with { Mood = Wellbeing.LastingFaceOf(person) };

    /// <summary>A random person from outside the household, who can't be taken for one of the others.</summary>
    public static PersonLook Stranger(VillagerGender gender, int years, IEnumerable<PersonLook> others)
    {
        PersonLook[] alike = [.. others.Where(other => other.Gender == gender)];
        return new(
            gender,
            Any(VillagerManager.GetNonReservedBodySkinIds(gender), alike.Select(static other => other.Body)),
            Any(VillagerManager.GetNonReservedHeadSkinIds(gender), alike.Select(static other => other.Head)),
            RandomSource.Looks.NextSingle(),
            years * VillagerInfo.GetAgeData().ageSlices);
    }

    public override AbstractAnimationController AddFigure(Transform actor) => CharacterFigures.AddPeep(actor, Gender);

    public override void Dress(AbstractAnimationController figure)
    {
        var rig = (PeepAnimationController)figure;
        rig.Dress(Body, Head, SkinTone, Age, Gender);
        rig.Skeleton.Mood = Mood;
        rig.HeadFollowsAnimation = true;
    }

    // Must not consume the game's own random sequence.
    private static int Any(IEnumerable<int> ids, IEnumerable<int> taken)
    {
        int[] all = [.. ids], free = [.. all.Except(taken)];
        int[] choice = free.Length > 0 ? free : all;
        return choice.Length > 0 ? choice[RandomSource.Looks.Next(0, choice.Length)] : 1;
    }
}

internal sealed record GhostGirlLook : StageLook
{
    public override float Drift => 7;

    public override AbstractAnimationController AddFigure(Transform actor) => CharacterFigures.AddPeep(actor, VillagerGender.female);

    public override void Dress(AbstractAnimationController figure)
    {
        const int Skin = VisitorRecords.GhostGirlSkin;
        int age = VisitorRecords.GhostGirlYears * VillagerInfo.GetAgeData().ageSlices;
        figure.Owner.GetInChildren<PeepAppearanceController>()!.UseSkinTinting = false;
        new PersonLook(VillagerGender.female, Skin, Skin, SkinTone: 0, age).Dress(figure);
    }
}

internal sealed record PetLook(PetSave Pet, PetBreedDataObject Breed) : StageLook
{
    public override AbstractAnimationController AddFigure(Transform actor) => CharacterFigures.AddPet(actor, Breed);

    public override void Dress(AbstractAnimationController figure)
    {
        PetGradientMapAssign coat = figure.Owner.Get<PetGradientMapAssign>()!;
        coat.CoatIndex = Pet.CoatPatternId;
        coat.BodyColorIndex = Pet.BodyGradientId;
        coat.CoatColorIndex = Pet.CoatGradientId;
    }
}
