namespace Game.Tests.Household;

/// <summary>
/// A household of seven: a mother who expects twins, a father, a grandmother, a student away, a dead uncle, a boy and a baby girl.
/// </summary>
public sealed class QueriesTests : IClassFixture<TestHouse>
{
    private const VillagerGender Any = VillagerGender.none;

    private readonly VillagerManager _manager;

    public QueriesTests(TestHouse house)
    {
        house.MoveIn(
            1, Someone.Aged(30), Someone.Aged(35, VillagerGender.male), Someone.Aged(64), Someone.Aged(19, VillagerGender.male),
            Someone.Aged(50, VillagerGender.male), Someone.Aged(11, VillagerGender.male), Someone.Aged(2));
        _manager = house.Manager;
        string[] names = ["Mother", "Father", "Grandmother", "Student", "Uncle", "Boy", "Baby"];
        for (int i = 0; i < names.Length; i++)
            _manager.villagers[i].status!.name = names[i] + " Park";
        Person("Mother").status!.isPregnant = true;
        Person("Mother").status!.twins = 2;
        Person("Student").LeftHouse();
        Person("Student").SaveData!.LeftHomeReason = "College";
        Person("Uncle").Health = 0;
        Person("Boy").SetSymptom(VillagerSymptom.throat);
    }

    public static TheoryData<string, string, Func<VillagerManager, Villager?>> Choices => new()
    {
        { "anybody at home", "Mother Father Grandmother Boy Baby", m => m.GetRandom() },
        { "the dead", "Uncle", m => m.GetRandomDeadVillager() },
        { "dead or alive", "Mother Father Grandmother Uncle Boy Baby", m => m.GetRandomMortal() },
        { "toddlers", "Baby", m => m.GetRandomToddler(null) },
        { "young children", "", m => m.GetRandomYoungChild(null) },
        { "teens", "", m => m.GetRandomTeenVillager(null) },
        { "workers", "Mother Father Grandmother", m => m.GetRandomWorkingAdultBusyOrNot() },
        { "old people", "Grandmother", m => m.GetRandomVillager(AgeSelecter.elderly, Any) },
        { "able men", "Father", m => m.GetRandomVillager(AgeSelecter.ableAdult, VillagerGender.male) },
        { "the word for teens", "", m => m.GetRandomVillager(AgeSelecter.teen, Any) },
        { "old enough for a child", "Mother Father Grandmother", m => m.SelectRandomLivingVillager(adultNeeded: true, Any) },
        { "from 30 on", "Mother Father Grandmother", m => m.SelectRandomLivingVillager(30, Any) },
        { "up to 30", "Mother Boy Baby", m => m.SelectRandomLivingVillagerbyMaxAge(30, Any) },
        { "11 to 29", "Boy", m => m.GetRandomVillagerByAges(11, 30, Any) },
        { "the sick", "Boy", m => m.GetOtherSickVillager(null) },
        { "at college", "Student", m => m.GetRandomCollegeKid() },
        { "healthy company", "Father Grandmother", m =>
            m.GetOtherAvailableVillagers(null, adultNeeded: true, careGiverNeeded: false, notPregnant: true).GetRandom() },
    };

    [Theory]
    [MemberData(nameof(Choices))]
    public void A_query_finds_exactly_the_matching_persons(string who, string expected, Func<VillagerManager, Villager?> choose)
    {
        var found = new HashSet<string>();
        for (int i = 0; i < 100; i++)
            if (choose(_manager) is { } person)
                found.Add(person.FirstName);
        Assert.True(found.SetEquals(expected.Split(' ', StringSplitOptions.RemoveEmptyEntries)), $"{who}: {string.Join(' ', found)}");
    }

    [Fact]
    public void An_apprentice_is_not_at_college()
    {
        Person("Student").SaveData!.LeftHomeReason = "Apprenticeship";
        Assert.Null(_manager.GetRandomCollegeKid());
    }

    [Fact]
    public void Counts_match_the_persons_present()
    {
        Assert.Equal(
            (7, 3, 13),
            (_manager.VillagersCount(adult: false), _manager.VillagersCount(adult: true), _manager.RoomForVillagers()));
        Assert.Equal(
            (5, 6, 2),
            (_manager.GetPopulation(kidsOnly: false, countLeftHome: false, includePets: true),
                _manager.GetPopulation(kidsOnly: false, countLeftHome: true, includePets: false),
                _manager.GetPopulation(kidsOnly: true, countLeftHome: false, includePets: true)));
        Assert.Equal((5, 3, 2), (_manager.FamilyMemberCount(), _manager.GetAdultPopulation(), _manager.GetNumChildren()));
    }

    [Fact]
    public void A_child_who_is_moving_out_needs_no_bed_when_another_is_applied_for()
    {
        Person("Boy").SaveData!.LeavingHome = true;
        Assert.Equal(4, _manager.FamilyMemberCount());
    }

    [Fact]
    public void Heads_of_a_household_without_a_tree_are_its_first_earners()
    {
        Assert.Equal((Person("Mother"), Person("Father")), (_manager.GetMatriarch(), _manager.GetPatriarch()));
        Assert.False(_manager.CoupleIsSameSex());
        Person("Father").status!.gender = VillagerGender.female;
        Assert.Null(_manager.GetMatriarch());
    }

    [Fact]
    public void The_selection_arrows_cycle_by_age_and_skip_the_dead()
    {
        var walked = new List<string>();
        AbstractVillager? at = Person("Baby");
        for (int i = 0; i < 6; i++)
        {
            walked.Add(((Villager)at!).FirstName);
            at = _manager.GetNextVillager(at, excludeDead: true);
        }

        Assert.Equal("Baby Boy Mother Father Grandmother Baby", string.Join(' ', walked));
        Assert.Equal(Person("Grandmother"), _manager.GetPreviousVillager(Person("Baby"), excludeDead: true));
        Assert.Equal(Person("Uncle"), _manager.GetPreviousVillager(Person("Grandmother"), excludeDead: false));
        Assert.NotNull(_manager.GetNextVillager(Person("Student"), excludeDead: true));
    }

    private Villager Person(string name) => _manager.villagers.Find(person => person.FirstName == name)!;
}
