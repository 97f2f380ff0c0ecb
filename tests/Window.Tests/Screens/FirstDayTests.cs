using Engine;
using Screens;
using Window.Tests.Shell;

namespace Window.Tests.Screens;

/// <summary>What a new player does first, with the mouse alone.</summary>
public sealed class FirstDayTests : StartWindow
{
    [Fact]
    public void A_founder_moves_in_and_can_be_looked_at()
    {
        MoveIn();
        Photograph("day-house");
        VillagerSelectionAndReportController.FindFirstVillager();
        Play(1);
        Photograph("day-profile");
        Assert.True(ProfileMenu.MenuActive);
    }

    [Fact]
    public void Life_events_are_played_one_after_the_other()
    {
        MoveIn();
        ISaveData founder = VillagerManager.Instance.villagers[0].SaveData!;
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Death, founder, null);
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Promotion, founder, null);
        Watch<DeathScreenAnimated>("day-death");
        Watch<PromotionScreenAnimated>("day-promotion");
        Assert.Empty(GameSave.LifeEvents.eventQueue);
    }

    [Fact]
    public void A_family_can_be_moved_out_for_another_founder()
    {
        MoveIn();
        int first = VillagerManager.Instance.villagers[0].UniqueId;
        Click(World.FindAll<Tooltip>().Single(words => words.Text == "uiHudMenu"));
        Play(1);
        Click("uiSettingsEvict");
        Play(1);
        Photograph("day-evict");
        Click("uiEvictAccept");
        Play(2);
        Click("uiAdoptAccept");
        Play(2);
        Assert.NotEqual(first, Assert.Single(VillagerManager.Instance.villagers).UniqueId);
        Assert.Empty(World.FindAll<AbstractScreen>());
    }

    private void Watch<T>(string name) where T : AbstractScreen
    {
        PlayUntil(() => World.Find<T>() is not null);
        Play(2);
        Photograph(name);
        Tap(Engine.Screen.Size / 2);
        PlayUntil(() => World.Find<T>() is null);
    }

    private void MoveIn()
    {
        Preferences.Set("acceptedTerms", 1);
        Preferences.Save();
        StartProgram();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU } && !TransitionScreen.IsActive());
        GoHome();
        PlayUntil(() => AdoptionScreen.MenuActive, 30);
        Play(2);
        Photograph("day-founder");
        Click("uiAdoptAccept");
        PlayUntil(() => !AdoptionScreen.MenuActive);
        Play(4);
    }
}
