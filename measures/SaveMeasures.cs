using System.Diagnostics;
using System.Numerics;
using Backend;
using Engine;
using Harness;

namespace Measures;

internal static class SaveMeasures
{
    private const PlayerDataParts Everything = PlayerDataParts.UserData | PlayerDataParts.Inventory | PlayerDataParts.Currencies;

    private const int WarmUpLoads = 150;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        // The backend works on its own thread and on the real clock, since only the main thread's share is measured.
        Clock.Source = new DeviceClock();
        BackendConnection.EconomyFolder = Path.Combine(game.Folder, "tables");
        BackendConnection.Open = Open;
        WriteTables();
        using (EmbeddedBackend backend = Open())
            StoreLargeHousehold(backend);
        // The runtime takes about a hundred loads to optimise what reads the records, and a load then takes a fifth of the time.
        for (int i = 0; i < WarmUpLoads; i++)
            LoadHousehold();
        yield return ("the first load of a large household / sorting 20,000 numbers",
            Yardstick.Ratio(LoadHousehold, Yardstick.SortNumbers, 21),
            35);

        StartClient();
        yield return ("an upload of ten keys on the main thread / sorting 20,000 numbers",
            Yardstick.Ratio(UploadTenKeys, Yardstick.SortNumbers),
            1.8);
        yield return ("closing with a large household / sorting 20,000 numbers", Yardstick.Ratio(Close, Yardstick.SortNumbers, 21), 27);
    }

    private static void StartClient()
    {
        World.Clear();
        Statics.Reset();
        AddManagers();
        new SceneObject("upgrade").Add<SaveUpgradeController>();
        new SceneObject("client").Add<PlayFabClientPlugin>();
        EventManager.Game.OnLoadingControlStarted();
        EventManager.Facebook.OnFacebookInitialized();
        while (GameSave.Villagers.Count == 0)
            World.Tick(0);
        GameSave.LoadFurnitureSave();
    }

    /// <summary>With keys and a script still waiting. The safety copy is included.</summary>
    private static double Close()
    {
        StartClient();
        ChangeTenKeys();
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^Nothing");
        return Yardstick.Time(() =>
        {
            World.RequestQuit();
            World.Close();
        });
    }

    /// <summary>From the closed file to the household in memory, its furniture included.</summary>
    private static double LoadHousehold()
    {
        World.Clear();
        Statics.Reset();
        AddManagers();
        EmbeddedBackend backend = null!;
        double time = Stopwatch.Frequency * Yardstick.Seconds(() =>
        {
            backend = Open();
            PlayerData? data = null;
            LogIn(backend);
            backend.GetPlayerData(Everything, answer => data = answer, Fail);
            while (data is null)
            {
                Thread.Sleep(1);
                backend.Pump();
            }

            EventManager.Cloud.OnUpdateServerInventory([.. data.Inventory.Select(item => new ServerInventoryItem(item))]);
            EventManager.Load.OnGameFirstLoad(data.UserData.ToDictionary(pair => pair.Key, pair => new SaveValue(pair.Value)), null);
            GameSave.LoadFurnitureSave();
        });
        if (GameSave.Villagers.Count != 20 || GameSave.FurnitureSaveNew.Count != 1500 || GameSave.ServerInventory.Count != 1000)
            throw new InvalidOperationException("The household didn't load, so its time says nothing.");
        backend.Dispose();
        return time;
    }

    /// <summary>
    /// Four batches of persons, four of pets, two of furniture. What the disk takes is left out: the game goes on meanwhile.
    /// </summary>
    private static double UploadTenKeys()
    {
        bool isSaved = false;
        void Hear(bool isResponse) => isSaved = isResponse;
        EventManager.Save.GameSaved += Hear;
        double time = Yardstick.Time(() =>
        {
            ChangeTenKeys();
            SaveController.ForceSave(saveEvenWhenLocked: true);
        });
        while (!isSaved)
        {
            Thread.Sleep(3);
            time += Yardstick.Time(() => World.Tick(0));
        }

        EventManager.Save.GameSaved -= Hear;
        return time;
    }

    private static void ChangeTenKeys()
    {
        for (int slot = 0; slot < 20; slot += 5)
        {
            GameSave.Villagers[slot]!.energy++;
            GameSave.Villagers.SetObject(GameSave.Villagers[slot]);
            GameSave.Pets[slot]!.Energy++;
            GameSave.Pets.SetObject(GameSave.Pets[slot]);
        }

        for (int slot = 0; slot < 50; slot += 25)
        {
            GameSave.FurnitureSaveNew[slot]!.Location += Vector3.One;
            GameSave.FurnitureSaveNew.SetObject(GameSave.FurnitureSaveNew[slot]);
        }
    }

    private static void AddManagers()
    {
        new SceneObject("data").Add<DataStorage>();
        new SceneObject("controller").Add<SaveController>();
        new SceneObject("save").Add<GameSave>();
    }

    private static EmbeddedBackend Open() => new(new BackendSettings
    {
        DataFolder = BackendConnection.PlayerFolder,
        EconomyFolder = BackendConnection.EconomyFolder,
        UtcNow = static () => Clock.UtcNow,
    });

    private static void LogIn(EmbeddedBackend backend) =>
        backend.LoginDevice(InstallationId.ReadOrCreate(BackendConnection.PlayerFolder), "", "", create: true, static _ => { }, Fail);

    private static void WriteTables()
    {
        string tables = Directory.CreateDirectory(BackendConnection.EconomyFolder).FullName;
        Directory.CreateDirectory(Path.Combine(tables, "title-data"));
        File.WriteAllText(
            Path.Combine(tables, "catalogue.json"),
            """{"version":"10200","items":[{"itemId":"Chair","itemClass":"furnitureItem"}]}""");
    }

    private static void StoreLargeHousehold(EmbeddedBackend backend)
    {
        LogIn(backend);
        foreach (KeyValuePair<string, SaveValue>[] batch in LargeHousehold().Chunk(10))
            backend.WriteUserData(batch.ToDictionary(pair => pair.Key, pair => pair.Value.StringValue), static () => { }, Fail);
        bool isStored = false;
        backend.ExecuteScript(
            "Deeplinking",
            string.Join(',', Enumerable.Repeat("gift^Chair", 1000)),
            RevisionOption.Live,
            -1,
            _ => isStored = true,
            Fail);
        while (!isStored)
            backend.Pump();
    }

    private static Dictionary<string, SaveValue> LargeHousehold()
    {
        VillagerRecord Record(int id) =>
            new() { mName = $"Peep{id}", uniqueID = id, gender = VillagerGender.female, likes = [VillagerLikes.ants] };
        List<VillagerSave> persons = [.. Enumerable.Range(0, 20).Select(id => new VillagerSave
        {
            listIndex = id,
            id = id,
            uniqueId = id,
            name = $"Peep{id} Park",
            gender = VillagerGender.female,
            headSkinId = -1,
            likes = [VillagerLikes.ants],
        })];
        List<PetSave> pets =
            [.. Enumerable.Range(0, 20).Select(id => new PetSave { ListIndex = id, Id = id, UniqueId = 500 + id, Name = $"Pet{id}" })];
        List<FamilyRecord> families = [.. Enumerable.Range(0, 30).Select(id => new FamilyRecord
        {
            listIndex = id,
            id = id,
            parent1 = Record(id),
            parent2 = Record(id + 40),
            children = [.. Enumerable.Range(0, 12).Select(Record)],
        })];
        List<NewCondensedItem> furniture = [.. Enumerable.Range(0, 1500).Select(piece =>
            new NewCondensedItem("Chair", "Chair", "SE", new Vector3(piece, piece, 0)) { listIndex = piece })];
        List<InventoryItem> items =
            [.. Enumerable.Range(0, 1000).Select(item => new InventoryItem($"Shell{item}", "collectible", 3) { listIndex = item })];

        Dictionary<string, SaveValue>[] batches =
        [
            new SaveObjectList<VillagerSave, int>(5, "villagers", persons, newList: false).FakeSave(),
            new SaveObjectList<PetSave, int>(5, "pets", pets, newList: false).FakeSave(),
            new SaveObjectList<FamilyRecord, int>(3, "families", families, newList: false).FakeSave(),
            new SaveObjectList<NewCondensedItem, string>(25, "furnOnMap", furniture, newList: false)
                .FakeSave(),
            new SaveObjectList<InventoryItem, string>(50, "inventory", items, newList: false).FakeSave(),
        ];
        return batches.SelectMany(batch => batch).Append(new("saveVersion", new SaveValue(13)))
            .Append(new("villageStarted", new SaveValue(Clock.UtcNow))).ToDictionary();
    }

    private static void Fail(BackendError error) => throw new InvalidOperationException(error.FullText);
}
