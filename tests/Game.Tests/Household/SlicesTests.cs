namespace Game.Tests.Household;

public sealed class SlicesTests(TestHouse house) : IClassFixture<TestHouse>
{
    /// <summary>Moves people in who have some slices of age to catch up with.</summary>
    private List<Villager> MoveIn(int slices, params VillagerSave[] persons)
    {
        house.MoveIn(1, persons);
        foreach (Villager person in house.Manager.villagers)
        {
            person.status!.nutrition.Eat(Enum.GetValues<FoodGroups>()[..4], DateTime.MaxValue);
            person.SetAgesChecked(person.Age - slices);
        }

        return house.Manager.villagers;
    }

    [Fact]
    public void A_day_of_slices_feeds_pays_and_keeps_everybody_alive()
    {
        List<Villager> family = MoveIn(144, Someone.Aged(30), Someone.Aged(35, VillagerGender.male), Someone.Aged(8));
        SaveController.SetCurrency("FD", 500);
        SaveController.SetCurrency("CN", 0);
        house.Manager.VillagersSimUpdate();
        Assert.All(family, person => Assert.Equal(person.Age, person.AgesChecked()));
        Assert.All(family, person => Assert.InRange(person.Health, 25, 100));
        Assert.InRange(SaveController.GetCurrency("FD"), 1, 499);
        Assert.True(SaveController.GetCurrency("CN") > 0);
    }

    [Fact]
    public void A_household_without_food_goes_hungry_but_gets_help()
    {
        Villager person = MoveIn(48, Someone.Aged(30))[0];
        SaveController.SetCurrency("FD", 0);
        house.Manager.VillagersSimUpdate();
        Assert.True(SaveController.GetCurrency("FD") > 0);
        Assert.True(person.IsAlive());
    }

    [Fact]
    public void An_illness_from_early_in_an_absence_is_over_by_the_return()
    {
        Villager person = MoveIn(144, Someone.Aged(30))[0];
        person.SetSymptom(VillagerSymptom.throat);
        house.Manager.VillagersSimUpdate();
        Assert.False(person.IsSick(includeInfection: true));
    }

    [Fact]
    public void What_was_eaten_before_an_absence_counts_until_it_expires()
    {
        Villager person = MoveIn(144, Someone.Aged(30))[0];
        person.status!.nutrition.Eat([FoodGroups.dairy], house.Now.UtcNow.AddHours(-12));
        Assert.Equal(4, person.ActiveFoodGroups());
        house.Manager.VillagersSimUpdate();
        Assert.Equal(3, person.ActiveFoodGroups());
    }

    [Fact]
    public void Every_third_slice_pays_a_twelfth_of_the_salary()
    {
        Villager person = MoveIn(12, Someone.Aged(30))[0];
        person.Liklihood.Clear(); // no work, which would pay too
        SaveController.SetCurrency("CN", 0);
        house.Manager.VillagersSimUpdate();
        Assert.Equal(4 * (person.Salary / 12), SaveController.GetCurrency("CN"));
    }

    [Fact]
    public void The_healthy_get_on_in_their_career_while_the_game_is_closed()
    {
        Villager person = MoveIn(12, Someone.Aged(30))[0];
        int before = person.CareerProgress;
        house.Manager.VillagersSimUpdate();
        Assert.True(person.CareerProgress > before);
    }

    [Theory]
    [InlineData(500, 30, 500)]
    [InlineData(500, 70, 497)]
    public void Only_the_hungry_eat_from_the_larder(int food, int hunger, int left)
    {
        MoveIn(1, Someone.Aged(30))[0].Hunger = hunger;
        SaveController.SetCurrency("FD", food);
        house.Manager.VillagersSimUpdate();
        Assert.Equal(left, SaveController.GetCurrency("FD"));
    }

    [Theory]
    [InlineData(69, 0)]
    [InlineData(90, 1)]
    public void Old_age_ends_a_life_sooner_or_later(int years, int deaths)
    {
        VillagerSave old = Someone.Aged(years);
        Villager person = MoveIn(1, old)[0];
        person.status!.nutrition.nutrients = new bool[4];
        person.SetAgesChecked(years * 12);
        person.Age = years * 12 + 1;
        house.Manager.VillagersSimUpdate();
        Assert.Equal(deaths, person.Health == 0 ? 1 : 0);
        Assert.Equal(deaths == 1 ? "old age" : "", person.status.causeOfDeath);
    }

    [Fact]
    public void The_hungry_the_ill_and_the_lonely_grow_unhappy()
    {
        VillagerSave sad = Someone.Aged(30);
        sad.hunger = 95;
        Villager person = MoveIn(0, sad)[0];
        SaveController.SetCurrency("FD", 0);
        SaveController.SetCurrency("CN", 0);
        int before = person.Happiness;
        for (int i = 0; i < 5; i++)
            person.UpdateHappinessState();
        Assert.True(person.Happiness < before - 10, $"{person.Happiness}");
    }

    [Theory]
    [InlineData(11, 89, false, 1, 1)]
    [InlineData(10, 89, false, 0, 0)] // unhappy
    [InlineData(11, 90, false, -1, -1)] // starving
    [InlineData(11, 89, true, 0, 1)] // sickness does damage only now and then
    public void A_pet_s_health_follows_its_mood_hunger_and_sickness(int happiness, int hunger, bool isSick, int least, int most)
    {
        Pet cat = MoveInWithCat();
        cat.Happiness = happiness;
        cat.Hunger = hunger;
        cat.SetIsSick(isSick);
        List<int> changes = [];
        for (int i = 0; i < 200; i++)
        {
            cat.Health = 50;
            cat.UpdateHealthState();
            changes.Add(cat.Health - 50);
        }

        Assert.Equal((least, most), (changes.Min(), changes.Max()));
    }

    [Theory]
    [InlineData(1000, false, true)]
    [InlineData(50, false, false)]
    [InlineData(1000, true, false)]
    public void A_pet_grows_happier_only_while_it_is_well_and_has_food(int food, bool isSick, bool growsHappier)
    {
        Pet cat = MoveInWithCat();
        SaveController.SetCurrency("PF", food);
        cat.Happiness = cat.Health = cat.Hunger = 50;
        cat.HappinessTrend = 0;
        cat.SetIsSick(isSick);
        for (int i = 0; i < 5; i++)
            cat.UpdateHappinessState();
        Assert.Equal(growsHappier, cat.Happiness > 50);
    }

    [Fact]
    public void A_new_pet_consumes_no_food_for_its_life_before_adoption()
    {
        MoveIn(0, Someone.Aged(30));
        SaveController.SetCurrency("PF", 50);
        Pet cat = house.Manager.CreatePet(new PetSave(PetType.Cat, "Tabby"))!;
        house.Manager.PetsSimUpdate();
        Assert.True(cat.Age > 0);
        Assert.Equal(50, SaveController.GetCurrency("PF"));
    }

    private Pet MoveInWithCat()
    {
        MoveIn(0, Someone.Aged(30));
        return house.Manager.CreatePet(new PetSave(PetType.Cat, "Tabby"))!;
    }
}
