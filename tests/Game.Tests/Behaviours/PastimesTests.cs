using Game.Tests.Plans;

namespace Game.Tests.Behaviours;

public sealed class PastimesTests(Couple house) : DecisionTest(house)
{
    [Theory]
    [InlineData("", false, "| Sub-ReadMagazine-3")]
    [InlineData("SE", false, "| Sub-ReadMagazine-7SE")]
    [InlineData("SW", false, "| Sub-ReadMagazine-7NW")]
    [InlineData("SE", true, "| Sub-ReadMagazine-4 Sub-ReadMagazine-3")]
    public void A_reader_looks_where_the_chair_does(string facing, bool isTaken, string plans)
    {
        if (facing.Length > 0 && Place("ChairReading", facing) is var chair && isTaken)
            Fill(chair);
        Assert.Equal(plans, Decide(Ann, "SubReadMagazine1"));
    }
}
