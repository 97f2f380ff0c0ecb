using System.Numerics;
using Engine;
using Engine.Interface;
using Navigation;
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
        Villager founder = Manager.villagers[0], friend = Manager.CreateVillager("Ben Marlow", VillagerGender.male, 30);
        founder.Dirtiness = 60;
        VillagerSelectionAndReportController.SelectedAbstractVillager = null;
        SeeTheWholeHouse();
        Tap(OnScreen(founder));
        Assert.Same(founder, VillagerSelectionAndReportController.SelectedVillager);

        Carry(founder, World.FindAll<AdultBedIntObject>()[0], "bed");
        Assert.Contains(founder.GetCurrentPlanId(), (string[])["MakingAdultBed", "SleepAdult"]);
        Zoom(5);
        Play(3);
        Carry(founder, World.FindAll<ShowerInterObject>()[0], "shower");
        Assert.Equal("Shower", founder.GetCurrentPlanId());
        friend.PlaceOn(HvGrid.Instance.FindNearestNodeAt(new Vector3(1160, 1440, 0), static node => node.IsWalkable, 100)!);
        friend.SetIdlePlan("Confused", true, true);
        Carry(founder, friend, "friend");
        Assert.Contains(founder.GetCurrentPlanId(), (string[])["HugSprite", "ShakeHead"]);
        Assert.Contains(friend.GetCurrentPlanId(), (string[])["WaitForContact", "BabyTimerFail", "ShakeHead"]);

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

        string before = Household();
        EnterHouse();
        PlayUntil(() => Manager.villagers.Count == 2, 30);
        Play(2);
        Photograph("evening-again");
        Assert.Equal(before, Household());
        Assert.Equal(volume, SoundController.GetSFXVolume());
        Assert.Empty(Failures);
    }

    /// <summary>All that a player would miss, a line each.</summary>
    private static string Household() => string.Join('\n', [
        $"{SaveController.GetCurrency("CN")} coins",
        .. Manager.villagers.Select(static person => person.Name),
        .. RoomManager.instance!.rooms.Select(static room => $"{room.Name} {room.IsRoomActive()} {room.underConstruction}"),
        .. FurnitureOnMapManager.Instance.GetAllFurniture().Select(static piece => $"{piece.identifier} {piece.Transform.Position} {piece.facingDirection}").Order(),
    ]);

    private static Vector2 OnScreen(Villager person) =>
        CameraController.GetMainCamera()!.WorldToScreen(new Vector2(person.Position.X, person.Position.Y + 40));

    private void EnterHouse()
    {
        StartProgram();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU } && !TransitionScreen.IsActive());
        GoHome();
        PlayUntil(() => GameController.Ready && !TransitionScreen.IsActive(), 30);
    }

    private void Zoom(int notches)
    {
        for (int i = Math.Abs(notches); i > 0; i--)
        {
            Input.Push(InputEvent.Wheel(Math.Sign(notches)));
            Play(0.1);
        }
    }

    private void SeeTheWholeHouse()
    {
        Zoom(-12);
        CameraController.instance!.cameraTransform.Position = new Vector3(700, 900, 0);
        Play(0.1);
    }

    // The view moves on while the hand is near an edge.
    private void Carry(Villager person, InteractiveObject to, string picture)
    {
        Vector2 hand = OnScreen(person), goal = hand;
        Input.Push(InputEvent.Press(hand));
        Play(0.1);
        for (int i = 0; i < 100 && (i == 0 || hand != goal); i++)
        {
            goal = to is Villager other ? OnScreen(other) : CameraController.GetMainCamera()!.WorldToScreen(to.mySprite!.Area.Centre);
            Vector2 way = goal - hand;
            hand = way.Length() < 40 ? goal : hand + Vector2.Normalize(way) * 40;
            Input.Push(InputEvent.Moved(hand));
            Play(0.05);
        }

        // Who swings doesn't land where the hand is.
        Play(0.3);
        Photograph($"evening-{picture}-held");
        Input.Push(InputEvent.Release(hand));
        Play(0.2);
        Photograph($"evening-{picture}-dropped");
    }
}
