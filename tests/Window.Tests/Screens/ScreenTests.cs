using Engine;

namespace Window.Tests.Screens;

/// <summary>Looks at everything that can open, and keeps pictures of it in "built/shots".</summary>
public sealed class ScreenTests(Showroom room) : IClassFixture<Showroom>
{
    /// <summary>What lies over the house without being a window of the stack.</summary>
    private static readonly Dictionary<string, Action> s_overlays = new()
    {
        ["AlertWithThreeAnswers"] = static () =>
            AlertPop.Show(
                "reset",
                "Really start all over?",
                "Three generations, one cat and 214 finds would be gone for good. Nobody can bring them back, not even us.",
                ["Start over", "Help", "Keep my family"],
                null,
                priority: false,
                780),
        ["TermsLetter"] = static () =>
            AlertPop.Show(
                "gdpr",
                Utils.Localize("gdprTitle"),
                Utils.Localize("gdprDesc"),
                [Utils.Localize("gdprButton1"), Utils.Localize("gdprButton2")],
                null,
                priority: false,
                800),
        ["Blocker"] = static () => AlertPop.ShowBlocker("purchaseBlock", "Purchasing", "Processing", null, priority: true, 600),
        ["AdPop"] = static () => AdPop.Show("uiAdConsent"),
        ["Terms"] = TOSMenu.Show,
        ["ProfileMenu"] = static () => ShowProfile(VillagerManager.Instance.villagers[0]),
        ["PetProfileMenu"] = static () => ShowProfile(VillagerManager.Instance.Pets[0]),
        ["Hud"] = ShowHud,
        ["Tutorial"] = static () =>
        {
            TutorialWindowController.DisplayTutorialState("tutorial_trip", isResort: false);
            ShowHud();
        },
    };

    public static TheoryData<string> Windows => [.. SampleWindows.AtHome.Select(static type => type.FullName!)];

    public static TheoryData<string> ResortWindows => [.. SampleWindows.AtResort.Select(static type => type.FullName!)];

    public static TheoryData<string> Overlays => [.. s_overlays.Keys];

    [Theory]
    [MemberData(nameof(Windows))]
    public void A_window_looks_right_at_every_size(string typeName)
    {
        room.GoHome();
        Inspect(typeName);
    }

    [Theory]
    [MemberData(nameof(ResortWindows))]
    public void A_window_of_the_resort_looks_right_at_every_size(string typeName)
    {
        room.GoToResort();
        Inspect(typeName);
    }

    [Theory]
    [MemberData(nameof(Overlays))]
    public void An_overlay_looks_right_at_every_size(string name)
    {
        room.GoHome();
        Inspect(name, s_overlays[name]);
    }

    private void Inspect(string typeName)
    {
        Type window = typeof(GameSave).Assembly.GetType(typeName, throwOnError: true)!;
        Inspect(window.Name, () => SampleWindows.Open(window), window);
    }

    private void Inspect(string name, Action open, Type? window = null)
    {
        List<string> faults = room.Show(name, open, window);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static void ShowProfile(AbstractVillager one)
    {
        VillagerSelectionAndReportController.SelectedAbstractVillager = one;
        World.Tick(0.1f);
        VillagerSelectionAndReportController.FindFirstVillager();
    }

    private static void ShowHud()
    {
        Villager person = VillagerManager.Instance.villagers[0];
        VillagerSelectionAndReportController.SelectedVillager = person;
        person.SetCurrentThought("I wonder what's round this corner. Ah. The same as yesterday.", "me", null);
        World.Tick(0.1f);
        EventManager.Game.OnDealerSay(new StatusReport("cat", "Lina has fed the cat. The cat denies it.", null));
    }
}
