using System.Numerics;
using Engine;
using Screens;

namespace Game.Tests.Household.Pets;

/// <summary>Life with a pet, by clicks from a new game. The tests only supply coins, dirt, illness, old age and an heir.</summary>
public sealed class PetLifeTests : IDisposable
{
    private static readonly Vector2 s_meadow = new(2100, 1700);

    private readonly Player _player = new(new GameSetup { FrameSeconds = 1 / 16.0 });

    public PetLifeTests()
    {
        _player.StartNewGame();
        GameSave.SetCurrency(Currency.Coins, 5000);
    }

    private static List<Pet> Pets => VillagerManager.Instance.Pets;

    private static Pet Dog => Pets.Single(pet => pet.Type == PetType.Dog);

    private static Villager Founder => VillagerManager.Instance.villagers[0];

    private static List<PetRecord> OnTree => GameSave.FamilyTree.GetCurrentFamily()!.pets;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_dog_is_bought_handled_cared_for_and_comes_back_from_day_care()
    {
        Shop("Pet care", "PetSoap", "PetMedicine", "PetBrush", "PetFoodBag");
        Adopt("PetTerrierMarked");
        _player.Click(Dog);
        Assert.Equal(Dog, VillagerSelectionAndReportController.SelectedPet);

        _player.Drag(Dog, s_meadow);
        Assert.InRange(Vector2.Distance(s_meadow, Dog.Position.AsVector2()), 0, 40);
        Feed();
        PraiseAndScold();
        Care();

        _player.Click(Dog);
        _player.Click("PortraitButton");
        _player.Click("uiProfileUpgrade");
        _player.Buy("PetDayCare");
        _player.CloseWindows();
        _player.WaitUntil(Dog.LeftHome, seconds: 90);
        _player.ComeBackAfter(TimeSpan.FromHours(1));
        Assert.False(Dog.Owner.ActiveSelf);
        _player.ComeBackAfter(TimeSpan.FromHours(6));
        Assert.True(Dog.IsHere() && Dog.Owner.ActiveSelf);
    }

    [Fact]
    public void Somebody_can_be_selected_after_the_selected_pet_was_removed()
    {
        Pet.AdoptPetCheat("Dog");
        _player.Wait(1);
        Pet dog = Dog;
        dog.AbandonPet();
        // It is there until the end of the frame.
        VillagerSelectionAndReportController.SelectedPet = dog;
        _player.Wait(0.2);

        VillagerSelectionAndReportController.SelectedVillager = Founder;

        Assert.Equal(Founder, VillagerSelectionAndReportController.SelectedVillager);
    }

    [Fact]
    public void A_care_item_is_kept_while_there_is_no_pet()
    {
        Shop("Pet care", "PetSoap");
        Use("PetSoap", Founder);
        Assert.Equal(1, InventoryBar.Instance.Stock.CountOf("PetSoap"));
    }

    [Fact]
    public void The_question_whether_a_pet_stays_goes_when_it_dies()
    {
        Pet.AdoptPetCheat("Dog");
        Dog.StartAbandonPet();
        Dog.Health = 0;

        _player.WaitUntil(() => _player.TopWindow is not AbandonPetMenu);
    }

    [Theory]
    [InlineData("FrontGate")]
    [InlineData("OutdoorTrash")]
    public void A_pet_dropped_on_the_gate_or_the_bin_is_given_up_only_after_a_yes(string place)
    {
        Adopt("PetTerrierPlain");
        InteractiveObject exit = Island.instance!.GetInteractiveObjectFromId(place)!;
        _player.Drag(Dog, exit);
        _player.Click($"{Dog.Name} stays");
        Assert.Single(Pets);

        _player.Drag(Dog, exit);
        _player.Click("eSayYes");
        _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        Assert.Equal((0, 0), (Pets.Count, OnTree.Count));
    }

    [Theory]
    [InlineData(0)] // it is still on its way to the gate
    [InlineData(60)]
    public void A_pet_sent_to_day_care_before_a_journey_comes_back_afterwards(int secondsBefore)
    {
        _player.InheritResort();
        Pet.AdoptPetCheat("Dog");
        _player.CloseWindows();
        Dog.SetLeftHome("PetDayCareShortTerm");
        _player.Wait(secondsBefore);
        _player.TravelToResort();
        _player.CloseWindows();
        _player.TravelHome();
        Assert.True(Dog.LeftHome() && !Dog.Owner.ActiveSelf);

        _player.ComeBackAfter(TimeSpan.FromHours(7));
        Assert.True(Dog.IsHere() && Dog.Owner.ActiveSelf);
    }

    [Fact]
    public void A_pet_at_home_grows_no_older_while_the_family_is_at_the_resort()
    {
        _player.InheritResort();
        Pet.AdoptPetCheat("Dog");
        _player.CloseWindows();
        int age = Dog.Age;
        _player.TravelToResort();
        _player.CloseWindows();
        for (int minutes = 0; minutes < 120; minutes += 4)
        {
            _player.Game.Time.Advance(240);
            _player.Game.Play(0.1);
        }

        _player.TravelHome();

        Assert.InRange(Dog.Age, age, age + 1);
    }

    [Fact]
    public void An_old_pet_is_mourned_and_the_living_pass_to_the_next_generation_even_from_day_care()
    {
        GameSave.SetCurrency(Currency.PetFood, 5000);
        Adopt("PetMousePlain", "PetTerrierPlain", "PetTabbyPlain");
        (Pet mouse, string name) = (Pets[0], Pets[0].Name);
        mouse.GetStatus().Age = mouse.GetStatus().AgesChecked = mouse.AgeData.AgeSlices * (mouse.AgeData.AgeMortality + 100);
        mouse.Save();
        _player.ComeBackAfter(TimeSpan.FromHours(4));
        Assert.Equal("MournPetGrave", Founder.GetCurrentPlanId());
        _player.WaitUntil(() => _player.TopWindow is PetDeathScreenAnimated, seconds: 120);
        World.Find<PetDeathScreenAnimated>()!.Close();
        _player.Wait(2);
        _player.CloseWindows();
        _player.Click("uiHudMenu");
        _player.Click("uiTreeTitle");
        _player.Click("+2");
        _player.WaitFor(name);
        Assert.Equal([true, false, false], OnTree.Select(pet => pet.isDead));

        _player.ComeBackAfter(TimeSpan.FromMinutes(1));
        Dog.SetLeftHome("PetDayCareLongTerm");
        _player.WaitUntil(Dog.LeftHome, seconds: 90);
        PassHouseOn();
        Assert.Equal(2, GameSave.FamilyTree.CurrentGeneration);
        Assert.Equal([PetType.Dog, PetType.Cat], OnTree.Select(pet => pet.type));
        Assert.Equal([PetType.Dog, PetType.Cat], Pets.Select(pet => pet.Type));
        Assert.Equal(name, Assert.Single(GameSave.FamilyTree.GetFamilyRecord(0)!.pets).mName);
    }

    private static int Progress(string goal) => AchievementManager.GetAchievementProgress(goal);

    private void Shop(string page, params string[] items)
    {
        _player.OpenStore("uiStorePets");
        _player.Click(page);
        foreach (string item in items)
            _player.Buy(item);
        _player.CloseWindows();
    }

    private void Adopt(params string[] items)
    {
        Shop("Furry pets", items);
        _player.WaitUntil(() => Pets.TrueForAll(pet => pet.Owner.ActiveSelf), seconds: 240);
        // It arrives behind whoever fetches it.
        _player.WaitUntil(() => Vector3.Distance(Pets[^1].Position, Founder.Position) > 100, seconds: 90);
    }

    private void Feed()
    {
        HotspotPetBowl bowl = World.Find<HotspotPetBowl>()!;
        GameSave.SetCurrency(Currency.PetFood, 0);
        _player.Drag(Dog, bowl);
        Assert.Equal("the pet bowl", DataStorage.GetNameForID(bowl.Identifier));
        Assert.Equal("PetAtEmptyBowl", Dog.GetCurrentPlanId());

        Use("PetFoodBag", World.Find<KitchenTableIntObject>()!);
        _player.WaitUntil(() => GameSave.GetCurrency(Currency.PetFood) > 0, seconds: 90);
        Dog.Hunger = 60;
        _player.Drag(Dog, bowl);
        _player.WaitUntil(() => Dog.Hunger < 40, seconds: 40);
    }

    private void PraiseAndScold()
    {
        _player.WaitUntil(() => Dog.Plans is [{ plan.uniqueId: >= 0 }, ..]);
        Dictionary<int, int> before = new(Dog.Liklihood);
        _player.LookAt(Dog);
        _player.Click("uiHudPraise");
        _player.Click(Dog);
        Assert.Contains(Dog.Liklihood, weight => weight.Value > before[weight.Key]);

        _player.Click("uiHudScold");
        _player.Click(Dog);
        Assert.Equal("RunAway", Dog.GetCurrentPlanId());
        Assert.Equal((1, 1), (Progress("WhosAGoodBoy"), Progress("BadDog")));
        _player.Click("uiHudScold");
        _player.WaitUntil(() => Dog.CurrentStep?.data.miscStr == "Lie", seconds: 60);
    }

    private void Care()
    {
        // Away from furniture, which would take a dropped person first.
        _player.Drag(Dog, s_meadow);
        Dog.Dirtiness = 90;
        Use("PetSoap", Dog);
        _player.WaitUntil(() => Dog.Dirtiness < 50, seconds: 30);
        Assert.Equal(0, InventoryBar.Instance.Stock.CountOf("PetSoap"));

        Dog.SetIsSick(true);
        Use("PetMedicine", Dog);
        _player.WaitUntil(() => !Dog.IsSick(), seconds: 30);

        // A dog on its way somewhere is easily missed, and whoever is far away takes long to be carried.
        for (int tries = 0; tries < 5 && Founder.GetCurrentPlanId() != "Petting"; tries++)
        {
            Dog.StartPlan("PetScratching");
            _player.Drag(Founder, Dog);
        }

        Assert.Equal("Petting", Founder.GetCurrentPlanId());
        _player.WaitUntil(() => Dog.GetCurrentThought() == "BehaviorSub-PetPettingPet", seconds: 30);

        Use("PetBrush", Founder);
        _player.WaitUntil(() => Dog.GetCurrentThought() == "BehaviorSub-PetBrushPet", seconds: 60);
    }

    private void Use(string item, Component on)
    {
        _player.CloseWindows();
        _player.Use(item, on);
        _player.CloseWindows();
        _player.Click("uiSettingsDone");
    }

    private void PassHouseOn()
    {
        GameSave.FamilyTree.AddOffspring(VillagerManager.Instance.CreateVillager("Lina Marlow", VillagerGender.female, 12).status!);
        Founder.status!.health = 0;
        Founder.UpdateRecordDeath();
        _player.WaitUntil(() => _player.TopWindow is DeathScreenAnimated, 20);
        World.Find<DeathScreenAnimated>()!.Close();
        _player.WaitUntil(AlertPop.IsShowing, 20);
        _player.Click("OK");
        _player.Click("uiTreeNext");
        _player.Click("Lina");
        _player.Click("uiHeirAccept");
        _player.ComeBackAfter(TimeSpan.FromMinutes(10));
    }
}
