using System.Numerics;
using Screens;

namespace Window.Tests.House;

public sealed class ResortWindowTests : PlayedWindow
{
    private static readonly Vector2 s_middle = new(1408, 984);

    private static readonly string[] s_finished =
    [
        "h2_SmallRoom1_LuxuryBedroom", "h2_SmallRoom2_DeluxeBedroom", "h2_LargeRoom1_Cafeteria", "h2_LargeRoom2_CommunityRoom",
        "h2_Cabin1_ModernCabin", "h2_Cabin2_RusticCabin", "h2_Patio_Jacuzzi", "h2_Garden1_Flower", "h2_Garden2_Rock",
    ];

    public ResortWindowTests()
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
        foreach (string room in s_finished)
            RoomManager.instance!.TurnRoomOn(room, noWorkers: true);
        EventManager.Game.OnPropActivate("WateringFlowerBedNE");
        for (int i = 0; i < 10; i++)
            VillagerManager.Instance.SpawnTempWorkersDoing("", setFocus: false, VillagerType.guest, lastOfCrew: false, null);
        Player.Wait(70);
        PhotographWorld("resort-day", s_middle, 984);
        PhotographWorld("resort-near", new Vector2(1500, 1250), DefaultView);
        Player.Game.Tick(TimeSpan.FromHours(14.5).TotalSeconds);
        Player.Game.Play(20);
        PhotographWorld("resort-night", s_middle, 800);
    }

    private void Visit(string button, string picture)
    {
        Player.Click(button);
        Player.Wait(0.5);
        Photograph(picture);
        Player.CloseWindow();
    }
}
