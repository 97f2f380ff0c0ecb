using static EventPersons;

using Condition = System.Predicate<IslandEventDefinition>;

/// <summary>The tests that several events share, and what they ask of the household.</summary>
internal static class EventConditions
{
    public static readonly Condition
        CanFire_True = Finds(Target_Random),
        CanFire_FullInventory = CanFire_True,
        CanFire_True_withChild = Finds(Target_RandomChild),
        CanFire_True_withSchoolAgeChild = Finds(Target_RandomSchoolAgeChild),
        HasAdult = Finds(Target_RandomAdult),
        HasAdultOrTeen = Finds(Target_RandomAdultOrTeen),
        HasTeen = Finds(Target_RandomTeen),
        HasToddler = Finds(Target_RandomToddler),
        TheSecretAdmirer_CanFire = ev => HasAdult(ev) && Household.GetAdultPopulation() == 1,
        CanFire_NoAntiSpam = ev => HasAdult(ev) && !HouseQueries.Owns("AntiSpamSoftware");

    public static int Coins => GameSave.GetCurrency(Currency.Coins);

    public static bool HasFlatScreen => HasItem("FlatScreenLrg") || HasItem("TVFlatScreenStd") || HasItem("FlatScreenSmall");

    /// <summary>Whether nobody would be called out of bed.</summary>
    public static bool IsEverybodyUp => !Household.Everybody.Any(static one => one.GetCurrentPlanId() is "SleepAdult" or "SleepKids");

    public static Condition Finds(EventTarget target) => ev => target(ev) != null;

    /// <summary>The test passes only if the household has more coins than this as well.</summary>
    public static Condition AndCoinsOver(this Condition test, int coins) => ev => test(ev) && Coins > coins;

    public static Condition And(this Condition test, Func<bool> holds) => ev => test(ev) && holds();

    public static bool HasItem([ContentId("item")] string furniture) => FurnitureOnMapManager.Instance.HasFurniture(furniture);

    /// <summary>
    /// A test of the event's own adult, who is chosen if there is none yet. A letter chooses anew when it is opened, without this test, so
    /// its target must be a <see cref="Target_AdultWho"/>.
    /// </summary>
    public static Condition AdultWho(Func<Villager, IslandEventDefinition, bool> fits) =>
        ev => HasAdult(ev) && Kept(static one => one.getVillager())(ev) is { } person && fits(person, ev);

    /// <param name="below">Exclusive.</param>
    public static int Roll(int least, int below) => RandomController.GetInt(below, least);

    public static bool CoinFlip() => RandomController.GetBool(0.5f);
}
