using System.Numerics;
using Navigation;
using TileMap;

using static EventConditions;
using static EventEffects;
using static EventPersons;
using static EventRow;

/// <summary>Popups about the house, the garden and the family's spare time.</summary>
internal static class HomeEvents
{
    private static bool IsNight => LightSourceManager.IsNight;

    public static EventRow[] Table() =>
    [
        Popup("TheStorm", Target_RandomAdult, _ => Coins > 500) with { Reward = () => Roll(100, 175), Either = [SpendReward] },
        Popup("TheComputerVirus", Target_RandomAdult, _ => Coins > 100) with { A = [Spend(100), Person(Plan("FeelingDepressed"))] },
        Popup("TheISS", Target_Random, HasAdult.And(() =>
            HasTelescopeOutside() && Household.AnyChildVillagers() && IsNight && WeatherManager.IsNice)) with
        {
            Either = [Everyone("UseTelescopeForISS"), EveryonesTrend(4)],
        },
        Popup("TheFloralArrangement", Target_RandomAdult, HasAdult.And(HasGarden)) with
        {
            Reward = () => Roll(50, 75),
            Either = [GainReward],
        },
        Popup("AdoptionDay", Target_Random, CanFire_True.And(() => IsEverybodyUp)) with { Either = [Everyone("Celebrate")] },
        Popup("TVNight", Target_Random, CanFire_True.And(() => HouseQueries.HasFurniture("TVFurn") && IsEverybodyUp)) with
        {
            Either = [Everyone("WatchTV")],
        },
        Popup("BBQParty", Target_RandomAdult, HasAdult.And(() =>
            HouseQueries.HasFurniture("BBQFurn") && WeatherManager.IsNice && IsEverybodyUp)) with
        {
            Either = [Everyone("BBQing")],
        },
        Popup("PreservingTheHarvest", Target_RandomAdultOrTeen, HasAdultOrTeen) with
        {
            Reward = () => Roll(100, 350),
            Either = [GainRewardAsFood],
        },
        Popup("TheAuction", Target_RandomAdult, _ => Coins > 750 && !HouseQueries.HasFurniture("Lawnmower")) with
        {
            A = [Spend(750), Grant("LawnMower")],
        },
        Popup("TheDeer", Target_RandomAdult, HasAdult.And(HasGarden)) with { A = [Spend(25)] },
        Popup("TheBugWhisperer", Target_Random, CanFire_True) with
        {
            A = [Spend(75), Sounds("Babygurgle2", "Bird2b", "Bird4"), _ => CollectiblesManager.SpawnRandomCollectible("Bugs", force: true)],
        },
        Popup("GuitarLessons", Target_RandomAdult, HasAdult.And(() => HouseQueries.HasFurniture("Guitar")).AndCoinsOver(60)) with
        {
            A = [Spend(25)],
        },
        Popup("TheInfomercial", Target_RandomAdult, HasAdult.AndCoinsOver(100).And(() => !HasItem("IpodSpeakersStd"))) with
        {
            A = [Spend(100), Grant("IpodSpeakersStd")],
        },
        Popup("HouseKeepingServices", Target_RandomAdult, CanFire_True) with
        {
            A = [Spend(20), _ => CollectiblesManager.RemoveAllTrash(includeWeeds: false)],
        },
        Popup("TotalHouseCarePackageServices", Target_RandomAdult, CanFire_True) with
        {
            A = [Spend(50), _ => CollectiblesManager.RemoveAllTrash(includeWeeds: true)],
        },
        Popup("TheTrainer", Target_RandomAdult, ev => (ev.villager = Target_RandomAdult(ev)) != null && Coins > 5) with
        {
            A = [Spend(() => HouseQueries.Food / 4, Currency.Food), Spend(5), Person(Energy(15), person => person.AdjustHealth(15))],
        },
        Popup("ThePowerFailure", Target_RandomAdult, HasAdult) with
        {
            Outcome = () => (CoinFlip() ? 1 : 2, 0),
            Either = [Props("MalfunctionInternet")],
            A = [EatSpoiltFood],
            B = [Spend(() => HouseQueries.Food / 3, Currency.Food)],
        },
        Popup("TheCropDuster", Target_Random, CanFire_True) with { Either = [Person(Happiness(25))] },
        Popup("TheQuiltingBee", Target_Random, CanFire_True) with { Either = [EveryonesTrend(10)] },
        Popup("TheRansomware", Target_RandomAdult, HasAdult.AndCoinsOver(500)) with { A = [Spend(150)] },
        Popup("TheBabyBird", Target_Random, CanFire_True) with { A = [Person(Energy(-5))], B = [Person(Trend(-10))] },
        Popup("TheFirewood", Target_RandomAdult, HasAdult) with { Reward = () => Roll(150, 200), Either = [GainRewardAsFood] },
    ];

    private static bool HasGarden() =>
        HouseQueries.HasRoom("Garden10_NE_Flower", "Garden13_NW_Flower", "Garden12_W_Flower", "Garden11_E_Flower");

    private static bool HasTelescopeOutside() => FurnitureOnMapManager.Instance.GetAllFurnitureOfType("Telescope").Exists(static piece =>
        HvGrid.Instance.NodeFromWorldPoint(new Vector3(piece.Middle, 0)).Floor.Material
            is FMapMaterial.Grass or FMapMaterial.Rock or FMapMaterial.Deck);

    private static void EatSpoiltFood(IslandEventDefinition ev)
    {
        for (int sick = Roll(0, Roll(0, 4)); sick > 0; sick--)
            On(Target_Random, Symptom(VillagerSymptom.stomach))(ev);
    }
}
