using Screens;

namespace Window.Tests.Screens;

/// <summary>A family with a cat, ancestors and some money, in whose house any window can be opened and looked at.</summary>
public sealed class Showroom : PlayedWindow
{
    private static readonly (int Width, int Height)[] s_sizes = [(1024, 600), (1280, 720), (1920, 1080)];

    /// <summary>In January, while a trip and some bundles are on offer.</summary>
    public Showroom() : base(new GameSetup { Start = new DateTime(2027, 1, 10, 11, 0, 0, DateTimeKind.Utc), ShowsOffers = true })
    {
        Player.Launch();
        Ancestors.Add(generations: 1, children: 8, pets: 8);
        Residents.Add("Rosa Marlow", VillagerGender.female, 34);
        Residents.Add("Theo Marlow", VillagerGender.male, 36);
        Residents.Add("Lina Marlow", VillagerGender.female, 9);
        Residents.SkipOpening();
        Player.EnterHouse();
        GameSave.FamilyTree.StartFamilyTree(VillagerManager.Instance.villagers[0]);
        GameSave.SetCurrency(Currency.Coins, 5000);
        var cat = new PetSave(PetType.Cat, "Tabby") { Name = "Biscuit", Happiness = 90, Training = 22 };
        GameSave.Pets.SetObject(cat);
        VillagerManager.Instance.CreatePet(cat);
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + HiredHelp.Maid.Service);
        Player.Wait(8);
    }

    public void GoHome()
    {
        if (GameController.IsSecondHouse())
            Player.TravelHome();
    }

    public void GoToResort()
    {
        if (GameController.IsSecondHouse())
            return;
        // Offers open one after another.
        while (Player.TopWindow is not null)
            CloseEverything();
        Player.TravelToResort();
    }

    /// <summary>Opens something, photographs it at several sizes, and closes everything again.</summary>
    /// <param name="expected">The window that must be on top.</param>
    /// <returns>What a player would frown at.</returns>
    public List<string> Show(string name, Action open, Type? expected = null)
    {
        Player.Game.Errors.Clear();
        open();
        Player.Game.Play(1.5);
        List<string> faults = [.. Player.Game.Errors];
        if (expected is not null && Player.TopWindow?.GetType() != expected)
            faults.Add($"{Player.TopWindow?.GetType().Name ?? "Nothing"} has opened instead of {expected.Name}.");
        foreach ((int width, int height) in s_sizes)
        {
            Resize(width, height);
            Photograph($"{name}-{width}");
            IEnumerable<string> seen = LookFaults.Find(Player.TopWindow);
            if ((width, height) == s_sizes[0])
                seen = seen.Concat(Legibility.FindSmall(Player.TopWindow));
            else if ((width, height) == s_sizes[1])
                seen = seen.Concat(Legibility.FindFaint(Player.TopWindow, Capture));
            faults.AddRange(seen.Select(fault => $"{width} x {height}: {fault}"));
        }

        CloseEverything();
        return faults;
    }

    private void CloseEverything()
    {
        Resize(1280, 720);
        ScreenManager.Instance.CloseAll();
        NewMenuController.instance!.closeProfileMenu();
        NewMenuController.instance.closePetProfileMenu();
        TOSMenu.Destroy();
        AdPop.Hide();
        AlertPop.Hide();
        if (TutorialWindowController.ActiveId is { } tutorial)
            TutorialWindowController.ForceFinishTutorial(tutorial);
        Player.Game.Play(0.6);
    }
}
