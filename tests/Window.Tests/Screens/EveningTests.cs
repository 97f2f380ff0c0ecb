using System.Numerics;
using Engine;
using Engine.Interface;
using Window.Tests.Shell;

namespace Window.Tests.Screens;

/// <summary>A player's first evening, with the mouse alone: people are carried about, praised, left, and found again.</summary>
public sealed class EveningTests : StartWindow
{
    private static VillagerManager Manager => VillagerManager.Instance;

    [Fact]
    public void A_founder_is_carried_about_praised_and_found_again()
    {
        Preferences.Set("acceptedTerms", 1);
        Preferences.Save();
        EnterHouse();
        PlayUntil(() => Shows("uiAdoptAccept"), 30);
        Play(1);
        Click("uiAdoptAccept");
        PlayUntil(() => Manager.villagers.Count == 1 && !Shows("uiAdoptAccept"));
        Play(2);
        Failures.Clear();
        Villager founder = Manager.villagers[0];
        VillagerSelectionAndReportController.SelectedAbstractVillager = null;
        SeeTheWholeHouse();
        Tap(OnScreen(founder));
        Assert.Same(founder, VillagerSelectionAndReportController.SelectedVillager);

        foreach (InteractiveObject thing in new InteractiveObject[] { World.FindAll<AdultBedIntObject>()[0], World.FindAll<ShowerInterObject>()[0] })
        {
            Carry(founder, thing);
            Assert.True(founder.IsDoingUserPlan(), $"{founder.Name} does not care for {thing.Name}.");
            Play(4);
            Photograph("evening-" + thing.Name);
        }

        Click(World.FindAll<PraiseButton>()[0]);
        Photograph("evening-hand");
        Tap(OnScreen(founder));
        Assert.Equal(1, founder.lastPraisedCount);
        Assert.Null(InventoryBar.SelectedClickable);
        Photograph("evening-praised");

        Click(World.FindAll<Tooltip>().Single(words => words.Text == "uiHudMenu"));
        Play(1);
        Slider effects = World.FindAll<SettingsMenu>()[0].Owner.GetInChildren<Slider>()!;
        Drag(MiddleOf(effects), MiddleOf(effects) + new Vector2(-40, 0));
        float volume = SoundController.GetSFXVolume();
        Assert.InRange(volume, 0.1f, 0.4f);
        Photograph("evening-volume");
        Click("uiSettingsDone");
        Play(1);

        (string name, int coins) = (founder.Name, SaveController.GetCurrency("CN"));
        EnterHouse();
        PlayUntil(() => Manager.villagers.Count == 1, 30);
        Play(2);
        Photograph("evening-again");
        Assert.Equal((name, coins, volume), (Manager.villagers[0].Name, SaveController.GetCurrency("CN"), SoundController.GetSFXVolume()));
        Assert.Empty(Failures);
    }

    private static Vector2 OnScreen(Villager person) =>
        CameraController.GetMainCamera()!.WorldToScreen(new Vector2(person.Position.X, person.Position.Y + 40));

    private void EnterHouse()
    {
        StartProgram();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU } && !TransitionScreen.IsActive());
        GoHome();
        PlayUntil(() => GameController.Ready && !TransitionScreen.IsActive(), 30);
    }

    private void SeeTheWholeHouse()
    {
        for (int i = 0; i < 12; i++)
        {
            Input.Push(InputEvent.Wheel(-1));
            Play(0.1);
        }

        CameraController.instance!.cameraTransform.Position = new Vector3(700, 900, 0);
        Play(0.1);
    }

    // The view moves on while the hand is near an edge.
    private void Carry(Villager person, InteractiveObject to)
    {
        Vector2 hand = OnScreen(person), goal = hand;
        Input.Push(InputEvent.Press(hand));
        Play(0.1);
        for (int i = 0; i < 100 && (i == 0 || hand != goal); i++)
        {
            goal = CameraController.GetMainCamera()!.WorldToScreen(to.mySprite!.Area.Centre);
            Vector2 way = goal - hand;
            hand = way.Length() < 40 ? goal : hand + Vector2.Normalize(way) * 40;
            Input.Push(InputEvent.Moved(hand));
            Play(0.05);
        }

        Photograph("evening-carried");
        Input.Push(InputEvent.Release(hand));
        Play(0.2);
    }
}
