using System.Numerics;
using Engine;

using static DecisionRows;
using static HouseQueries;
using static PlanVerbs;

/// <summary>Where the ghost girl appears, and how the family looks for her. She never walks: each label puts her somewhere else.</summary>
internal static class GhostDecisions
{
    /// <summary>She keeps this far from the family, in world units along each axis.</summary>
    private const float ShyDistance = 150;

    private const int LeastDiscussionTurns = 6;

    /// <summary>Each act is a label and a plan. Of several types of furniture she takes the first that the house has.</summary>
    private static readonly (string Act, string[] Types)[] s_furnitureActs =
    [
        ("GGPlacedCouch", ["CouchFurn"]),
        ("GGPlacedDresser", ["DresserFurn"]),
        ("GGPlacedBookshelf", ["BookCaseFurn"]),
        ("GGPlacedBar", ["BarFurn"]),
        ("GGPlacedNightstand", ["NightStand"]),
        ("GGPlacedBed", ["KidsBedFurn", "AdultBedFurn"]),
        ("GGPlacedToy", ["KidsToysFurn"]),
        ("GGPlacedPool", ["Pool"]),
    ];

    private static readonly string[] s_discussionTurns =
        ["Sub-FamilyDiscussionA", "Sub-FamilyDiscussionB", "Sub-FamilyDiscussionC", "Sub-FamilyDiscussionD", "Sub-FamilyDiscussionE"];

    private static readonly Vector2[] s_footprints =
    [
        new(2157, 2112), new(2188, 2120), new(2166, 2132), new(2199, 2141), new(2179, 2152), new(2212, 2162), new(2194, 2171),
        new(2222, 2179), new(2207, 2195), new(2228, 2198), new(2218, 2215), new(2239, 2216), new(2237, 2237), new(2257, 2235),
        new(2257, 2258), new(2283, 2254),
    ];

    private static VillagerManager Household => VillagerManager.Instance;

    public static Decision[] Table() =>
    [
        new("GhostGirlPlaying", girl => girl.Append("GGPlayInOffice")),
        Appear("GGPlayInBRRoom", "Room10_Center"),
        Appear("GGPlayInDining", "Room4_Center"),
        Appear("GGPlayInLiving", "Room6_Center"),
        Appear("GGPlayInOffice", "CollectionCabinet"),
        Appear("GGPlayInPaired", "Room5_Center1"),
        Appear("GGPlayInSplit", "Room7BRCenter"),
        Appear("GGPlayInTLRoom", "Room9_Center"),
        new("HauntingHouse", ChooseAct),
        Appear("GGCollectionCabinet", "OfficeRug"),
        Appear("GGOfficeBook", "OfficeRug"),
        Appear("GGKitchenCab", "KitchenCenter"),
        .. s_furnitureActs.Select(static row => new Decision(row.Act, girl => HauntFurniture(girl, row.Types))),
        new("GGSleepingChild", WatchSleepingChild),
        ByFacing("GGSleepingChildOrient", "Sub-GGSleepingChildNE", "Sub-GGSleepingChildNW", "SE"),
        Appear("GGDigInGround", "YardGeneral1", "YardGeneral2", "YardGeneral3", "YardGeneral4", "YardGeneral5", "YardGeneral6"),
        new("GGFlickerLights", FlickerLights),
        new("GGFlickerLightsA", _ => { }),
        new("GGFlickerLightsB", _ => Household.MakeAllVillagersDoIt(
            "HeebeeGeebies", withinRect: default, 0, int.MaxValue, VillagerGender.none)),
        new("FamilyDiscussion", Discuss),
        ByFacing("SearchForMysteryObjectOrient", "Sub-SearchForMysteryObjectNW", "Sub-SearchForMysteryObjectNE", "SE"),
        Search("SearchForMysteryObjectBookCase", "BookCaseFurn"),
        Search("SearchForMysteryObjectCouch", "CouchFurn"),
        Search("SearchForMysteryObjectKidsBed", "KidsBedFurn"),
        Search("SearchForMysteryObjectAdultBed", "AdultBedFurn"),
        new("ChaseFootprints", _ => Array.ForEach(s_footprints, at => EffectsController.Spawn("Footprint", new Vector3(at, -0.01f)))),
    ];

    private static int GetGGBevWeight(string bev) => GhostGirlInfo.GetGGData().bevWeights.GetValueOrDefault(bev, 1);

    private static Vector3 Waypoint(string id) => Island.instance!.GetTargetWayPointV3(id);

    private static Decision Appear(string label, params string[] waypoints) =>
        new(label, girl => girl.TeleportGhostGirl(Waypoint(AnyOf(waypoints))));

    private static Decision Search(string label, string type) => new(label, person =>
    {
        if (AnyPiece(type, person) is not { } piece)
            return;
        person.planObject = piece;
        person.Insert("Sub-SearchForMysteryObject");
    });

    private static PlaceableInteractiveObject? AnyPiece(string type, Villager person) =>
        FurnitureOnMapManager.Instance.FindFurniture(type, person.Position, out PlaceableInteractiveObject? piece) ? piece : null;

    private static void ChooseAct(Villager girl)
    {
        List<string> acts = ["GGDigInGround"];
        if (IsDeserted("OfficeRug"))
            acts.AddRange("GGCollectionCabinet", "GGOfficeBook");
        if (IsDeserted("KitchenCenter"))
            acts.Add("GGKitchenCab");
        if (LightSourceManager.IsNight)
            acts.Add("GGFlickerLights");
        acts.AddRange(s_furnitureActs.Where(static row => row.Types.Any(HasFurniture)).Select(static row => row.Act));
        if (Household.GetVillagerDoing("SleepKids", includeTempWorkers: false, isRandom: false, default) != null)
            acts.Add("GGSleepingChild");
        girl.Append(acts.GetRandomWeighted(acts.ConvertAll(GetGGBevWeight)));
    }

    private static bool IsDeserted(string waypoint)
    {
        Vector3 at = Waypoint(waypoint);
        return !Household.IsVillagerNear(new Rect(at.X - ShyDistance, at.Y - ShyDistance, 2 * ShyDistance, 2 * ShyDistance));
    }

    private static void HauntFurniture(Villager girl, string[] types) =>
        Haunt(girl, types.Select(type => AnyPiece(type, girl)).FirstOrDefault(static piece => piece != null));

    private static void WatchSleepingChild(Villager girl)
    {
        bool found = FurnitureOnMapManager.Instance.FindPeepOnFurniture(out PlaceableInteractiveObject? bed, needAdult: false, "SleepKids");
        Haunt(girl, found ? bed : null);
    }

    /// <summary>With nothing to haunt, she leaves.</summary>
    private static void Haunt(Villager girl, PlaceableInteractiveObject? piece)
    {
        if (piece != null)
        {
            girl.planObject = piece;
            girl.TeleportGhostGirl(piece.GetStandPointInWorld(ensureWalkablePoint: true));
        }
        else if (girl.IsHired())
        {
            girl.UpdateSelfDestructStep();
        }
    }

    private static void FlickerLights(Villager girl)
    {
        girl.TeleportGhostGirl(Waypoint(AnyOf(
            "CatSleepOutside4", "DogSleepOutside1", "DogSleepOutside3", "DogSleepOutside4", "TurtleSleepOutside1", "LizardSleepOutside2")));
        Island.instance!.MaybeFlickerLights(force: true);
    }

    private static void Discuss(Villager person)
    {
        List<string> turns = [];
        while (turns.Count < LeastDiscussionTurns)
            turns.AddRange(s_discussionTurns.Where(static _ => RandomController.Chance(50)));
        turns.ForEach(person.Insert);
    }
}
