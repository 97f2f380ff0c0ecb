using Engine;

namespace Game.Tests.House.Resort;

public sealed class ResortTravelTests : ResortKeeper
{
    [Theory]
    [InlineData(true, 2, false)] // the old scene is still there
    [InlineData(true, 9, false)] // between the scenes
    [InlineData(true, 9, true)]
    [InlineData(false, 2, false)]
    [InlineData(false, 9, false)]
    [InlineData(false, 9, true)]
    public void Quitting_on_the_way_leaves_both_houses_as_they_were(bool isGoingHome, int frames, bool isKilled)
    {
        string[] atTheResort = Furniture;
        int resortTrash = GameSave.GetSecondHouseTrashCount();
        GoHome();
        string[] atHome = Furniture;
        if (isGoingHome)
        {
            Return();
            GameControlAccess.GotoGame();
        }
        else
        {
            GameControlAccess.GoToHouse2();
        }

        Player.WaitUntil(SceneLoadControl.IsActive);
        for (int i = 0; i < frames; i++)
            Player.Game.Tick();
        if (isKilled)
            ComeBackToWhatIsStoredNow();
        else
            Player.ComeBackAfter(TimeSpan.FromSeconds(5));

        Assert.Equal(atHome, Furniture);
        Assert.DoesNotContain(GameSave.GetRoomSave()!.Keys, room => room.StartsWith("h2_", StringComparison.Ordinal));
        Return();
        Assert.Equal(atTheResort, Furniture);
        Assert.All(GameSave.GetRoomSave()!.Keys, room => Assert.StartsWith("h2_", room, StringComparison.Ordinal));
        Assert.Equal(resortTrash, GameSave.GetSecondHouseTrashCount());
    }

    [Fact]
    public void The_loading_bar_starts_empty_and_never_falls_back()
    {
        List<float> shares = [];
        Player.Game.Ticked += () =>
        {
            if (World.Find<SceneLoadControl>()?.Owner.GetInChildren<ProgressBar>() is { } bar)
                shares.Add(bar.percent);
        };

        Player.TravelHome();

        Assert.Equal(0, shares[0]);
        Assert.Equal(shares.Order(), shares);
    }

    [Fact]
    public void The_question_whether_to_go_home_stays_behind()
    {
        bool isAskedAtHome = false;
        Player.Game.Ticked += () =>
            isAskedAtHome |= GameController.IsMainHouse() && !SceneLoadControl.IsActive() && Player.Sees("uiTravelHomeAsk");
        Player.TravelHome();
        Assert.False(isAskedAtHome);
    }

    [Fact]
    public void Nobody_ages_or_dies_at_the_resort_and_pets_stay_at_home()
    {
        GoHome();
        Pet.AdoptPetCheat("Cat:Tabby");
        Player.Wait(1);
        VillagerSelectionAndReportController.SelectedPet = VillagerManager.Instance.Pets[0];
        Return();
        Assert.Empty(VillagerManager.Instance.Pets);
        Assert.True(Player.Sees("uiHudNobody"));
        int age = Ann.status!.age;
        Ann.status.health = 1;
        for (int minute = 0; minute < 60; minute++)
            Player.Game.Tick(60);
        Ann.status.health = 80;

        GoHome();
        Assert.Equal(age, Ann.status!.age);
        Assert.Single(VillagerManager.Instance.Pets);
    }

    [Fact]
    public void The_bank_pays_for_a_night_at_the_resort()
    {
        int coins = Money.Balance, interest = GameSave.GetMoney().InterestFor(days: 1);
        GameSave.InterestTimer = GameSystem.GetRealServerDateTime().AddMinutes(2);
        Player.Wait(180);

        GoHome();
        Player.Wait(9);

        Assert.True(Money.Balance >= coins + interest);
    }

    [Fact]
    public void A_sick_mother_takes_her_baby_there_and_back()
    {
        Residents.Add("Tom Park", VillagerGender.male, 27);
        GoHome();
        Assert.True(Pregnancy.Impregnate(Ann, VillagerManager.Instance.villagers[1], twins: false, triplets: false));
        Ann.status!.disease.symptoms[(int)VillagerSymptom.nose] = true;
        Ann.status.disease.symptomsTimer[(int)VillagerSymptom.nose] = GameSystem.GetGameDateTime().AddHours(5);
        Player.Wait(3);

        Return();
        Player.Wait(30);
        Assert.NotNull(VillagerManager.Instance.PeepCaringForBaby());
        GoHome();

        Assert.NotNull(VillagerManager.Instance.PeepCaringForBaby());
        Assert.True(Ann.IsSick(includeInfection: false));
    }

    [Fact]
    public void The_resort_outlives_the_family_that_built_it()
    {
        Build(CozyBedroom);
        GameSave.ResortApproval = 5;
        GoHome();
        Ann.status!.health = 0;
        Ann.UpdateRecordDeath();
        Player.Wait(2);
        Player.ComeBackAfter(TimeSpan.FromHours(8));

        Assert.True(GameSave.ResortUnlocked);
        Assert.True(GameSave.ResortApproval > 0);
        Assert.True(GameSave.IsServerInventoryItemAcquired(CozyBedroom));
    }

    [Fact]
    public void After_a_day_in_the_background_the_game_starts_anew_at_home()
    {
        GameSave.SetCurrency(Currency.Food, 50_000);
        int age = Ann.status!.age;
        World.Pause(paused: true);
        Player.Game.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
        World.Pause(paused: false);

        Player.WaitUntil(() => GameController.Ready && !HeadlessGame.IsBetweenScenes, 60);
        Assert.True(GameController.IsMainHouse());
        Assert.True(Ann.status!.age > age);
    }

    [Fact]
    public void Every_place_that_the_resorts_own_plans_walk_to_exists()
    {
        GoHome();
        HashSet<string> fromHome = [.. DataStorage.IdlePlans.Select(plan => plan.id)];
        Return();
        HashSet<string> known =
            [.. Rooms.rooms.SelectMany(room => room.Design!.Fixtures.Select(thing => thing.Identifier).Append("room:" + room.roomID))];
        IEnumerable<string> targets = DataStorage.IdlePlans.Concat(DataStorage.GuestPlans).Where(plan => !fromHome.Contains(plan.id))
            .SelectMany(plan => plan.steps).Where(step => step.action == "go").SelectMany(step => step.data.objectTarget)
            .Where(target => !target.StartsWith("plan", StringComparison.Ordinal));

        Assert.Equal([], targets.Distinct().Where(target => !known.Contains(target) && Island.instance!.GetTargetWayPoint(target) is null));
    }

    /// <summary>As after a kill: whatever closing the window would still store is lost.</summary>
    private void ComeBackToWhatIsStoredNow()
    {
        string folder = BackendConnection.PlayerFolder;
        Dictionary<string, byte[]> files = Directory.GetFiles(folder, "player.db*").ToDictionary(path => path, File.ReadAllBytes);
        Player.Quit();
        foreach ((string path, byte[] bytes) in files)
            File.WriteAllBytes(path, bytes);
        Player.Launch();
        Player.EnterHouse();
        Player.Wait(1.5);
    }
}
