using System.Numerics;
using Game.Tests.Stores;

namespace Game.Tests.Inventory;

/// <summary>Things whose effect somebody must first carry out.</summary>
public sealed class ReservedItemTests : ShoppingTest
{
    [Fact]
    public void The_second_weed_bomb_is_kept_if_the_first_has_cleared_the_garden()
    {
        Villager father = VillagerManager.Instance.CreateVillager("", VillagerGender.male, 32);
        VillagerManager.Instance.AddVillager(father);
        CollectiblesManager.SpawnWeedAt(new Vector3(2100, 1700, 0));
        Grant("WeedBomb", 2);

        Use("WeedBomb", Mother);
        Use("WeedBomb", father);

        AssertLeft("WeedBomb", 1);
        Assert.Equal(0, CollectiblesManager.WeedCount);
    }

    [Fact]
    public void Medicine_is_kept_if_the_pet_gets_well_before_it_is_given()
    {
        Pet.AdoptPetCheat("Cat");
        Player.Wait(1);
        Pet cat = VillagerManager.Instance.Pets.Single();
        cat.SetIsSick(true);
        Grant("PetMedicine", 1);

        Use("PetMedicine", Mother);
        cat.SetIsSick(false);

        AssertLeft("PetMedicine", 1);
    }

    [Fact]
    public void A_journey_costs_nobody_what_they_were_about_to_use()
    {
        Player.InheritResort();
        CollectiblesManager.SpawnWeedAt(new Vector3(2100, 1700, 0));
        Grant("WeedBomb", 1);

        Use("WeedBomb", Mother);
        InventoryBar.SetOpen(false);
        Player.TravelToResort();
        Player.TravelHome();

        AssertLeft("WeedBomb", 1);
    }

    [Fact]
    public void Nobody_is_called_away_from_what_they_were_given_to_use()
    {
        CollectiblesManager.SpawnWeedAt(new Vector3(2100, 1700, 0));
        Grant("WeedBomb", 1);

        Use("WeedBomb", Mother);
        VillagerManager.Instance.MakeAllVillagersDoIt("Celebrate", 0, int.MaxValue, VillagerGender.none, 0);
        VillagerManager.Instance.PurchasePet("PetTabbyPlain");

        AssertLeft("WeedBomb", 0);
    }

    [Theory]
    [InlineData("PlayWithPet")]
    [InlineData("Sub-AdmiringPet-0")]
    public void Nobody_calls_a_pet_away_from_what_it_was_given(string plan)
    {
        Pet.AdoptPetCheat("Cat");
        Player.Wait(1);
        Pet cat = VillagerManager.Instance.Pets.Single();
        Grant("PetTreat", 1);

        Use("PetTreat", cat);
        Mother.SetPosition(cat.Position);
        Mother.StartPlan(plan);

        AssertLeft("PetTreat", 0);
    }

    [Theory]
    [InlineData("PetSoap")]
    [InlineData("PetMedicine")]
    public void Whoever_cares_for_a_pet_waits_until_it_has_finished_what_it_was_given(string itemId)
    {
        Pet.AdoptPetCheat("Cat");
        Player.Wait(1);
        Pet cat = VillagerManager.Instance.Pets.Single();
        cat.SetIsSick(true);
        Grant("PetTreat", 1);
        Grant(itemId, 1);

        Use("PetTreat", cat);
        Use(itemId, Mother);

        AssertLeft("PetTreat", 0);
        AssertLeft(itemId, 0);
    }

    private void Grant(string itemId, int count)
    {
        for (int i = 0; i < count; i++)
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + itemId);
        Player.Game.PlayUntil(() => Owned(itemId) == count);
    }

    private void Use(string itemId, AbstractVillager one)
    {
        InventoryBar.Instance.ChangeTab(InventoryTabData.FoodAndMedicine);
        Player.Game.Play(0.6);
        Engine.World.FindAll<ClickableItem>().Single(tile => tile.itemID == itemId).OnPointerClick();
        one.Touched(GameController.GetInputController()!);
        InventoryBar.SelectedClickable = null;
        Assert.Contains(itemId, InventoryStock.Reserved());
    }

    private void AssertLeft(string itemId, int count)
    {
        Player.Game.PlayUntil(() => !InventoryStock.Reserved().Any(), seconds: 60);
        Assert.True(Player.Game.HappensWithin(10, () => Owned(itemId) == count), $"{Owned(itemId)} left");
        Assert.Equal(count, InventoryBar.Instance.Stock.CountOf(itemId));
    }
}
