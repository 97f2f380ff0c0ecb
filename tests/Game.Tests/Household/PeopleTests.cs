namespace Game.Tests.Household;

public sealed class PeopleTests : IClassFixture<TestHouse>
{
    private readonly VillagerManager _manager;

    public PeopleTests(TestHouse house)
    {
        house.MoveIn(3, Someone.Aged(30));
        _manager = house.Manager;
    }

    [Fact]
    public void Random_persons_differ_and_have_the_requested_age()
    {
        List<VillagerSave> adults = [.. Enumerable.Range(0, 60).Select(_ => _manager.GenerateRandomVillagerSave(child: false))];
        Assert.All(adults, person => Assert.InRange(person.age / 12, 24, 29));
        Assert.All(adults, person => Assert.NotEqual(CareerType.none, person.career.GetCareerType()));
        Assert.True(adults.Select(person => person.name).Distinct().Count() > 40);
        _manager.villagers[0].status!.name = $"{adults[0].name} Marlow";
        Assert.DoesNotContain(adults[0].name, Enumerable.Range(0, 400).Select(_ => _manager.GenerateRandomVillagerSave(child: false).name));
        Assert.Equal(2, adults.Select(person => person.gender).Distinct().Count());
        Assert.All(Enumerable.Range(0, 60), _ =>
            Assert.True(_manager.GenerateRandomVillagerSave(child: true).age is (>= 3 and < 39) or (>= 60 and < 180)));
    }

    [Fact]
    public void Nobody_in_one_post_of_suitors_is_called_almost_like_another()
    {
        const int MostSuitors = 6;
        IEnumerable<string> names =
            Enumerable.Range(0, 600).Select(_ => _manager.GenerateRandomVillagerSave(child: false).name.Replace("ian", "an"));
        Assert.All(names.Chunk(MostSuitors), post => Assert.Distinct(post));
    }

    [Theory]
    [InlineData(PeepOrientation.Straight, 26, 0, 24, 31)]
    [InlineData(PeepOrientation.Gay, 50, 60, 44, 55)]
    public void A_candidate_suits_the_partner(PeepOrientation orientation, int partner, int men, int youngest, int oldest)
    {
        List<VillagerSave> candidates =
            [.. Enumerable.Range(0, 60)
                .Select(_ => _manager.GenerateRandomVillagerSave(child: false, marriage: true, marriageMale: true, partner, orientation))];
        Assert.Equal(men, candidates.Count(person => person.gender == VillagerGender.male));
        Assert.All(candidates, person => Assert.InRange(person.age / 12, youngest, oldest));
    }

    [Fact]
    public void Children_take_after_their_parents()
    {
        int[] heads = [.. Enumerable.Range(0, 400).Select(_ => VillagerManager.GetGeneticHeadSkinId(7, 9, VillagerGender.male))];
        Assert.InRange(heads.Count(head => head == 9), 160, 260);
        Assert.InRange(heads.Count(head => head == 7), 60, 150);
        Assert.True(heads.Distinct().Count() > 10);

        VillagerSave mother = _manager.villagers[0].status!, father = Someone.Aged(30, VillagerGender.male);
        mother.skinTone = 0.2f;
        father.skinTone = 0.4f;
        VillagerSave child = _manager.CreateSpecificChildSave(mother.lastProcessed, VillagerGender.male, father, mother, 3, 7);
        VillagerSave twin = _manager.CreateSpecificChildSave(child);
        Assert.InRange(child.skinTone, 0.2f, 0.4f);
        Assert.Equal((0, child.skinTone, child.headSkinId), (twin.age, twin.skinTone, twin.headSkinId));
        Assert.NotEqual((child.uniqueId, child.name), (twin.uniqueId, twin.name));
    }

    [Fact]
    public void An_heir_is_the_same_on_every_look_at_the_card()
    {
        var child = new VillagerRecord { mName = "Lina", uniqueID = 77, likes = [], dislikes = [] };
        IEnumerable<VillagerSave> cards = Enumerable.Range(0, 20).Select(_ => _manager.ClonePeepAsAdult(child));
        Assert.Single(cards.Select(heir => (heir.age, heir.career.careerObject.name, heir.procreationDesire)).Distinct());
    }

    [Fact]
    public void Everybody_gets_a_look_and_a_pale_or_a_dark_skin()
    {
        Villager twin = _manager.CreateTwinVillager(_manager.villagers[0])!;
        Villager stranger = _manager.CreateVillager("", VillagerGender.male, 40);
        Assert.All([twin, stranger], person => Assert.True(person.status is { bodySkinId: > 0, headSkinId: > 0, skinTone: >= 0 and <= 1 }));
        Assert.Equal((3, true), (_manager.villagers.Count, stranger.FirstName.Length > 0));
        Assert.Equal(3, _manager.villagers.Select(person => person.ID).Distinct().Count());
    }
}
