using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Tests.Plans;
using Screens;

namespace Game.Tests.Household;

/// <summary>One household follows another in the furnished house.</summary>
public sealed class NewHouseholdTests : IDisposable
{
    private readonly LivingHouse _house = new(
        4,
        new DateTime(2026, 5, 4, 9, 0, 0, DateTimeKind.Utc),
        ("Ann Park", VillagerGender.female, 40),
        ("Tom Park", VillagerGender.male, 42));

    private static VillagerManager Manager => VillagerManager.Instance;

    public void Dispose() => _house.Dispose();

    [Fact]
    public void An_evicted_family_frees_its_seats_and_brings_the_next_one_no_coins()
    {
        GameSave.FamilyTree.StartFamilyTree(LivingHouse.People[1]);
        GameSave.FamilyTree.StartFamilyTree(LivingHouse.People[0]);
        InteractiveObject table = global::Island.instance!.GetTarget("KitchenTable")!;
        string tom = LivingHouse.People[1].Identifier;
        Assert.True(Manager.IsRoomEmpty("KitchenSeating0", tom));
        int coins = SaveController.GetCurrency("CN");
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Promotion, LivingHouse.People[0].status, null);
        GameSave.DailyEmail.RecordLifeEvent(ELifeEventId.eLifeEvent_Wedding, -1, "Ann", "female");
        GameSave.DatingAttempts = 8;

        Manager.EvictVillagers();
        Assert.Empty(GameSave.LifeEvents.eventQueue);
        Assert.DoesNotContain("Promotion", SaveController.GetNewestText("lifeEvents"));
        Assert.Empty(GameSave.DailyEmail.eventHistory);
        Assert.Equal((0, false), (GameSave.Villagers.Count, table.DoesSemaphoreContain(tom)));

        GameController.ShowNewVillagerPopup(fromChildren: false);
        World.Find<AdoptionScreen>()!.BtnAdoptHandler();
        _house.Live(5);
        Assert.Equal((1, coins), (LivingHouse.People.Count, SaveController.GetCurrency("CN")));
        Assert.Equal(1, GameSave.FamilyTree.OldestGeneration);
        Assert.Equal(0, GameSave.DatingAttempts);
        Assert.Empty(_house.Complaints);
    }

    [Fact]
    public void The_fee_for_a_child_comes_back_when_the_family_that_applied_is_followed_by_a_stranger()
    {
        GameSave.FamilyTree.StartFamilyTree(LivingHouse.People[0]);
        Manager.TriggerAdoptionMenu(isChild: true, fromChildren: false, vil: null, fromCloning: false);
        World.Find<AdoptionScreen>()!.BtnAdoptHandler();
        _house.Live(1);
        Manager.EvictVillagers();
        int coins = GameSave.GetCurrency(Currency.Coins);
        GameController.ShowNewVillagerPopup(fromChildren: false);
        World.Find<AdoptionScreen>()!.BtnAdoptHandler();
        _house.Live(5);

        Assert.Equal(coins + DataStorage.GetStoreItem("Adoption")!.Cost, GameSave.GetCurrency(Currency.Coins));
        Assert.Equal((1, false), (LivingHouse.People.Count, GameSave.AdoptionPending));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bought_pet_is_out_of_sight_until_it_is_fetched(bool diesOnTheWay)
    {
        Manager.PurchasePet("PetTabbyPlain");
        Pet cat = Assert.Single(Manager.Pets);
        Assert.Equal((false, 1, 1), (cat.Owner.ActiveSelf, GameSave.Pets.Count, Manager.NumPeepsDoing("RetrievePet")));
        Assert.Empty(Manager.GetOtherAvailablePets(null));
        if (diesOnTheWay)
            LivingHouse.People.Find(person => person.GetCurrentPlanId() == "RetrievePet")!.Health = 0;
        // The device's clock is set back.
        _house.Game.Time.UtcNow = _house.Game.Time.UtcNow.AddHours(-5);
        _house.LiveUntil(() => cat.Owner.ActiveSelf, 300);
        Assert.DoesNotContain(LivingHouse.People, one => Vector2.Distance(one.Position.AsVector2(), cat.Position.AsVector2()) < 20);
        Assert.Empty(_house.Complaints);
    }

    [Theory]
    [InlineData("PreparingAMeal", "Idle")]
    [InlineData("OfficeCarreerWork", "PreparingAMeal")]
    [InlineData("GettingTutored", "OfficeCarreerWork")]
    public void A_new_pet_is_fetched_by_whoever_is_least_busy(string first, string second)
    {
        for (int i = 0; i < 5; i++)
        {
            LivingHouse.People[0].StartPlan(first);
            LivingHouse.People[1].StartPlan(second);
            Manager.PurchasePet("PetTabbyPlain");
            Assert.Equal("RetrievePet", LivingHouse.People[1].GetCurrentPlanId());
        }
    }

    [Fact]
    public void A_lesson_goes_on_while_a_new_pet_is_welcomed()
    {
        Manager.PurchasePet("PetTabbyPlain");
        Villager host = LivingHouse.People.Find(person => person.GetCurrentPlanId() == "RetrievePet")!;
        Villager pupil = LivingHouse.People.Find(person => person != host)!;
        pupil.StartPlan("GettingTutored");
        Decisions.All["CelebratePet"](host);
        Assert.Equal("GettingTutored", pupil.GetCurrentPlanId());
    }

    [Fact]
    public void New_portraits_are_the_ones_that_the_persons_show()
    {
        Villager ann = LivingHouse.People[0];
        Sprite? before = ann.CharacterTexture;
        Manager.UpdatePeepTextures();
        Assert.NotSame(before, ann.CharacterTexture);
    }
}
