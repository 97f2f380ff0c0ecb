using UI.Store;
using UI.Store.Pets;

namespace Game.Tests.Stores;

public sealed class PetStoreTests : ShoppingTest
{
    private static List<Pet> Pets => VillagerManager.Instance.Pets;

    [Theory]
    [InlineData("PetTabbyMarked PetTerrierPlain PetBoxTurtleMarked PetMousePlain PetParakeetMarked")]
    [InlineData("PetPonyMarked PetTarantulaPlain PetPondAxolotlMarked")]
    public void Each_kind_arrives_as_the_store_showed_it_and_is_fed(string items)
    {
        Ancestors.Add(1, children: 1);
        GameSave.FamilyTree.StartFamilyTree(Mother);
        GameSave.SetCurrency(Currency.PetFood, 500);
        GameSave.SavePetSaleData(new FurnitureSaleData(TimeSpan.FromDays(1), []));
        Player.OpenStore("uiStorePets");
        foreach (PetStoreItemDefinition item in items.Split(' ').Select(id => DataStorage.GetPetItem(id)!))
        {
            Player.Click(item.StoreTabs[0] == "PetsFurry" ? "Furry pets" : "Other pets");
            Assert.Equal(item.Cost, Buy(item.Id));
            PetSave pet = Pets[^1].GetStatus();
            PetStoreItemDefinition.CustomData shown = item.customData;
            Assert.Equal((shown.Breed, shown.CoatPatternId, shown.BaseGradientId, shown.CoatGradientId),
                (pet.Breed, pet.CoatPatternId, pet.BodyGradientId, pet.CoatGradientId));
        }

        Player.CloseWindows();
        Assert.Equal(Pets.Count, Pets.Select(pet => pet.GetStatus().PetBowlId).Distinct().Count());
        Player.WaitUntil(() => Pets.TrueForAll(pet => pet.Owner.ActiveSelf), seconds: 400);
        Pets.ForEach(pet => pet.Hunger = 90);
        Player.WaitUntil(() => Pets.TrueForAll(pet => pet.Hunger < 80), seconds: 600);
        Assert.InRange(GameSave.GetCurrency(Currency.PetFood), 0, 499);
    }

    [Fact]
    public void A_pet_is_not_sold_while_every_bowl_is_taken_even_by_a_pet_at_day_care()
    {
        while (VillagerManager.Instance.FreePetBowls > 0)
            Pet.AdoptPetCheat("Rodent");
        Pets[0].SetLeftHome("PetDayCareShortTerm");
        PetStore.OpenStoreAtItem("PetTabbyPlain");
        Player.Wait(1);
        AskFor("PetTabbyPlain");

        Player.WaitFor("InvalidPetBowls");
        Assert.False(Player.CanClick("uiStoreBuy"));
    }

    [Fact]
    public void A_link_opens_the_sale_which_sells_a_pet_for_less()
    {
        GameSave.SavePetSaleData(new FurnitureSaleData(TimeSpan.FromDays(1), ["PetSheepdogPlain"]));
        NewMenuController.instance!.openPetMenuAt(0);
        Player.Wait(1);

        Assert.Equal(130, Buy("PetSheepdogPlain"));
        Assert.Equal("Sheepdog", Assert.Single(Pets).Breed);
    }

    [Fact]
    public void Pages_list_locked_pets_last_and_furniture_before_care_items_and_goods_bring_no_pet()
    {
        Player.OpenStore("uiStorePets");
        var pages =
            ((PetStore)Player.TopWindow!).Pages.ToDictionary(page => page.Id, page => page.Items.Select(item => item.Id).ToArray());
        Assert.All(pages["sale"], id => Assert.False(StoreLocks.NeedsGeneration(DataStorage.GetPetItem(id)!)));
        Assert.Equal(["PetPonyPlain", "PetPonyMarked"], pages["PetsFurry"][^2..]);
        Assert.Equal(["PetFoodBag", "PetFoodOrganic", "PetTreat"], pages["PetCare"][..3]);
        Assert.All(pages.Values, page => Assert.Distinct(page));

        Player.Click("Beds and toys");
        Player.Buy("Tennisball");
        Assert.Equal((1, 0), (Owned("Tennisball"), Pets.Count));
    }
}
