using Engine;
using Engine.Drawing;
using Engine.Interface;
using Screens;

namespace Window.Tests.Screens;

/// <summary>What a new player does first, with the mouse alone.</summary>
public sealed class FirstDayTests : PlayedWindow
{
    [Fact]
    public void A_founder_moves_in_and_can_be_looked_at()
    {
        MoveIn();
        Photograph("day-house");
        VillagerSelectionAndReportController.FindFirstVillager();
        Player.Wait(1);
        Photograph("day-profile");
        Assert.True(ProfileMenu.MenuActive);
    }

    [Fact]
    public void The_buttons_come_with_their_pictures()
    {
        SortedSet<string> blank = [];
        Player.Game.Ticked += () =>
        {
            if (!HeadlessGame.IsBetweenScenes && PlaceController.Current?.HUD is { Owner.ActiveInHierarchy: true } hud)
                blank.UnionWith(hud.Owner.GetAllInChildren<Image>().Select(static image => image.Sprite).OfType<Sprite>()
                    .Where(static picture => TexturePages.Find(picture).IsEmpty).Select(static picture => picture.Name));
        };
        Player.Launch();
        Residents.Add("Rosa Marlow", VillagerGender.female, 34);
        Residents.SkipOpening();
        TexturePages.IsImmediate = false;
        Player.EnterHouse();
        Assert.Empty(blank);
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
        Player.Click("uiHudMenu");
        Player.Click("uiMenuSettings");
        Player.Wait(1);
        Player.Click("uiSettingsEvict");
        Player.Wait(1);
        Photograph("day-evict");
        Player.Click("uiEvictAccept");
        Player.Wait(1);
        Photograph("day-evict-again");
        Player.Click("uiEvictAccept");
        Player.Wait(2);
        Player.Click("uiAdoptAccept");
        Player.Wait(2);
        Assert.NotEqual(first, Assert.Single(VillagerManager.Instance.villagers).UniqueId);
        Assert.Empty(World.FindAll<AbstractScreen>());
    }

    private void Watch<T>(string name) where T : AbstractScreen
    {
        Player.WaitUntil(() => World.Find<T>() is not null);
        Player.Wait(2);
        Photograph(name);
        Player.Click(Target.OnScreen(Screen.Size / 2));
        Player.WaitUntil(() => World.Find<T>() is null);
    }

    private void MoveIn()
    {
        Player.Launch();
        Player.EnterHouse();
        Player.WaitUntil(() => AdoptionScreen.MenuActive, 30);
        Player.Wait(2);
        Photograph("day-founder");
        Player.Click("uiAdoptAccept");
        Player.WaitUntil(() => !AdoptionScreen.MenuActive);
        Player.Wait(4);
    }
}
