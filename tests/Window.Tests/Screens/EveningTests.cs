using System.Numerics;
using Engine;
using Engine.Interface;
using Navigation;

namespace Window.Tests.Screens;

/// <summary>A player's first evening, with the mouse alone: people are carried about, praised, left, and found again.</summary>
public sealed class EveningTests : PlayedWindow
{
    private static VillagerManager Manager => VillagerManager.Instance;

    [Fact]
    public void A_founder_is_carried_about_praised_and_found_again()
    {
        Villager founder = Player.StartNewGame();
        Player.Wait(2);
        // The next start finds a place on the family tree for him.
        Player.Allow("familyRecords");
        Villager friend = Manager.CreateVillager("Ben Marlow", VillagerGender.male, 30);
        founder.Dirtiness = 60;
        // Else he may be in the shower already.
        friend.Dirtiness = 0;
        VillagerSelectionAndReportController.SelectedAbstractVillager = null;
        Player.Wheel(-12);
        Player.Click(founder);
        Assert.Same(founder, VillagerSelectionAndReportController.SelectedVillager);

        Carry(founder, World.FindAll<AdultBedIntObject>()[0], "bed");
        Assert.Contains(founder.GetCurrentPlanId(), (string[])["MakingAdultBed", "SleepAdult"]);
        Player.Wheel(5);
        Player.Wait(3);
        Carry(founder, World.FindAll<ShowerInterObject>()[0], "shower");
        Assert.Equal("Shower", founder.GetCurrentPlanId());
        friend.PlaceOn(HvGrid.Instance.FindNearestNodeAt(new Vector3(1160, 1440, 0), static node => node.IsWalkable, 100)!);
        friend.SetIdlePlan("Confused", forgetPlans: true, triggerAbort: true);
        Carry(founder, friend, "friend");
        Assert.Contains(founder.GetCurrentPlanId(), (string[])["HugSprite", "ShakeHead"]);
        Assert.Contains(friend.GetCurrentPlanId(), (string[])["WaitForContact", "BabyTimerFail", "ShakeHead"]);

        Player.Click(World.FindAll<PraiseButton>()[0]);
        Photograph("evening-hand");
        Player.Click(founder);
        Assert.Equal(1, founder.lastPraisedCount);
        Assert.Null(InventoryBar.SelectedClickable);
        Photograph("evening-praised");

        Player.Click("uiHudMenu");
        Player.Click("uiMenuSettings");
        Player.Wait(1);
        Slider effects = World.FindAll<SettingsMenu>()[0].Owner.GetInChildren<Slider>()!;
        Vector2 middle = Canvas.Root(effects.Transform)!.ToScreen(effects.Rect().WorldRect.Centre);
        Player.Drag(effects, Target.OnScreen(middle + new Vector2(-40, 0)));
        float volume = SoundController.GetSFXVolume();
        Assert.InRange(volume, 0.1f, 0.4f);
        Photograph("evening-volume");
        Player.Click("uiSettingsDone");
        Player.Wait(1);

        string before = Household();
        Player.ComeBackAfter(TimeSpan.Zero);
        Player.WaitUntil(() => Manager.villagers.Count == 2, 30);
        Player.Wait(2);
        Photograph("evening-again");
        Assert.Equal(before, Household());
        Assert.Equal(volume, SoundController.GetSFXVolume());
        Assert.Empty(Player.Game.Errors);
    }

    /// <summary>All that a player would miss, a line each.</summary>
    private static string Household() => string.Join('\n', [
        $"{SaveController.GetCurrency("CN")} coins",
        .. Manager.villagers.Select(static person => person.Name),
        .. RoomManager.instance!.rooms.Select(static room => $"{room.Name} {room.IsRoomActive()} {room.underConstruction}"),
        .. FurnitureOnMapManager.Instance.GetAllFurniture()
            .Select(static piece => $"{piece.identifier} {piece.Transform.Position} {piece.facingDirection}")
            .Order(),
    ]);

    private void Carry(Villager person, InteractiveObject to, string shot)
    {
        Player.Drag(person, to, whileHeld: () => Photograph($"evening-{shot}-held"));
        Photograph($"evening-{shot}-dropped");
    }
}
