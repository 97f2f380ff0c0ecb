using Game.Tests.Household;

namespace Game.Tests.House;

public sealed class BedCompanyTests(TestHouse house) : IClassFixture<TestHouse>
{
    private const string Mother = "mother", Father = "father", Aunt = "aunt", Son = "son", Daughter = "daughter", Guest = "guest", Other = "other guest";

    [Theory]
    [InlineData(Mother, Father, true)]
    [InlineData(Aunt, Father, false)]
    [InlineData(Father, Daughter, false)]
    [InlineData(Son, Daughter, true)]
    [InlineData(Son, Guest, false)]
    [InlineData(Guest, Mother, false)]
    [InlineData(Guest, Other, true)]
    public void Couples_children_and_guests_share_a_bed_only_among_themselves(string first, string second, bool isWelcome)
    {
        house.MoveIn(
            4,
            Someone.Aged(34),
            Someone.Aged(36, VillagerGender.male),
            Someone.Aged(25),
            Someone.Aged(15, VillagerGender.male),
            Someone.Aged(5));
        var people = new Dictionary<string, Villager>(
            new[] { Mother, Father, Aunt, Son, Daughter }.Zip(house.Manager.villagers, KeyValuePair.Create));
        foreach (string guest in (string[])[Guest, Other])
            people[guest] = house.Manager.CreateVillager(Someone.Aged(40), VillagerType.guest, dontSetId: false)!;
        PlaceableInteractiveObject bed = FurnitureOnMapManager.Instance.Create("BedOakDouble")!;

        Assert.True(FurnitureOnMapManager.Instance.LinkPeepToFurniture(bed, people[first], out _));
        Assert.Equal(isWelcome, FurnitureOnMapManager.Instance.LinkPeepToFurniture(bed, people[second], out _));
    }
}
