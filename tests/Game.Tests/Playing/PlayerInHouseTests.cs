using System.Numerics;
using Engine;
using Screens;

namespace Game.Tests.Playing;

public sealed class PlayerInHouseTests
{
    private static readonly Vector2 s_meadow = new(2100, 1700), s_hall = new(1500, 1150);

    [Fact]
    public void A_person_is_carried_to_a_point_off_screen_and_found_there_again()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        Assert.False(CameraController.GetMainCamera()!.Visible.Contains(s_meadow));

        player.Drag(founder, s_meadow);
        Assert.InRange(Vector2.Distance(PositionOf(founder), s_meadow), 0, 30);

        player.Click(s_hall);
        Assert.False(CameraController.GetMainCamera()!.Visible.Contains(PositionOf(founder)));
        player.Click(founder);
        Assert.Same(founder, VillagerSelectionAndReportController.SelectedVillager);
    }

    [Fact]
    public void A_reached_goal_covers_nothing_while_somebody_is_carried()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        AchievementPop.ShowAchievementNoBackScreen("Goal", "Goal", "Reached");
        player.Wait(1);
        Assert.True(player.CanClick("GoalReached"));

        bool isCovered = true;
        player.Drag(founder, s_hall, whileHeld: () => isCovered = player.CanClick("GoalReached"));

        Assert.False(isCovered);
        player.Wait(0.2);
        Assert.True(player.CanClick("GoalReached"));
    }

    [Fact]
    public void A_click_on_somebody_in_the_shower_is_not_for_the_tap()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        ShowerInterObject shower = PutUnderShower(player, founder);

        player.Click(founder);
        player.Wait(1);

        Assert.True(shower.PropIsActive("Shower"));
    }

    [Fact]
    public void The_fridge_opens_although_somebody_is_behind_it()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        HotspotFridge fridge = World.Find<HotspotFridge>()!;
        player.LookAt(fridge);
        founder.GiveUp();
        founder.SetPosition(new(980, 1395, 0));
        player.Wait(0.1);

        player.Click(new Vector2(980, 1430));

        Assert.True(fridge.PropIsActive("Fridge"));
    }

    [Fact]
    public void A_baby_stays_in_the_arms_of_somebody_who_is_lifted()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        GameSave.AddPendingKid(new VillagerSave());
        founder.SetCarryingBaby(1, destroy: false);

        float aboveChin = 0;
        player.Drag(founder, s_hall, whileHeld: () => aboveChin = founder.GetCarryingBabies()[0].Transform.Position.Y - ChinOf(founder));

        Assert.InRange(aboveChin, -40, 0);

        static float ChinOf(Villager person) =>
            person.AnimationController.Transform.Position.Y + person.AnimationController.Skeleton.FindBone("Head_Control")!.Position.Y;
    }

    [Fact]
    public void The_view_goes_with_the_chosen_one_until_the_player_looks_around()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        player.Click(founder);
        player.LookAt(s_meadow);
        player.Wait(2);
        Assert.False(IsInView());
        Assert.Same(founder, VillagerSelectionAndReportController.SelectedVillager);

        VillagerSelectionAndReportController.Step(1);
        player.Wait(3);
        Assert.True(IsInView());

        bool IsInView() => CameraController.GetMainCamera()!.Visible.Contains(PositionOf(founder));
    }

    [Fact]
    public void Furniture_is_dragged_to_a_point()
    {
        using var player = new Player();
        player.StartNewGame();
        PlaceableInteractiveObject couch = FurnitureOnMapManager.Instance.GetAllFurnitureOfType("CouchFurn")[0];
        Assert.Contains("can't be picked up", Assert.Throws<PlayException>(() => player.Drag(couch, s_meadow)).Message);

        InventoryBar.IsDecorating = true;
        player.Drag(couch, s_meadow);

        Assert.InRange(Vector2.Distance(PositionOf(couch), s_meadow), 0, 30);
    }

    [Fact]
    public void The_portrait_takes_praise_for_the_person()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        VillagerSelectionAndReportController.SelectedVillager = founder;

        player.Click(World.FindAll<PraiseButton>()[0]);
        player.Click("PortraitButton");

        Assert.Equal(1, founder.lastPraisedCount);
        Assert.Null(player.TopWindow);
    }

    [Fact]
    public void Praise_reaches_whoever_is_under_the_shower()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        PutUnderShower(player, founder);

        player.Click(World.FindAll<PraiseButton>()[0]);
        player.Click(founder);

        Assert.Equal("Shower", founder.lastBehaviorPraised);
    }

    [Fact]
    public void Praise_reaches_whoever_is_behind_the_toilets_door()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        ToiletInterObject toilet = World.Find<ToiletInterObject>()!;
        player.Drag(founder, toilet);
        player.WaitUntil(founder.IsHidden, seconds: 30);
        string plan = founder.GetBev();

        player.Click(World.FindAll<PraiseButton>()[0]);
        player.Click(toilet);

        Assert.Equal((plan, true), (founder.lastBehaviorPraised, founder.IsHidden()));
    }

    [Fact]
    public void A_finished_room_is_celebrated_after_decorating()
    {
        using var player = new Player();
        player.StartNewGame();
        InventoryBar.IsDecorating = true;
        GameSave.UncelebratedRooms = ["Kitchen"];
        Villager.RoomDonePopup();
        player.Wait(2);
        Assert.Null(player.TopWindow);

        InventoryBar.IsDecorating = false;
        player.WaitUntil(() => player.TopWindow is HomeRenoScreenAnimated);
    }

    [Fact]
    public void The_phone_can_be_used_while_the_supplies_are_open()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        InventoryBar.Instance.ChangeTab(InventoryTabData.FoodAndMedicine);
        player.Drag(founder, Island.instance!.GetTarget("OfficePhone")!);
        player.WaitUntil(() => player.TopWindow is PhoneServiceScreen);
    }

    [Fact]
    public void Supplies_that_were_open_when_the_last_one_died_are_closed_for_the_next_founder()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        InventoryBar.Instance.ChangeTab(InventoryTabData.FoodAndMedicine);
        founder.Health = 0;
        player.WaitUntil(() => player.TopWindow is DeathScreenAnimated, seconds: 30);
        player.CloseWindow();
        player.Click("OK");
        player.Click("uiAdoptAccept");
        player.Wait(1);
        Assert.False(InventoryBar.Instance.IsVisible);
    }

    [Fact]
    public void Whoever_was_sent_to_the_phone_waits_for_the_chosen_praise()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        player.Drag(founder, Island.instance!.GetTarget("OfficePhone")!);
        player.Click(World.FindAll<PraiseButton>()[0]);
        player.Wait(25);
        Assert.Null(player.TopWindow);

        player.Click(founder);
        player.WaitUntil(() => player.TopWindow is PhoneServiceScreen);
    }

    [Fact]
    public void Nothing_opens_before_the_chosen_praise_has_reached_somebody()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        player.Click(World.FindAll<PraiseButton>()[0]);
        GameSave.UncelebratedRooms = ["Kitchen"];
        Villager.RoomDonePopup();
        player.Wait(2);
        Assert.Null(player.TopWindow);

        player.Click(founder);
        player.WaitUntil(() => player.TopWindow is HomeRenoScreenAnimated);
    }

    [Fact]
    public void A_journey_that_fails_leaves_the_house_playable()
    {
        using var player = new Player();
        player.StartNewGame();
        player.Allow("There is no scene");
        GameControlAccess.LoadSceneCheat("Nowhere");
        player.Click("eOK");
        player.Click("uiHudMenu");
        player.CloseWindow();
    }

    [Fact]
    public void The_same_setup_gives_the_same_game_on_the_chosen_date()
    {
        var setup = new GameSetup { Seed = 5, Start = new DateTime(2027, 12, 24, 15, 0, 0, DateTimeKind.Utc) };

        Assert.Equal(Play(setup), Play(setup));
        Assert.NotEqual(Play(setup), Play(setup with { Seed = 6 }));

        static string Play(GameSetup setup)
        {
            using var player = new Player(setup);
            player.StartNewGame();
            player.ComeBackAfter(TimeSpan.FromHours(1));
            player.Wait(60);
            Assert.Equal(setup.Start.Date, GameSystem.GetGameDateTime().Date);
            Villager founder = VillagerManager.Instance.villagers[0];
            return $"{founder.Name} {founder.Position} {founder.GetCurrentPlanId()} {Clock.UtcNow:O}";
        }
    }

    private static ShowerInterObject PutUnderShower(Player player, Villager person)
    {
        ShowerInterObject shower = World.Find<ShowerInterObject>()!;
        person.Dirtiness = 60;
        player.Drag(person, shower);
        player.WaitUntil(() => shower.PropIsActive("Shower"), seconds: 60);
        return shower;
    }

    private static Vector2 PositionOf(Component thing) => new(thing.Transform.Position.X, thing.Transform.Position.Y);
}
