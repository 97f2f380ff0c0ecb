using System.Numerics;
using Game.Tests.Plans;
using Hearthvale.Weather;
using Hearthvale.GardenAndLawn;
using Screens;
using TileMap;

namespace Game.Tests.IslandEvents;

/// <summary>A household of the fourth generation, at night, that owns whatever any event asks for.</summary>
public sealed class EventHouse : IDisposable
{
    private static readonly (string Name, VillagerGender Gender, int Years)[] s_persons =
    [
        ("Ann", VillagerGender.female, 30),
        ("Tom", VillagerGender.male, 32),
        ("Zoltan", VillagerGender.male, 15),
        ("Lina", VillagerGender.female, 8),
        ("Pim", VillagerGender.male, 3),
    ];

    private static readonly string[] s_furniture =
        ["TelescopeBrass", "BBQSmallStd", "Guitar", "FlatScreenSmall", "TreadmillStd", "AntiqueRadioStd"];

    private static readonly string[] s_props = ["Dishes", "KitchenNECounter", "KitchenNWCounter", "Meal0", "MalfunctionInternet"];

    private LivingHouse? _house;

    public static List<Villager> People => LivingHouse.People;

    public static Villager Ann => People[0];

    public static IEnumerable<string> ActiveProps => s_props.Where(global::House.PropIsActive);

    public LivingHouse House => _house!;

    public void Dispose() => _house?.Dispose();

    /// <summary>Opens an event's window, whichever way it comes. Ann reads the mail and takes the calls.</summary>
    public static IslandEventDefinition Show(string id)
    {
        IslandEventDefinition ev = IslandEventsManager.GetIslandEvent(id)!;
        // Some tests toss a coin.
        for (int i = 0; i < 20 && ev.Shown is null && GameSave.IslandEventPending.Count == 0; i++)
            IslandEventsManager.TriggerIslandEvent(id);
        if (DataStorage.IsPhoneRinging)
        {
            Ann.StartPlan(Couple.Plan("UsingPhone", Couple.Step("trigger phone dialog"), Couple.Wait(9999)));
            Ann.DoPlanLoop();
        }
        else if (ev.eventType == IslandEventDefinition.Email)
        {
            DataStorage.ShowEmailMessage(Ann);
        }

        Assert.True(ev.Shown is not null, $"{id} didn't happen; does this household have what the event asks for?");
        return ev;
    }

    public static void SetAge(Villager person, int years) =>
        person.status!.age = person.status.lastAgeProcessed = years * VillagerInfo.GetAgeData().ageSlices;

    /// <summary>Undoes what the last test did. If somebody has come or gone, that takes a new house.</summary>
    public void Reset()
    {
        if (_house is null || People.Count != s_persons.Length || People.Exists(IsChanged))
            Build();
        ScreenManager.Instance.CloseAll();
        // The window of a promotion or of a bought event may have waited for this.
        House.Live(0.2);
        ScreenManager.Instance.CloseAll();
        VillagerManager.Instance.RemoveAllTempWorkers();
        VillagerManager.Instance.Pets.ToList().ForEach(pet => pet.AbandonPet());
        House.Live(0.2);
        DataStorage.ResetEmailQueue();
        GameSave.IslandEventPending = [];
        GameSave.IslandEventToTrigger = "";
        GameSave.TriggerOnces.GetObjects().ForEach(GameSave.TriggerOnces.Remove);
        IslandEventsManager.Instance()!.Initialize();
        Pet.AdoptPetCheat("Dog");
        VillagerManager.Instance.Pets[0].Happiness = 50;
        foreach ((Villager person, (string Name, VillagerGender Gender, int Years) first) in People.Zip(s_persons))
            Calm(person, first.Years);
        ResetSurroundings();
        // Last, because putting the household in order can bring coins.
        GameSave.SetCurrency(Currency.Coins, 2000);
        GameSave.SetCurrency(Currency.Food, 1200);
        GameSave.SetCurrency(Currency.PetFood, 100);
    }

    private static bool IsChanged(Villager person) => !person.IsHere() || person.LeavingHome() || person.IsCaringForBaby();

    private static void Calm(Villager person, int years)
    {
        SetAge(person, years);
        person.StartPlan(Couple.Plan("Rest", Couple.Wait(9999)));
        person.Health = person.Energy = person.Happiness = person.HappinessTrend = 50;
        person.status!.disease = new VillagerDisease();
        if (!person.IsWorkingAdult())
            return;
        person.status.career.SetSpecificCareer("WineCritic");
        person.status.career.careerLevel = 2;
        person.CareerProgress = 10;
    }

    private static void ResetSurroundings()
    {
        GameSave.LifeEvents.ResetLifeEventQueue();
        WeatherManager.Instance.SetCurrent(EWeather.Sunny, secondsElapsed: 0);
        Island.ClearAllMalfunctions();
        Array.ForEach(s_props, EventManager.Game.OnPropDeactivate);
        LawnAndGardenManager.GetActiveLawns().ForEach(lawn => lawn.SetLawnAsLong());
        CollectiblesManager.RemoveAllTrash(includeWeeds: true);
        CollectiblesManager.SpawnTrash("DirtSmudge", FMapMaterial.Interior);
        for (int i = 0; i < 6; i++)
            CollectiblesManager.SpawnWeedAt(OnLawn(i));
    }

    private static Vector3 OnLawn(int place) => Island.instance!.GetTargetWayPointV3($"YardGeneral{place + 1}");

    private void Build()
    {
        _house?.Dispose();
        _house = new LivingHouse(seed: 3, new DateTime(2026, 6, 1, 23, 0, 0, DateTimeKind.Utc), s_persons);
        Ancestors.Add(generations: 3, children: 2);
        GameSave.FamilyTree.StartFamilyTree(Ann);
        GameSave.FamilyTree.UpdateParents(Ann, People[1]);
        GameSave.GhostGirlCount = 2;
        foreach (string room in new[] { RoomManager.instance!.workshopIds[0], "Garden10_NE_Flower", "Garden12_W_Lawn" })
            RoomManager.instance.TurnRoomOn(room, noWorkers: true);
        foreach ((int place, string item) in s_furniture.Index())
        {
            PlaceableInteractiveObject piece = FurnitureOnMapManager.Instance.Create(item)!;
            piece.keyID = $"event{place}";
            FurnitureOnMapManager.Instance.AddToTypeListsOld(piece);
            piece.Transform.Position = OnLawn(place);
            piece.Setup();
        }

        House.Live(3);
        foreach (int toy in Enumerable.Range(0, 12).Except([3]))
            CollectiblesManager.UnlockCollectable("Toys", toy);
    }

    /// <summary>What the house does once a second in turn.</summary>
    public static void Check()
    {
        IslandEventsManager.Instance()!.Enabled = true;
        IslandEventsManager.CheckForIslandEvent();
    }
}
