using System.Numerics;

namespace Game.Tests.House;

public sealed class RefusalWalkTests : HouseKeeper
{
    [Fact]
    public void Who_is_sent_in_vain_says_what_is_missing()
    {
        PlaceableInteractiveObject table = Furnish("PingpongTableStd", new Vector2(1500, 1150));
        Player.Drag(Ann, table);
        Player.WaitFor("eSayNobodyPlays");

        Ann.GiveUp();
        Assert.True(table.IsSemaphoreFree("", "one player") && table.IsSemaphoreFree("", "another"));
        Player.Drag(Ann, table);
        Player.WaitFor("eSayTaken");

        Player.Drag(Ann, Furnish("LawnMower", new Vector2(2000, 1100)));
        Player.WaitFor("eSayLawnsAreShort");

        Ann.SetSymptom(VillagerSymptom.nose);
        Player.Drag(Ann, Furnish("BBQSmallStd", new Vector2(1900, 1100)));
        Player.WaitFor("eSayNotUpForIt");
        Ann.ClearAllSymptoms();

        Ann.status!.career.SetSpecificCareer(VillagerCareerObject.ActiveCareers.First(one => one.careerType == CareerType.workshop).name);
        Player.Drag(Ann, Thing("OfficeWorkStation1"));
        Player.WaitFor("eSayNoWorkroom");

        RoomManager.SendBuildersCheat("Room5_NW_WorkroomUpgrade");
        Player.Drag(Ann, Thing("OfficeWorkStation1"));
        Player.WaitFor("eSayWorkroomOrdered");
    }

    [Fact]
    public void A_second_cook_leaves_the_kitchen_to_the_first()
    {
        VillagerManager.Instance.CreateVillager("Tom Park", VillagerGender.male, 30).StartPlan("PreparingAMeal");
        Player.Drag(Ann, Thing("KitchenTable"));
        Player.WaitFor("eSaySeenTo");
    }
}
