using System.Numerics;
using CheatsMenu.Attributes;
using Engine;

// Where a couple lies down, and cheats that make babies.
public partial class VillagerManager
{
    private Vector3 matingPosition1, matingPosition2;

    /// <summary>Whether the latest couple went to the heart-shaped bed.</summary>
    public bool usingHSB { get; set; }

    [Cheat("Make Baby", "Life Event")]
    public static void CheatImpregnate(int fatherId) =>
        MakeBabies(VillagerSelectionAndReportController.SelectedVillager, Instance.GetVillager(fatherId), count: 1);

    [Cheat("Make Baby Instant", "Life Event")]
    public static void CheatImpregnateInstant() => MakeBabies(count: 1);

    [Cheat("Make Twins Instant", "Life Event")]
    public static void CheatImpregnateTwinsInstant() => MakeBabies(count: 2);

    [Cheat("Make Triplets Instant", "Life Event")]
    public static void CheatImpregnateTripletsInstant() => MakeBabies(count: 3);

    /// <summary>Also sets the waypoints to which the couple's plans walk.</summary>
    public void SetMatingPositions(Vector3 loc1, Vector3 loc2)
    {
        matingPosition1 = loc1;
        matingPosition2 = loc2;
        (string Id, Vector3 Place)[] waypoints =
        [
            ("matingpos1", loc1), ("matingpos1go21", Near(loc1, 0, 12)),
            ("matingpos2", loc2), ("matingpos2go12", Near(loc2, 10, 15)), ("matingpos2go13", Near(loc2, 10, 15)),
            ("matingpos2go21", Near(loc2, 0, 10)), ("matingpos2go22", Near(loc2, 0, 10)),
        ];
        foreach ((string id, Vector3 place) in waypoints)
            Island.instance?.AddOrUpdateWaypoint(id, place.AsVector2());

        static Vector3 Near(Vector3 place, int least, int limit) =>
            place + new Vector3(RandomController.GetInt(least, limit), RandomController.GetInt(least, limit), 0);
    }

    public Vector3 GetMatingPosition(bool first) => first ? matingPosition1 : matingPosition2;

    private static void MakeBabies(int count) =>
        MakeBabies(FirstBreedable(VillagerGender.female), FirstBreedable(VillagerGender.male), count);

    private static Villager? FirstBreedable(VillagerGender gender) =>
        Instance.villagers.Find(person => person.Gender == gender && person.IsBreedableAdult() && person.IsHere());

    private static void MakeBabies(Villager? mother, Villager? father, int count)
    {
        if (mother == null || father == null)
            Log.Info("No Valid Targets for Make Baby");
        else if (Pregnancy.Impregnate(mother, father, twins: count == 2, triplets: count == 3))
            Log.Info("Making Baby succeed");
        else
            Log.Info("Making Baby Failed");
    }
}
