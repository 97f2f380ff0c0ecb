using static EventConditions;
using static EventEffects;
using static EventPersons;
using static EventRow;

/// <summary>E-mails that bring bills and prizes. The answer makes no difference to them.</summary>
internal static class MoneyMailEvents
{
    private static readonly EventEffect s_cheer = Reader(Plan("EmailEventCheer"));

    public static EventRow[] Table() =>
    [
        Bill("TheElectricBillError", HasAdult.AndCoinsOver(50), () => Roll(5, 25), Reader(Plan("ElectricBillErrorBev"))),
        Prize("TheLastMinuteGift", HasAdult, () => Roll(10, 60)),
        Prize("TheMineralRoyalties", HasAdult, () => Roll(5, 80)),
        Prize("TheArtShow", HasAdult, () => 35 + 5 * Roll(0, 3)),
        Prize("TheFitnessChallenge", HasAdultOrTeen.And(() => HasItem("TreadmillStd")), () => Roll(18, 30)) with
        {
            Target = Target_RandomAdultOrTeen,
        },
        Prize("CleanUpDay", HasAdultOrTeen, () => Roll(15, 30)) with { Target = Target_RandomAdultOrTeen },
        Bill("TheFlatTire", HasAdult.AndCoinsOver(120), () => Roll(16, 36)),
        Prize("TheRadioStation", HasAdult.AndCoinsOver(60).And(() => HasItem("AntiqueRadioStd")), () => 75 + 2 * Roll(1, 26)),
        Prize("TheFishingContest", HasAdultOrTeen, () => 8 * Roll(1, 11), s_cheer) with { Target = Target_RandomAdultOrTeen },
        Prize("TheElectricBillGift", HasAdult, () => Roll(5, 25), s_cheer),
        Bill("TheTaxAuditFee", HasAdult.AndCoinsOver(750).And(CoinFlip), () => Roll(40, 115), Reader(Plan("EmailEventSigh"))),
        Prize("TheTaxAuditGift", HasAdult, () => Math.Clamp(Coins / 10, 2, 3000), s_cheer),
        Mail("TheReadingClubRenewal", Target_RandomAdult, HasAdult.AndCoinsOver(19)) with { Either = [Spend(15)] },
        Prize("ArtGallerySale", HasAdult, () => 100 + 10 * Roll(0, 8)),
    ];

    private static EventRow Bill(string id, Predicate<IslandEventDefinition> test, Func<int> coins, params EventEffect[] more) =>
        Mail(id, Target_RandomAdult, test) with { Reward = coins, Either = [SpendReward, .. more] };

    private static EventRow Prize(string id, Predicate<IslandEventDefinition> test, Func<int> coins, params EventEffect[] more) =>
        Mail(id, Target_RandomAdult, test) with { Reward = coins, Either = [GainReward, .. more] };
}
