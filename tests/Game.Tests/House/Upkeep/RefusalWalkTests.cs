using System.Numerics;

namespace Game.Tests.House.Upkeep;

public sealed class RefusalWalkTests : HouseKeeper
{
    [Fact]
    public void Who_is_sent_in_vain_says_what_is_missing()
    {
        Player.Drag(Ann, Furnish("PingpongTableStd", new Vector2(1500, 1150)));
        Player.WaitFor("eSayNobodyPlays");

        Ann.status!.career.SetSpecificCareer(VillagerCareerObject.ActiveCareers.First(one => one.careerType == CareerType.workshop).name);
        Player.Drag(Ann, Thing("OfficeWorkStation1"));
        Player.WaitFor("eSayNoWorkroom");
    }
}
