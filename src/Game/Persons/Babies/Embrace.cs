using System.Numerics;
using Engine;

/// <summary>One partner proposes to have a baby. The two go to bed, or they argue.</summary>
internal static class Embrace
{
    /// <summary>How far each of the two steps back to argue.</summary>
    public const float StepBack = 20;

    /// <summary>Where two have a place, the best kind first.</summary>
    private static readonly string[] s_beds = ["AdultBedFurn", "CouchFurn", "KidsBedFurn"];

    /// <summary>Whether they are about it: the player waits to see what comes of it.</summary>
    public static bool IsUnderWay(Villager person) =>
        person.GetCurrentPlanId() is "HugSprite" or "WaitForContact" or "GoInHouse" or "GoInHouseTarget";

    public static void Propose(Villager person)
    {
        // The player may have led the partner away in the meantime.
        Villager? partner = person.currentObject is Villager other && other.GetCurrentPlanId() == "WaitForContact" ? other : null;
        person.AnimationController.PlayAction("EmbraceE");
        person.GiveUp();
        if (partner is null)
        {
            Log.Info($"no one to embrace {person.Name}");
            return;
        }

        partner.GiveUp();
        // There is no bed on a trip, and they would argue at each hug.
        if (!GameController.IsOwnedHouse())
            return;
        if (FindRefusal(person, partner) is { } refusal)
        {
            Argue(person, partner, refusal);
            return;
        }

        Kit.Sound("Kiss");
        if (!GoToBed(person, partner))
            Argue(person, partner, "NeedCouchOrBed");
    }

    /// <returns>The key of the message, or null if both agree.</returns>
    public static string? FindRefusal(Villager person, Villager partner)
    {
        VillagerManager household = VillagerManager.Instance;
        SimLoopInfo.PregnancyData tuning = SimLoopInfo.GetPregnancyData();
        Villager[] both = [person, partner];
        if (both.Except(household.GetParentVillagers()).Any())
            return "eSayNoClick";
        if (partner.Health < 1)
            return "eSayIsDead";
        if (both.Any(one => one.IsSick()))
            return "eSaySickCannotMate";
        if (both.Any(one => one.DisplayAge() <= one._ageData.ageCanBreed))
            return "eSayTooYoung";
        if (person.Gender != partner.Gender && both.Any(Conception.IsTooOld))
            return "eSayTooOld";
        if (household.villagers.Exists(one => one.IsPregnant()))
            return "eSayAlreadyPregnant";
        if (RandomController.GetInt(100, 0) > tuning.chanceOfMatingWhileHungry
            && both.Any(one => one.Hunger > tuning.matingHungerThreshold))
            return "eSayConcernedFood";
        return AreReluctant(both.Sum(one => one.ProcreationDesireIndex()), tuning) ? "eSayNotNow" : null;
    }

    /// <param name="reluctance">From 0 to 10. Each child in the house adds to it.</param>
    private static bool AreReluctant(float reluctance, SimLoopInfo.PregnancyData tuning)
    {
        int others = VillagerManager.Instance.GetPopulation(kidsOnly: false, countLeftHome: false, includePets: false) - 2;
        float score = reluctance * tuning.procreationDesireMultiplier;
        if (reluctance > tuning.lowProcreationDesireThreshold
            && score + tuning.popDesireMultiplier * others > RandomController.GetInt(tuning.procreationDesireOdds, 0))
            return true;
        return score + tuning.minProcreationDesireMultiplier * others > RandomController.GetInt(tuning.procreationDesireOddsHigh, 0);
    }

    private static bool GoToBed(Villager person, Villager partner)
    {
        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        PlaceableInteractiveObject? bed = null;
        if (!Array.Exists(s_beds, type => Find(type, mustBeEmpty: true) || Find(type, mustBeEmpty: false)))
            return false;

        Log.Info($"doing embrace good to go, found furn {person.Name}");
        VillagerManager.Instance.usingHSB = bed!.identifier == "HeartShapedBed";
        int seat = FindSeats(bed);
        VillagerManager.Instance.SetMatingPositions(bed.GetSitPointInWorld(seat), bed.GetSitPointInWorld(seat + 1));
        person.StartTogether("GoInHouse", partner, "GoInHouseTarget");

        // Starting a plan gives up the seat.
        person.planObject = partner.planObject = bed;
        bed.HandleOccupySemaphore($"Seat{seat}", person.Identifier);
        bed.HandleOccupySemaphore($"Seat{seat + 1}", partner.Identifier);
        return true;

        bool Find(string type, bool mustBeEmpty) => furniture.LinkPeepToFurniture(
            type, person, out bed, out _, findNearest: true, suits: piece => FindSeats(piece) >= 0 && (!mustBeEmpty || IsEmpty(piece)));

        bool IsEmpty(PlaceableInteractiveObject piece) => Enumerable.Range(0, piece.SitPointCount).All(place => IsFree(piece, place));

        // The first of two free seats beside each other, or -1. On a round sofa, the second and the third are back to back.
        int FindSeats(PlaceableInteractiveObject piece) => Enumerable.Range(0, piece.SitPointCount).FirstOrDefault(
            first => IsFree(piece, first) && IsFree(piece, first + 1) && piece.Look!.WayOf(first) != -piece.Look.WayOf(first + 1),
            -1);

        bool IsFree(PlaceableInteractiveObject piece, int place) =>
            FurnitureOnMapManager.IsFree(piece, place, person) || FurnitureOnMapManager.IsFree(piece, place, partner);
    }

    private static void Argue(Villager person, Villager partner, string message)
    {
        bool isPartnerLeft = partner.Position.X <= person.Position.X;
        var step = new Vector3(isPartnerLeft ? StepBack : -StepBack, 0, 0);
        person.SetPosition(partner.Position with { X = person.Position.X } + step);
        partner.SetPosition(partner.Position - step);
        person.UpdateCurrentNode();
        partner.UpdateCurrentNode();
        partner.StartBehaviour(isPartnerLeft ? "Arguing1" : "Arguing");
        person.StartBehaviour(isPartnerLeft ? "Arguing" : "Arguing1");
        EventManager.Game.OnDealerSay(new StatusReport(person.Identifier, partner.Identifier, message, person));
    }
}
