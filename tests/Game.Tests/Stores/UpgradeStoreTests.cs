using Engine;
using Engine.Interface;
using Screens;
using UI.Store;

namespace Game.Tests.Stores;

public sealed class UpgradeStoreTests : ShoppingTest
{
    private static readonly Dictionary<string, Service> s_services = new()
    {
        ["Psychotherapy"] = new(60, () => With(Mother, one => one.Happiness = 10), () => Mother.Happiness is >= 28 and < 52),
        ["HigherLearningClasses"] = new(150, () => With(Mother, one => one.LikesList().Clear()), () => Mother.LikesList().Count == 2),
        ["SystematicDesensitization"] = new(120, () => With(Child, one => one.AddDislike(0)), () => Child.DislikesList().Count == 0),
        ["BoardingSchool"] = new(220, () => Child, () => Child.LeftHomeFor("ShortTermBoardingSchool")),
        ["BoardingSchoolLongTerm"] = new(480, () => Child, () => Child.LeftHomeFor("LongTermBoardingSchool")),
        ["AdvancedCareerTraining"] = new(
            1200,
            () => With(Mother, one => one.CareerLevel = (CareerLevel)2),
            () => (int)Mother.CareerLevel == 3),
        ["CareerChanges"] = new(100, () => With(Mother, one => one.CareerLevel = (CareerLevel)2), () => Mother.CareerLevel == 0),
        ["PetDayCare"] = new(25, () => Cat, () => Cat.LeftHomeFor("PetDayCareShortTerm")),
        ["PetDayCareLongTerm"] = new(60, () => Cat, () => Cat.LeftHomeFor("PetDayCareLongTerm")),
        ["ObedienceSchool"] = new(80, () => With(Cat, one => one.GetStatus().Training = 10), () => Cat.Training is >= 30 and < 50),
        ["Grooming"] = new(30, () => With(Cat, one => one.Dirtiness = 80), () => Cat.Dirtiness is > 10 and <= 31),
        ["VetVisit"] = new(45, () => With(Cat, one => one.SetIsSick(true)), () => !Cat.IsSick()),
    };

    public UpgradeStoreTests()
    {
        var cat = new PetSave(PetType.Cat, "Tabby");
        GameSave.Pets.SetObject(cat);
        VillagerManager.Instance.CreatePet(cat);
    }

    public static TheoryData<string> Services => [.. s_services.Keys];

    private static Pet Cat => VillagerManager.Instance.Pets[0];

    [Theory]
    [MemberData(nameof(Services))]
    public void A_service_costs_what_its_coupon_says_and_takes_effect(string id)
    {
        Assert.Equal(s_services.Keys.Order(), StoreListing.Items("PeepUpgrades").Select(item => item.Id).Order());
        Service service = s_services[id];
        OpenServices(service.Recipient());
        Assert.Equal(service.Price, Player.FindInStore(id).StoreItem.Cost);
        Assert.Equal(service.Price, Buy(id));
        if (Player.TopWindow is AlertPop)
            Player.Click("eOK");
        Player.WaitUntil(service.HasWorked, seconds: 90);
    }

    [Fact]
    public void Career_training_says_what_it_brings()
    {
        Mother.CareerLevel = (CareerLevel)2;
        OpenServices(Mother);
        int next = Mother.NextSalary;
        AskFor("AdvancedCareerTraining");
        Assert.True(Player.SeesPartOf(Utils.Localize("uiStoreTraining", [$"{next}", $"{Mother.Salary}"])));
        Player.Click("uiStoreBuy");
        Player.WaitUntil(() => Mother.Salary == next);
    }

    [Fact]
    public void The_house_stays_equally_dark_while_the_services_take_the_place_of_the_album()
    {
        VillagerSelectionAndReportController.SelectedVillager = Mother;
        Player.Click("PortraitButton");
        Block dim = World.Find<ProfileMenu>()!.Owner.GetInChildren<Block>()!;
        List<float> light = [];
        Player.Game.Ticked += () => light.Add((1 - dim.Colour.A) * (1 - ScreenManager.Instance.Dimness));
        Player.Click("uiProfileUpgrade");
        Player.CloseWindow();

        Assert.All(light, share => Assert.Equal(0.48f, share, 0.001f));
    }

    [Fact]
    public void Services_that_would_do_nothing_cannot_be_bought()
    {
        Mother.Happiness = 90;
        Mother.DislikesList().Clear();
        Mother.CareerLevel = CareerLevel.maxLevels - 1;
        OpenServices(Mother);
        Assert.All(["Psychotherapy", "SystematicDesensitization", "AdvancedCareerTraining"],
            id => Assert.False(Player.CanClick(Player.FindInStore(id).BuyButton)));
        Assert.False(Player.Sees("BoardingSchoolShortDesc"));
    }

    [Fact]
    public void A_clean_and_fully_trained_pet_needs_neither_grooming_nor_school()
    {
        Cat.Dirtiness = 1;
        Cat.GetStatus().Training = 100;
        OpenServices(Cat);
        Assert.All(["Grooming", "ObedienceSchool"], id => Assert.False(Player.CanClick(Player.FindInStore(id).BuyButton)));
        Assert.True(Player.CanClick(Player.FindInStore("PetDayCare").BuyButton));
    }

    [Fact]
    public void Grooming_never_makes_a_pet_dirtier()
    {
        for (int i = 0; i < 50; i++)
        {
            Cat.Dirtiness = 26;
            PetUpgrades.ById["Grooming"].Apply(Cat);
            Assert.InRange(Cat.Dirtiness, 1, 26);
        }
    }

    [Theory]
    [InlineData(true, "VetVisit")]
    [InlineData(false, "PetDayCare")]
    public void The_first_service_that_can_be_bought_is_highlighted(bool isSick, string service)
    {
        Cat.SetIsSick(isSick);
        OpenServices(Cat);
        Player.Wait(0.2);
        Assert.True(Player.FindInStore(service).IsMain);
    }

    [Fact]
    public void Evening_classes_name_what_was_learned()
    {
        Mother.LikesList().Clear();
        OpenServices(Mother);
        Buy("HigherLearningClasses");
        Assert.True(Player.SeesPartOf(string.Join(", ", Mother.LikesList().Select(like => DataStorage.likesLoc()[(int)like]))));
    }

    [Fact]
    public void A_change_of_career_names_the_new_one()
    {
        OpenServices(Mother);
        Buy("CareerChanges");
        Assert.True(Player.SeesPartOf($": {Mother.Profession}."));
    }

    [Theory]
    [InlineData("PetDayCare", 2)]
    [InlineData("PetDayCareLongTerm", 5)]
    public void Pet_day_care_tells_when_the_pet_comes_home(string service, int years)
    {
        OpenServices(Cat);
        Buy(service);
        Assert.True(Player.SeesPartOf($": {years}."));
    }

    [Fact]
    public void Nothing_is_paid_for_somebody_who_dies_during_the_question()
    {
        Mother.Happiness = 10;
        OpenServices(Mother);
        AskFor("Psychotherapy");
        Mother.Kill();
        World.Find<StoreBuyPopup>()!.BuyBtnHandler();
        AssertNothingPending();
        Player.WaitFor("DontNeedThis");
        Assert.False(Player.CanClick("uiStoreBuy"));
    }

    private static T With<T>(T one, Action<T> change)
    {
        change(one);
        return one;
    }

    private void OpenServices(AbstractVillager one)
    {
        VillagerSelectionAndReportController.SelectedAbstractVillager = one;
        Player.Click("PortraitButton");
        Player.Click("uiProfileUpgrade");
    }

    private sealed record Service(int Price, Func<AbstractVillager> Recipient, Func<bool> HasWorked);
}
