using System.Numerics;
using Engine;
using Hearthvale.Character;

namespace Harness.Checks;

/// <summary>How persons and pets look on the screen.</summary>
internal static class LookChecks
{
    /// <summary>Seconds until somebody has faded in, and has grown after a birthday.</summary>
    private const double Fading = 5, Growing = 20;

    /// <summary>Seconds until somebody fetches a new pet from the gate.</summary>
    private const double Fetching = 180;

    /// <summary>Seconds that two may be in one spot: one of them passes by, or is about to make room.</summary>
    private const double Passing = 10;

    private const float FaintestAlpha = 0.3f, SizeSlack = 0.05f;

    /// <summary>Distances across and up the screen at which one person stands in another. Seats and pillows are further apart.</summary>
    private static readonly Vector2 s_apart = new(20, 12);

    public static IEnumerable<Check> Table() =>
    [
        new("UnseenPet", "I can't see a pet that is at home", FindUnseenPets),
        new("OneSpot", "Two people are in one spot", FindOverlaps),
        new("WrongSize", "Somebody has the wrong size for their age", FindWrongSizes),
    ];

    private static IEnumerable<Finding> FindUnseenPets() => !Watchfulness.HasWorld || !GameController.IsMainHouse() ? [] :
        from saved in GameSave.Pets
        where saved.Exists && !saved.LeftHome
        let pet = VillagerManager.Instance.Pets.Find(pet => pet.UniqueId == saved.UniqueId)
        let isThere = pet != null && pet.Owner.ActiveSelf
        let reason = isThere ? WhyUnseen(pet) : "isn't there"
        where reason is not null
        select new Finding((saved.UniqueId, reason), $"{saved.Name} {reason}", isThere ? Fading : Fetching);

    private static string? WhyUnseen(Pet pet) => pet.AnimationController switch
    {
        { IsActiveAndEnabled: false } or { Renderer.Enabled: false } => "is hidden",
        { Skeleton.Alpha: < FaintestAlpha } => "is nearly invisible",
        _ when CameraController.instance?.GetWorldBounds().Flat.Contains(pet.Position.AsVector2()) == false =>
            $"is beyond the edge at {pet.Position}",
        _ => null,
    };

    private static IEnumerable<Finding> FindOverlaps()
    {
        // It also draws walkers and bathers a step aside. Without it, figures keep the last offset from where the person is.
        bool isDrawn = World.Find<DepthSorter>() is not null;
        Villager[] people = [.. PeopleChecks.Here().OfType<Villager>().Where(person => !person.IsHidden() && !person.Dragging
            && (isDrawn || (person.AnimationController.Speed == 0 && !person.IsSwimming)))];
        return
            from pair in people.Index()
            from other in people.Skip(pair.Index + 1)
            let one = pair.Item
            where ((PlaceOf(one) - PlaceOf(other)) / s_apart).LengthSquared() < 1
            select new Finding(
                (one, other), $"{PeopleChecks.Describe(one)} and {PeopleChecks.Describe(other)} at {PlaceOf(one)}", Passing);

        Vector2 PlaceOf(Villager person) =>
            (isDrawn ? person.AnimationController.Transform.Position : person.Position).AsVector2();
    }

    private static IEnumerable<Finding> FindWrongSizes() =>
        from one in PeopleChecks.Here()
        let size = SizeOf(one)
        let due = SizeDue(one)
        where MathF.Abs(size - due) > SizeSlack
        select new Finding(one, $"{one.Name} is {one.DisplayAge()} years old and {size:0.00} instead of {due:0.00} tall", Growing);

    private static float SizeOf(AbstractVillager one) => one.AnimationController.Transform.ToWorld.M22 * one.AnimationController switch
    {
        PeepAnimationController rig => rig.BodyScale,
        PetsAnimationController rig => rig.Scale,
        _ => 1,
    };

    private static float SizeDue(AbstractVillager one) => one switch
    {
        Pet { IsSenior: true } pet => pet.AgeData.SizeSenior,
        Pet { IsAdult: true } pet => pet.AgeData.SizeAdult,
        Pet pet => pet.AgeData.SizeKid,
        _ => 0.5f + 0.5f * PeepAnimationController.GrowthAt(one.DisplayAge()),
    };
}
