using System.Numerics;
using Engine;
using Game.Tests.Household;

namespace Game.Tests.House;

public sealed class BedCompanyTests(TestHouse house) : IClassFixture<TestHouse>, IDisposable
{
    private const string Mother = "mother", Father = "father", Aunt = "aunt", Son = "son", Daughter = "daughter";
    private const string Guest = "guest", Other = "other guest";

    private int _placed;

    private static FurnitureOnMapManager Furniture => FurnitureOnMapManager.Instance;

    public void Dispose()
    {
        foreach (PlaceableInteractiveObject piece in Furniture.GetAllFurniture().ToList())
        {
            Furniture.RemoveFromTypeLists(piece);
            EngineObject.DestroyNow(piece.Owner);
        }
    }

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
        PlaceableInteractiveObject bed = Furniture.Create("BedOakDouble")!;

        Assert.True(Furniture.LinkPeepToFurniture(bed, people[first], out _));
        Assert.Equal(isWelcome, Furniture.LinkPeepToFurniture(bed, people[second], out _));
    }

    [Fact]
    public void A_second_child_leaves_the_other_double_beds_to_adults()
    {
        house.MoveIn(4, Someone.Aged(34), Someone.Aged(5), Someone.Aged(7));
        for (int i = 0; i < 6; i++)
            Place("BedOakDouble");
        PlaceableInteractiveObject?[] beds =
        [
            .. house.Manager.villagers.Skip(1).Select(static child =>
                Furniture.LinkPeepToFurniture("AdultBedFurn", child, out PlaceableInteractiveObject? chosen, out _) ? chosen : null),
        ];

        Assert.NotNull(beds[0]);
        Assert.Same(beds[0], beds[1]);
    }

    [Fact]
    public void Nobody_of_the_family_sleeps_beside_a_guest_while_another_place_is_free()
    {
        house.MoveIn(4, Someone.Aged(34));
        Villager mother = house.Manager.villagers[0];
        Villager guest = house.Manager.CreateVillager(Someone.Aged(40), VillagerType.guest, dontSetId: false)!;
        PlaceableInteractiveObject couch = Place("CookieCrumbsSofa"), bed = Place("VideoGamesBed");
        Assert.True(Furniture.LinkPeepToFurniture(couch, guest, out _));

        Decisions.All["SleepAdult"](mother);
        Assert.Same(bed, mother.planObject);
    }

    [Fact]
    public void Guests_share_a_bed_only_when_all_others_are_taken()
    {
        house.MoveIn(4, Someone.Aged(34));
        PlaceableInteractiveObject bed = Place("BedOakDouble"), bunks = Place("CabinBunk");

        Villager[] guests = LetGuestsSleep(3);

        Assert.Equal([bed, bunks, bed], guests.Select(static guest => guest.planObject));
    }

    [Theory]
    [InlineData(true, "CabinBunk")]
    [InlineData(false, "BedOakDouble")]
    public void Guests_leave_the_last_empty_bed_of_a_kind_to_the_family(bool isFamilyUp, string secondBed)
    {
        house.MoveIn(4, Someone.Aged(34));
        if (!isFamilyUp)
            house.Manager.villagers.ForEach(static person => person.StartPlan("SleepAdult"));
        Array.ForEach((string[])["BedOakDouble", "BedOakDouble", "CabinBunk", "CabinBunk"], item => Place(item));

        Assert.Equal(["BedOakDouble", secondBed], LetGuestsSleep(2).Select(static guest => guest.planObject!.identifier));
    }

    [Theory]
    [InlineData("KidsBedLowBunk", 17, 16, 9)]
    [InlineData("KidsBedPlain KidsBedPlain", 17, 9, 7)]
    public void Teenagers_leave_each_child_a_place(string beds, params int[] ages)
    {
        house.MoveIn(4, [.. ages.Select(static age => Someone.Aged(age))]);
        Array.ForEach([.. beds.Split(' '), "CookieCrumbsSofa", "BedOakDouble"], item => Place(item));

        house.Manager.villagers.ForEach(static one => Decisions.All[one.IsAdult() ? "SleepAdult" : "SleepKids"](one));

        Assert.All(house.Manager.villagers, static one => Assert.True(one.IsAdult() || one.planObject is KidBedIntObject));
    }

    [Fact]
    public void Teenagers_leave_a_child_a_place_without_a_guest_beside_it()
    {
        house.MoveIn(4, Someone.Aged(17), Someone.Aged(9));
        Villager teenager = house.Manager.villagers[0];
        PlaceableInteractiveObject bunks = Place("KidsBedLowBunk"), couch = Place("CookieCrumbsSofa");
        Place("KidsBedPlain");
        Villager guest = house.Manager.CreateVillager(Someone.Aged(40), VillagerType.guest, dontSetId: false)!;
        Assert.True(Furniture.LinkPeepToFurniture(bunks, guest, out _));

        Decisions.All["SleepAdult"](teenager);
        Assert.Same(couch, teenager.planObject);
    }

    [Fact]
    public void A_guest_does_not_sit_down_beside_a_sleeping_child_while_another_couch_is_free()
    {
        house.MoveIn(4, Someone.Aged(5));
        Villager child = house.Manager.villagers[0];
        Villager guest = house.Manager.CreateVillager(Someone.Aged(40), VillagerType.guest, dontSetId: false)!;
        PlaceableInteractiveObject bed = Place("BedOakDouble"), near = Place("CookieCrumbsSofa"), far = Place("CookieCrumbsSofa");
        near.Transform.Position = bed.Transform.Position + new Vector3(100, 0, 0);
        far.Transform.Position = bed.Transform.Position + new Vector3(600, 0, 0);
        child.StartPlan("SleepKids");
        child.planObject = bed;

        Assert.True(Furniture.LinkPeepToFurniture("CouchFurn", guest, out PlaceableInteractiveObject? couch, out _, findNearest: true));
        Assert.Same(far, couch);
    }

    private Villager[] LetGuestsSleep(int count)
    {
        Villager[] guests =
        [
            .. Enumerable.Range(0, count)
                .Select(_ => house.Manager.CreateVillager(Someone.Aged(40), VillagerType.guest, dontSetId: false)!),
        ];
        Array.ForEach(guests, Decisions.All["SleepAdult"]);
        return guests;
    }

    private PlaceableInteractiveObject Place(string item)
    {
        PlaceableInteractiveObject piece = Furniture.Create(item)!;
        piece.Setup();
        piece.keyID = $"{_placed++}";
        Assert.True(Furniture.AddToTypeListsOld(piece));
        return piece;
    }
}
