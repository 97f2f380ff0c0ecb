using Tessel.Extensions;
using static HouseQueries;
using static PlanVerbs;

/// <summary>Special furniture models with plans of their own, a full garbage can, and angry people.</summary>
internal static class ExperienceDecisions
{
    private const int AgeForOrder = 19;

    public static IEnumerable<Decision> Table() =>
    [
        new("AngryPeep", person => person.StartPlan("ChasePet")),
        new("FamilyFitTV", UseFitnessTelevision),
        new("WaterBed", person => UseSpecialPiece(
            person, "AdultBedFurn", "WaterBed", _ => AnyOf("WaterBedExperience", OnBed(person, "MakingAdultBed")))),
        new("VideoGamesBed", person => UseSpecialPiece(
            person, "KidsBedFurn", "VideoGamesBed", _ => AnyOf("VideoGamesBedExperience", OnBed(person, "MakingChildrenBed")))),
        new("ElectronicScreenTable", person => UseSpecialPiece(
            person, "Table", "ElectronicScreenDiningTable",
            table => table.PropIsActive("TableOn") ? "ElectronicScreenTableInteract-1" : "ElectronicScreenTableInteract-2")),
        new("CookieCrumbsSofa", person => UseSpecialPiece(
            person, "CouchFurn", "CookieCrumbsSofa",
            sofa => !person.TryReserve(sofa) ? "" : PrefersCrumbs(person) ? AnyOf("UseCouch", "EatTheCrumbs") : "WatchTVDispatch")),
        new("GettingMassage", GetMassage),
        new("WishingForBathroomStuff", person =>
        {
            person.planRoom = Rooms?.FindBathroom("BathroomSink", person.Position, null);
            if (person.planRoom != null)
                person.Insert("Sub-WishingForBathroomStuff");
        }),
        new("CheckResortGarbageFull", person =>
        {
            int most = GameSave.TitleFlagGarbageDefaults(House2Info.GarbageKey).GarbageCanMax;
            if (GameSave.ResortGarbageCount < most)
                return;
            GameSave.ResortGarbageCount = most;
            person.StartPlan("Sub-Garbage-plan-Full");
        }),
        new("CheckGarbageFull", person =>
        {
            int most = GameSave.TitleFlagGarbageDefaults("GarbageDefaults").GarbageCanMax;
            if (GameSave.KitchenGarbageCount < most)
                return;
            GameSave.KitchenGarbageCount = most;
            person.StartPlan("Sub-Garbage-plan-Full");
        }),
    ];

    /// <summary>Young people jump on the bed; adults get the other plan.</summary>
    private static string OnBed(Villager person, string otherwise) => person.DisplayAge() < AgeForOrder ? "JumpOnBed" : otherwise;

    /// <summary>Starts a plan with the nearest piece of one furniture model.</summary>
    /// <param name="choose">Returns the plan id, or "" to give up.</param>
    private static void UseSpecialPiece(Villager person, string type, string item, Func<PlaceableInteractiveObject, string> choose)
    {
        if (person.FindPiece(type, id: item) is { } piece && choose(piece) is { Length: > 0 } plan)
            person.SetIdlePlanWithObject(plan, piece, forgetPlans: true, triggerAbort: true);
        else
            person.GiveUp();
    }

    private static bool PrefersCrumbs(Villager person) =>
        !HasFurniture("TVFurn")
        || !person.Likes(VillagerLikes.tv) && RandomController.Chance(80)
        || Breakdowns.Cable.IsActive;

    private static void UseFitnessTelevision(Villager person)
    {
        person.UseOrGiveUp(person.FindPiece("TVFurn", id: "FamilyFitTV"));
        if (person.planObject is not { } television)
            return;
        person.TVObject = television;
        switch (RandomController.GetInt(3, 0))
        {
            case 0:
                television.ActivateProp("TVOn");
                VillagerManager.Instance.planObjectForAll = television;
                person.StartWithFamily("FamilyFitTVExercise", television);
                break;
            case 1:
                person.Append(
                    television.GetOnState() ? "Sub-WatchTVDispatch-2"
                        : person.PlanObjectFaces("SW") ? "Sub-WatchTVDispatch-1-SW"
                        : "Sub-WatchTVDispatch-1-SE");
                break;
            default:
                if (!television.GetOnState())
                    person.Append("Sub-AerobicsTurnOnTv");
                person.AppendAll(person.PlanObjectFaces("NE") ? "Sub-AerobicsGoNE" : "Sub-AerobicsGo", "Sub-AerobicsAnims");
                break;
        }
    }

    private static void GetMassage(Villager person)
    {
        if (person.planObject is not { } table)
        {
            person.GiveUp();
            return;
        }

        if (VillagerManager.Instance.GetOthersWithTime(person).FindAll(static other => other.IsAdult() && !other.IsPregnant())
            .Random() is not { } masseur)
        {
            person.StartPlan("Sub-GettingMassage-NoPeep");
            return;
        }

        masseur.StartBehaviour("GivingMassage");
        person.currentObject = masseur;
        masseur.SetCurrentObject(person, forgetPlans: false, triggerAbort: true, doPlan: true, ignoreCarrying: false);
        masseur.planObject = table;
    }
}
