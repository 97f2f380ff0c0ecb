using System.Numerics;
using Screens;

namespace Window.Tests.House;

public sealed class ResortWindowTests : PlayedWindow
{
    private static readonly Vector2 s_middle = new(1408, 984);

    // A renovation event is running.
    public ResortWindowTests() : base(new GameSetup { Start = new DateTime(2026, 11, 5, 9, 0, 0, DateTimeKind.Utc) })
    {
        Player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 25);
        Residents.SkipOpening();
        Player.EnterHouse();
        Player.InheritResort();
        GameSave.SetCurrency(Currency.Coins, 12_480);
        Player.Wait(2);
        Player.TravelToResort();
    }

    [Fact]
    public void The_hubs_of_the_resort_lead_to_its_stores()
    {
        GameSave.ResortApproval = 21;
        Player.Wait(1);
        Photograph("resort-hud");
        Visit("uiHudMenu", "resort-menu");
        Visit("uiHudHome", "resort-exit");
        Player.Click("uiHudStore");
        Photograph("resort-hub");
        Visit("uiStoreResortFurniture", "resort-furniture");
        Visit("uiStoreHospitality", "resort-hospitality");
        Visit("uiStoreResortSpecial", "resort-special");
        Player.Click("uiStoreResortRooms");
        Player.Click("uiRoomsh2_SmallRoom1");
        Photograph("resort-rooms");
        NewMenuController.OpenScreen<ResortApprovalTutorial>();
        Player.Wait(1);
        Photograph("resort-approval");
    }

    [Fact]
    public void The_stores_show_what_is_locked_and_what_is_for_sale_only_now()
    {
        GameSave.ResortApproval = 60;
        RoomManager.instance!.TurnRoomOn("h2_SmallRoom1_CozyBedroom", noWorkers: true);
        RoomManager.instance.TurnRoomOn("h2_LargeRoom1_Cafeteria", noWorkers: true);
        Player.CloseWindows();
        Player.OpenStore("uiStoreResortRooms");
        Player.Click("uiRoomsh2_Cabin1");
        Player.Click("h2_Cabin1_HauntedCabin");
        Player.Wait(1);
        Photograph("resort-countdown");
        Player.CloseWindow();
        Player.Click("uiStoreResortFurniture");
        Player.FindInStore("ResortGrandPiano");
        Player.Wait(1);
        Photograph("resort-locks");
        Player.Buy("ResortTelescope");
        Player.CloseWindows();
        Player.FindInBar("ResortTelescope");
        Player.Wait(1);
        Photograph("resort-bar");
    }

    [Theory]
    [InlineData("ResortOldBell")]
    [InlineData("ResortWhale")]
    [InlineData("ResortMoonComplaint")]
    public void A_story_is_told_with_a_picture(string id)
    {
        Player.CloseWindows();
        ResortStoryEventsManager.ForceStory(id);
        Player.WaitUntil(() => Player.TopWindow is ResortStoryEventMenu or ResortEmailScreen, 200);
        Player.Wait(1);
        Photograph("resort-" + id);
    }

    [Fact]
    public void The_finished_resort_is_drawn_by_day_and_by_night()
    {
        FullResort.Build(Player);
        FullResort.InviteGuests(10);
        Player.Wait(70);
        PhotographWorld("resort-day", s_middle, 984);
        PhotographWorld("resort-near", new Vector2(1500, 1250), DefaultView);
        Player.Game.Tick(TimeSpan.FromHours(14.5).TotalSeconds);
        Player.Game.Play(20);
        PhotographWorld("resort-night", s_middle, 800);
    }

    [Theory]
    [InlineData("Sunbed2")]
    [InlineData("ParkBench3")]
    [InlineData("LoungeChaise0")]
    public void People_rest_in_the_grounds(string fixture)
    {
        Player.CloseWindows();
        InteractiveObject place = Island.instance!.GetTarget(fixture)!;
        Player.Drag(VillagerManager.Instance.villagers[0], place);
        Player.Wait(7);
        PhotographWorld("resort-" + fixture, place.Transform.Position.AsVector2(), 130);
    }

    private void Visit(string button, string picture)
    {
        Player.Click(button);
        Player.Wait(0.5);
        Photograph(picture);
        Player.CloseWindow();
    }
}
