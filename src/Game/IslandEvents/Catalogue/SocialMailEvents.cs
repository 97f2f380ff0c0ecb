using static EventConditions;
using static EventEffects;
using static EventPersons;
using static EventRow;

/// <summary>E-mails from friends and neighbours, and spam.</summary>
internal static class SocialMailEvents
{
    private static readonly EWeather[] s_badWeather = [EWeather.Raining, EWeather.Snowing, EWeather.Foggy];

    public static EventRow[] Table() =>
    [
        Mail("TheSecretAdmirer", Target_RandomAdult, TheSecretAdmirer_CanFire),
        Mail("OhNo", Target_RandomAdult, CanFire_True),
        Mail("MooseHuntHelp", Target_RandomAdult, CanFire_True) with { Either = [Reader(Happiness(-10))] },
        Mail("TheNewPuppy", Target_RandomAdult, CanFire_True) with { Either = [Reader(Happiness(15))] },
        Mail("SorryAboutPost", Target_RandomAdult, HasAdult.AndCoinsOver(749)) with
        {
            Either = [Grant("HugePlushBear"), Reader(Groan, Behaviour("PoopAnyBathroom"))],
        },
        Mail("FreeCoffee", Target_RandomAdult, CanFire_True) with { Either = [Reader(Plan("EmailEventTwirl"))] },
        Mail("FakebookFriends", Target_RandomAdult, CanFire_True) with { Either = [Reader(Happiness(10))] },
        Mail("SoLuxurious", Target_RandomAdult, CanFire_True) with { Either = [Reader(Energy(-20), Behaviour("NappingCouch"))] },
        Mail("Likes", Target_RandomAdult, CanFire_True),
        Mail("FunnyStory", Target_RandomAdult, CanFire_NoAntiSpam),
        Mail("SpamShoppersReward", Target_RandomAdult, CanFire_NoAntiSpam),
        Mail("SpamImmediateOpenings", Target_RandomAdult, CanFire_NoAntiSpam),
        Mail("TheSpamCarInsurance", Target_RandomAdult, CanFire_NoAntiSpam),
        Mail("SpamTheGrapefruitDiet", Target_RandomAdult, CanFire_NoAntiSpam),
        Mail("TheOldFriendGood", Target_RandomAdult, CanFire_True),
        Mail("TheOldFriendBad", Target_RandomAdult, CanFire_True),
        Mail("TheOldFriendAngry", Target_RandomAdult, CanFire_True),
        Mail("TheNeighborCollectible", Target_Random, CanFire_True) with
        {
            Either = [_ => CollectiblesManager.SpawnRandomCollectible("", force: false)],
        },
        Mail("TheNeighborWeather", Target_Random, HasAdult.And(() => WeatherManager.IsNice)) with
        {
            Either = [SpoilWeather],
        },
        Mail("ThePromotionalDVD", Target_RandomAdult, HasAdult.And(() => HasFlatScreen)) with
        {
            Either = [Grant("Movie1", "Movie2", "Movie3")],
        },
        Mail("InterestingArticleAboutMinerals", Target_RandomAdult, CanFire_True) with
        {
            Either = [_ => CollectiblesManager.SpawnRandomCollectible("Minerals", force: false), Person(Happiness(10))],
        },
    ];

    private static void Groan(Villager reader)
    {
        if (RandomController.Chance(15))
            reader.SetSymptom(VillagerSymptom.stomach);
        SoundController.PlayEffect(reader.Gender == VillagerGender.male ? "MalePain1" : "FemalePain1");
    }

    // It lasts for two periods.
    private static void SpoilWeather(IslandEventDefinition ev)
    {
        EWeather weather = WeatherManager.InSeason(s_badWeather[Roll(0, s_badWeather.Length)]);
        WeatherManager.Instance.SetCurrent(weather, secondsElapsed: 0);
        WeatherManager.Instance.SetNext(weather);
    }
}
