using System.Diagnostics;
using Backend;
using Engine;

namespace Measures;

/// <summary>A large household in its house, as far as the game's own logic goes.</summary>
internal static class HouseholdMeasures
{
    private const int Persons = 20, Pets = 10;
    private const double Step = 1 / 30.0;

    /// <summary>Choices and frames are too short to be timed one by one.</summary>
    private const int Choices = 20, Frames = 30;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        string folder = Directory.CreateTempSubdirectory("hearthvale-bench-").FullName;
        var clock = new ManualClock();
        Enter(folder, clock);

        // Until the runtime has seen what is used much, it takes its time.
        for (int i = 0; i < 100; i++)
            Choose();
        yield return ($"{Choices} choices among all plans / sorting 20,000 numbers", Yardstick.Ratio(Choose, Yardstick.SortNumbers), 3.6);

        yield return ($"{Frames} frames of {Persons} persons and {Pets} pets / sorting 20,000 numbers", Yardstick.Ratio(
            () =>
            {
                for (int i = 0; i < Frames; i++)
                    Tick(clock);
            }, Yardstick.SortNumbers), 40);

        yield return ("Return after 30 hours / sorting 20,000 numbers", Yardstick.Ratio(() => Return(clock), Yardstick.SortNumbers, pairs: 9), 250);

        World.Clear();
        Statics.Reset();
        Clock.Source = new DeviceClock();
        Directory.Delete(folder, recursive: true);
    }

    private static void Choose()
    {
        Villager person = VillagerManager.Instance.villagers[0];
        for (int i = 0; i < Choices; i++)
        {
            person.ForgetPlans(true, false, true, false);
            person.DecideWhatToDo("");
        }
    }

    /// <returns>How long the first frame takes, which lives through what was missed.</returns>
    private static double Return(ManualClock clock)
    {
        AbstractVillager[] all = [.. VillagerManager.Instance.villagers, .. VillagerManager.Instance.Pets];
        int[] ages = Array.ConvertAll(all, one => one.Age);
        GameSave.SetCurrency("FD", 5000);
        GameSave.SetCurrency("PF", 5000);
        clock.Advance(TimeSpan.FromHours(30).TotalSeconds);
        double time = Yardstick.Time(() => Tick(clock));
        for (int i = 0; i < all.Length; i++)
        {
            if (all[i].Age == ages[i] || !all[i].IsAlive())
                throw new InvalidOperationException("Not everybody lived through the absence, so its time says nothing.");
            // They start the next absence as they did this one.
            all[i].IncrementAge(ages[i] - all[i].Age);
            all[i].SetAgesChecked(ages[i]);
            (all[i].Health, all[i].Hunger, all[i].Energy) = (90, 10, 90);
        }

        return time;
    }

    internal static void Enter(string folder, ManualClock clock)
    {
        World.Clear();
        Statics.Reset();
        Clock.Source = clock;
        DataFolders.Use("hearthvale", folder);
        Preferences.Reload();
        Preferences.Set("acceptedTerms", 1);
        BackendConnection.Open = static () => new EmbeddedBackend(new BackendSettings
        {
            DataFolder = BackendConnection.PlayerFolder,
            EconomyFolder = BackendConnection.EconomyFolder,
            UtcNow = static () => Clock.UtcNow,
            UseWorkerThread = false,
        });
        MainThread.Install();
        ShellScenes.Register();
        Scenes.Load("Loading");
        TickUntil(clock, static () => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU });
        for (int i = 0; i < 90; i++)
            Tick(clock);

        for (int i = 0; i < Persons; i++)
        {
            var person = new VillagerSave($"Person{i} Measured", i % 2 == 0 ? VillagerGender.female : VillagerGender.male, 20 + i);
            person.career.Reset(isCareerChange: false);
            person.InitStats();
            GameSave.Villagers.SetObject(person);
        }

        for (int i = 0; i < Pets; i++)
            GameSave.Pets.SetObject(new PetSave(PetType.Cat, "Tabby"));
        // They have lived here for long: no opening scene for them.
        GameSave.isNew = false;
        GameSave.IsNewVillage = true;
        FurnitureOnMapManager.OnFurnitureOnMapLoaded += static () => GameSave.IsNewVillage = false;
        GameControlAccess.GotoGame();
        TickUntil(clock, static () => GameController.Ready);
        // Pictures are measured elsewhere.
        EngineObject.DestroyNow(World.Find<DepthSorter>());
        for (int i = 0; i < 300; i++)
            Tick(clock);
        if (VillagerManager.Instance.villagers.Count != Persons || VillagerManager.Instance.Pets.Count != Pets)
            throw new InvalidOperationException("The household didn't move in, so its time says nothing.");
    }

    private static void TickUntil(ManualClock clock, Func<bool> condition)
    {
        for (var patience = Stopwatch.StartNew(); !condition();)
        {
            Tick(clock);
            if (patience.Elapsed.TotalMinutes > 1)
                throw new InvalidOperationException("The game didn't get there; start it and look at the log.");
        }
    }

    internal static void Tick(ManualClock clock)
    {
        clock.Advance(Step);
        World.Tick((float)Step);
    }
}
