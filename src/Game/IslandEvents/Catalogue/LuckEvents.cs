using static EventConditions;
using static EventEffects;
using static EventPersons;
using static EventRow;

/// <summary>Popups about parcels, prizes and windfalls.</summary>
internal static class LuckEvents
{
    private const int TicketPrice = 20;

    private static readonly EventEffect s_goodGroceries = Grant("GoodGroceries1", "GoodGroceries2", "GoodGroceries3", "GoodGroceries4");

    public static EventRow[] Table() =>
    [
        Popup("TheWrongAddress", Target_RandomAdultOrTeen, HasAdultOrTeen.AndCoinsOver(99)) with
        {
            A = [Person(Plan("Jump")), Spend(100), Grant("BookCaseBirchSmStd", "WideCabinetStd")],
        },
        Popup("ASmallPackage", Target_Random, CanFire_FullInventory) with
        {
            A = [Grant("Meds1", "Meds2", "Meds3", "Meds4", "Meds5", "Meds6")],
        },
        Popup("AMediumBrownBox", Target_Random, CanFire_FullInventory) with
        {
            A = [Grant("Groceries1", "Groceries2", "Groceries3", "Groceries4")],
        },
        Popup("ACealedGreenBag", Target_Random, CanFire_FullInventory) with { A = [s_goodGroceries] },
        Popup("ATinyWhiteBox", Target_Random, CanFire_True) with { Reward = () => 10 * Roll(1, 11), A = [GainReward] },
        Popup("ASratchOffLotteryTicket", Target_RandomAdult, HasAdult.AndCoinsOver(21)) with
        {
            Outcome = () => RandomController.Chance(33) ? (2, 10 * Roll(1, 11)) : (1, 0),
            A = [ev => (ev.reward >= TicketPrice ? Gain(ev.reward - TicketPrice) : Spend(TicketPrice - ev.reward))(ev)],
        },
        Popup("TheDeliveryTruck", Target_RandomAdultOrTeen, HasAdultOrTeen) with
        {
            Reward = () => 20 * Roll(1, 9),
            A = [GrantPainting],
            B = [GainReward],
        },
        Popup("TheRaffle", Target_RandomAdult, HasAdult.AndCoinsOver(50)) with
        {
            Outcome = () => (RandomController.Chance(40) ? 0 : 2, 5),
            A = [SpendReward, GrantRafflePrize],
        },
        Popup("CharityLogrollingChallenge", Target_RandomAdult, HasAdult.AndCoinsOver(100)) with
        {
            Outcome = () => (RandomController.Chance(33) ? 1 : 2, 0),
            Either = [Spend(100)],
        },
        Popup("TheSkydiver", Target_RandomAdult, HasAdult) with
        {
            Reward = () => 100 + 10 * Roll(0, 5),
            A = [GainReward, Person(Happiness(25))],
        },
        Popup("TheYardSale", Target_RandomAdult, HasAdult) with { Reward = () => Roll(150, 250), Either = [GainReward] },
        Popup("LoanReturned", Target_RandomAdult, HasAdult) with { Reward = () => 75, Either = [GainReward] },
        Contest("TheGameShow", () => RandomController.Chance(35) ? (0, Roll(350, 500)) : (2, 250)),
        Contest("CollectingContest", JudgeCollection),
        Contest("TheCastingAgent", Audition),
    ];

    /// <summary>The first answer takes part, the second stays at home.</summary>
    private static EventRow Contest(string id, Func<(int Variant, int Reward)> outcome) =>
        Popup(id, Target_RandomAdult, HasAdult) with { Outcome = outcome, A = [GainReward], B = [NoReward] };

    private static (int Variant, int Reward) JudgeCollection() => CollectiblesManager.GetTotalCollectiblesFoundCount() switch
    {
        < 10 => (1, 0),
        <= 20 => (2, 50),
        _ => (3, 100),
    };

    private static (int Variant, int Reward) Audition() => Roll(0, 100) switch
    {
        < 12 => (2, 500),
        < 60 => (0, 75),
        _ => (3, 0),
    };

    private static void GrantPainting(IslandEventDefinition ev) => Grant(Roll(0, 100) switch
    {
        < 33 => "WallPainting3Std",
        < 66 => "WallPainting2Std",
        _ => "WallPainting1Std",
    })(ev);

    private static void GrantRafflePrize(IslandEventDefinition ev)
    {
        if (ev.resultOption == 0)
            s_goodGroceries(ev);
    }
}
