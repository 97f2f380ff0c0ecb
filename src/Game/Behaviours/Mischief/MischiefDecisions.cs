using static DecisionRows;
using static HouseQueries;

/// <summary>What children get up to, and what adults say to it.</summary>
internal static class MischiefDecisions
{
    private static readonly string[] s_beds = ["AdultBedFurn", "KidsBedFurn"];

    public static IEnumerable<Decision> Table() =>
    [
        new("HidingUnderBed", HideUnderBed) { Needs = static () => Array.Exists(s_beds, HasFurniture) },
        new("PlayingMommy", DressUp),
        new("JumpOnBed", JumpOnBed),
        new("ThrowingClothes", person => person.UseNearest("DresserFurn")),
        new("ThrowingClothesOrient", ThrowClothes),
        new("DanceGiggles", Giggle),
        new("KidsDigAHoleWeather", person => person.Insert(IsWet() ? "Sub-KidsDigAHole-Rain" : "Sub-KidsDigAHole-Sun")),
        new("AdultsFillInHole", FindGopher),
        new("SickChildMopingBathroom", person =>
            person.planRoom = Rooms?.FindBathroom("BathroomSink", person.Position, null)),
        new("SickChildMopingRoom7", person => person.Insert(
            HasRoom("Room3_SE_Inside_Basic", "Room3_SE_Inside_Bath") ? "Sub-SickChildMopingRoom7" : "Sub-SickChildMopingRoom7Alt")),
        new("SickChildMopingRoom5", person => person.Insert(
            HasRoom("Room1_BasicUpgrade_Paired_Rooms") ? "Sub-SickChildMopingRoom5" : "Sub-SickChildMopingRoom5Alt")),
        new("KidExaminesCandles", person => person.UseNearest("CandleOnHolder")),
        ByFacing("KidExaminesCandlesOrient", "Sub-KidExaminesCandlesNE", "Sub-KidExaminesCandlesNW", "SW"),
        new("KidExaminesCandlesAdultCheck", GetWarnedOfCandles),
        new("KidBreakingTreeDecor", person => person.UseRandom("XmasTree")),
        ByFacing("KidBreakingTreeDecorOrient", "Sub-KidBreakingTreeDecorSE", "Sub-KidBreakingTreeDecorNW", "SE"),
        new("KidStealsSantasCookies", person => person.UseRandom("SantasCookies")),
        ByFacing("KidStealsSantasCookiesOrient", "Sub-KidStealsSantasCookiesSW", "Sub-KidStealsSantasCookiesNE", "SW"),
        new("KidStealsSantasCookiesAdultCheck", GetCaughtWithCookies),
        ByFacing("KidStealsSantasCookiesAdultOrient", "Sub-KidStealsSantasCookiesAdultSE", "Sub-KidStealsSantasCookiesAdultNE", "SE"),
        new("KidsCheckXmasStockings", person => person.UseRandom("XmasStockings")),
        ByFacing("KidsCheckXmasStockingsOrient", "Sub-KidsCheckXmasStockingsSE", "Sub-KidsCheckXmasStockingsNW", "SE"),
        ByFacing("KidsCheckXmasStockingsOrient2", "Sub-KidsCheckXmasStockingsSE2", "Sub-KidsCheckXmasStockingsNW2", "SE"),
    ];

    private static void HideUnderBed(Villager person)
    {
        person.UseOrGiveUp(person.FindPiece("AdultBedFurn") ?? person.FindPiece("KidsBedFurn"));
        if (person.planObject == null)
            return;
        person.Insert("Sub-HidingUnderBed");
        person.Append("HidingUnderBedPlanA");
    }

    private static void DressUp(Villager person)
    {
        if (person.FindPiece("DresserFurn") is not { } dresser || !person.TryReserve(dresser))
            return;
        person.planObject = dresser;
        person.Append(person.Gender == VillagerGender.female ? "Sub-PlayingMommyFemale" : "Sub-PlayingMommyMale");
    }

    private static void JumpOnBed(Villager person)
    {
        // Who was dropped on a bed jumps on that one, whatever its type.
        if (!s_beds.OrderBy(type => person.currentObject?.ObjectType != type).Any(type => person.TakeSeat(
            type, out _, findNearest: true, suits: static bed => !BedCompany.HasSleeper(bed))))
            person.GiveWay();
    }

    private static void ThrowClothes(Villager person)
    {
        if (person.planObject != null)
            person.Insert(person.PlanObjectFaces("SE") ? "Sub-ThrowingClothesSE" : "Sub-ThrowingClothesNW");
        person.Append("ThrowingClothesPlanA");
    }

    private static void Giggle(Villager person)
    {
        if (person.IsNotAdult() && RandomController.Chance(20))
            person.Insert("Sub-DanceGiggles");
    }

    private static void FindGopher(Villager person)
    {
        if (RandomController.Chance(10))
            person.Append("Sub-AdultsFillInHoleGopher");
    }

    private static void GetCaughtWithCookies(Villager person)
    {
        if (FindAdult(person, VillagerGender.none) is not { } adult)
            return;
        adult.StartPlan("Sub-KidStealsSantasCookiesAdultPlan");
        adult.planObject = person.planObject;
    }

    /// <summary>Somebody who has time to see what the child is up to.</summary>
    private static Villager? FindAdult(Villager child, VillagerGender gender) => VillagerManager.Instance.GetOthersWithTime(child)
        .FindAll(other => other.Is(AgeSelecter.ableAdult) && other.Is(gender))
        .GetRandom();

    private static void GetWarnedOfCandles(Villager person)
    {
        InteractiveObject? candles = person.planObject;
        if (FindAdult(person, VillagerGender.female) is not { } woman)
        {
            person.Insert("Sub-KidExaminesCandlesNoAdultFemale");
            return;
        }

        person.planObject = woman;
        person.Append("Sub-KidExaminesCandlesAdult");
        woman.StartPlan("Sub-KidExaminesCandlesAdultPlan");
        woman.planObject = candles;
        woman.currentObject = person;
    }
}
