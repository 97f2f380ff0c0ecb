/*
 * Runs the rows of the cheat console in a headless game and fails if the game logs errors. The
 * constructor prepares a house with four residents, a cat and a completed furniture set. UseAll
 * goes through the rows in one scene, skips those set apart, and gathers errors under the name of
 * the row that caused them. Cheats that change the scene are used one after the other by a
 * separate test, through Use, which waits for the expected place.
 */
using CheatsMenu;
using CheatsMenu.Fields;
using Engine;
using Engine.Interface;
using Screens;

namespace Game.Tests.Cheats;

/// <summary>Uses every row of the console in the house of a family with a cat, and at its resort.</summary>
public sealed class EveryCheatTests : IDisposable
{
    /// <summary>These end the visit, report their findings as errors, or fail on purpose.</summary>
    private static readonly HashSet<string> s_apart =
    [
        "Reload Game", "Reset Game", "Fake Playfab Timeout", "Load Scene", "Load Test Scene", "Load Resort Scene", "Return Home",
        "Selected Villager Test Decisions", "Dump Event Status", "Fail a login", "Force Exception", "Force Null Ref",
    ];

    /// <summary>What a developer would enter. A row for a number that isn't here gets a 5.</summary>
    private static readonly Dictionary<string, string> s_entries = new()
    {
        ["Adopt Pet"] = "Rodent:Mouse",
        ["All Villager's Behaviours"] = "Idle",
        ["Build Room With Builders"] = "Garden10_NE_Lawn",
        ["Build Room"] = "Garden10_NE_Flower",
        ["Claim Set"] = "SetFirstHome",
        ["Commands"] = "goals",
        ["Conversion Data"] = "{}",
        ["Create Bathroom Malfunction"] = "Shower",
        ["Force Complete Set"] = "SetFirstHome",
        ["Game Time: Add Hours"] = "5",
        ["Game Time: Add Minutes"] = "5",
        ["Key"] = "note",
        ["Log in"] = "token",
        ["Popup Raffle"] = "RaffleTicket1",
        ["Queue Life Event"] = "promotion",
        ["Real Time: Add Minutes"] = "5",
        ["Remove Hospitality Upgrade"] = "GuestBreakfast",
        ["Remove Room"] = "Garden10_NE_Flower",
        ["Reset A Goal"] = "Abundance",
        ["Revision Info"] = "",
        ["Reset Set"] = "SetFirstHome",
        ["Selected Pet's Behaviour"] = "RunAway",
        ["Selected Pet's Test Behaviour"] = "RunAway",
        ["Selected Plan"] = "RaffleB",
        ["Selected Villager Test Behaviour"] = "Idle",
        ["Selected Villager Trigger Illness"] = "throat",
        ["Selected Villager's Behaviour"] = "Idle",
        ["Set Long"] = "Garden10_NE_Lawn",
        ["Show Person"] = "Wave",
        ["Show Pet"] = "Cat:Tabby Sit",
        ["Spawn Girl Doing"] = "GhostGirlPlaying",
        ["Spawn effect"] = "Rainbow",
        ["Switch Todo List"] = "First_Day",
        ["Tap Message"] = "{\"deeplink\":\"gift^ClockTall\"}",
        ["Temp Worker"] = "MaidService",
        ["Text"] = "words",
        ["Test Selected Event"] = "TheNewPuppy",
        ["Trigger Island Event"] = "TheNewPuppy",
        ["Trigger Resort Event"] = "ResortOldBell",
        ["Turn on Prop"] = "Shower",
    };

    private readonly HeadlessGame _game = new(new GameSetup { IsDeveloper = true, Seed = 4 });

    /// <summary>
    /// The residents must exist before the house is entered, and the game needs some seconds there
    /// before the pet is adopted. The set completed here is the one that the "Claim Set" row is
    /// given, so that row has something to claim.
    /// </summary>
    public EveryCheatTests()
    {
        _game.StartToMenu();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.Add("Tom Park", VillagerGender.male, 32);
        Residents.Add("Kim Park", VillagerGender.female, 34);
        Residents.Add("Bo Park", VillagerGender.male, 8);
        Residents.SkipOpening();
        _game.EnterHouse();
        _game.Play(3);
        Pet.AdoptPetCheat("Cat:Tabby");
        FurnitureSetsManager.CheatForceCompleteFurnitureSet(s_entries["Claim Set"]);
        _game.Play(1);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void No_cheat_logs_an_error_at_home() => UseAll();

    [Fact]
    public void No_cheat_logs_an_error_at_the_resort()
    {
        GameControlAccess.GoToHouse2();
        // The new scene counts as reached only when the change is over as well; otherwise rows
        // could be used halfway through it.
        _game.PlayUntil(() => GameController.IsSecondHouse() && !HeadlessGame.IsBetweenScenes, 60);
        _game.Play(3);
        UseAll();
    }

    /// <summary>
    /// Each step starts where the one before it ended, so the order matters: the returns home lie
    /// between the trips.
    /// </summary>
    [Fact]
    public void The_console_travels()
    {
        Use("Load Resort Scene", "", GameController.IsSecondHouse);
        Use("Return Home", "", IsHome);
        Use("Load Scene", "LakeCamp", () => !GameController.IsOwnedHouse());
        Use("Return Home", "", IsHome);
        Use("Load Test Scene", "", () => !GameController.IsOwnedHouse());
        Use("Reload Game", "", IsHome);
    }

    private static bool IsHome() => GameSystem.SceneOwner is GameController;

    /// <summary>
    /// Groups starting with "zz" are collapsed, since that prefix belongs to the sample cheats of
    /// the console's own tests, some of which throw. The search then passes over their rows because
    /// it takes active ones only.
    /// </summary>
    private static List<AbstractCheatField> Rows()
    {
        CheatMenuBuilder.Instance!.Show();
        foreach (CheatGroupHeader group in World.FindAll<CheatGroupHeader>(includeInactive: true))
            group.IsExpanded = !group.Name.StartsWith("zz", StringComparison.Ordinal);
        return World.FindAll<AbstractCheatField>();
    }

    private static string NameOf(AbstractCheatField row) => row.Owner.GetInChildren<Label>(includeInactive: true)!.Text;

    private void Use(string name, string entry, Func<bool> expected)
    {
        // Rows are looked up afresh for each step, as the previous one may have replaced the
        // scene.
        Enter(Rows().First(row => NameOf(row) == name), entry);
        _game.PlayUntil(() => expected() && !HeadlessGame.IsBetweenScenes, 60, wanted: $"\"{name}\" to get there");
        _game.Play(3);
        Assert.Empty(_game.Errors);
    }

    /// <summary>
    /// Errors don't stop the run. They are collected to the end, so one failure shows all the rows
    /// at fault.
    /// </summary>
    private void UseAll()
    {
        List<string> faults = [];
        foreach (AbstractCheatField row in Rows())
        {
            string name = NameOf(row);
            if (s_apart.Contains(name))
                continue;
            // The row before may have closed the console, and CloseAll runs after each row, so it
            // is shown again.
            CheatMenuBuilder.Instance!.Show();
            // A name containing "Pet" gets the first pet as its target, others the first villager,
            // or null if there is none.
            VillagerSelectionAndReportController.SelectedAbstractVillager = name.Contains("Pet", StringComparison.Ordinal)
                ? VillagerManager.Instance.Pets.FirstOrDefault()
                : VillagerManager.Instance.villagers.FirstOrDefault();
            // A text row without an entry in the table throws here, so a new cheat that takes a
            // string needs one, even if it is empty. Other rows get "5" without a look at the
            // table.
            Enter(row, row is StringCheatField ? s_entries[name] : "5");
            _game.Play(0.2);
            // Clearing the list after copying keeps an error from being counted again under the
            // next row's name.
            faults.AddRange(_game.Errors.Select(error => $"{name}: {error}"));
            _game.Errors.Clear();
            ScreenManager.Instance.CloseAll();
            // Hiding one alert can bring up another, so this goes on until none is left to cover
            // the next row.
            while (AlertPop.IsShowing())
            {
                AlertPop.Hide();
                _game.Play(0.2);
            }
        }

        // Leaves time for errors that come late; these are reported without the name of a row.
        _game.Play(5);
        Assert.Empty(faults.Concat(_game.Errors));
    }

    /// <summary>
    /// Handles any kind of row: the parts it lacks are skipped. A dropdown moves on to its next
    /// option and wraps around, so with three options 2 becomes 0. The button comes last because it
    /// submits what was entered.
    /// </summary>
    private static void Enter(AbstractCheatField row, string entry)
    {
        foreach (InputField field in row.Owner.GetAllInChildren<InputField>())
            field.Text = entry;
        row.Owner.GetInChildren<Toggle>()?.Submit();
        if (row.Owner.GetInChildren<Dropdown>() is { } list)
            list.Value = (list.Value + 1) % list.Options.Count;
        row.Owner.GetAllInChildren<Button>().LastOrDefault()?.Submit();
    }
}
