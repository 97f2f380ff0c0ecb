using System.Numerics;
using Engine;
using Screens;

namespace Window.Tests.Household;

public sealed class PetWindowTests : PlayedWindow
{
    private static readonly Vector2 s_meadow = new(2100, 1700);

    [Fact]
    public void The_store_shows_the_animals_and_their_things()
    {
        Player.StartNewGame();
        Pet.AdoptPetCheat("Cat");
        Player.Click("uiHudStore");
        Photograph("pets-hub");
        Player.Click("uiStorePets");
        foreach (string page in (string[])["uiStoreSale", "Furry pets", "Other pets", "Pet care", "Beds and toys"])
        {
            Player.Click(page);
            Player.Wait(1);
            Photograph("store-pets-" + page.Split(' ')[0]);
        }
    }

    [Fact]
    public void A_pet_is_shown_in_its_bed_in_its_profile_and_at_its_funeral()
    {
        Player.StartNewGame();
        Pet.AdoptPetCheat("Cat:Tabby");
        Pet cat = VillagerManager.Instance.Pets[0];
        Player.Drag(cat, PlaceBed(), whileHeld: () => Photograph("pet-held"));
        Player.WaitUntil(() => cat.CurrentStep?.data.miscStr == "Sleep");
        Player.Wait(1);
        Photograph("pet-in-bed");
        Player.Click("PortraitButton");
        Player.Wait(1);
        Photograph("profile-pet");
        Player.CloseWindow();

        cat.Health = 0;
        VillagerManager.Instance.StartMourningForVillagers(cat, deadIndex: 0);
        Player.Wait(6);
        Photograph("pet-mourning");
        Player.WaitUntil(() => Player.TopWindow is PetDeathScreenAnimated, seconds: 90);
        Player.Wait(4);
        Photograph("pet-funeral");
        World.Find<PetDeathScreenAnimated>()!.Close();
        Player.Wait(2);
        Player.CloseWindows();
        Player.Click("uiHudMenu");
        Player.Click("uiTreeTitle");
        Player.Wait(1);
        Photograph("pet-on-tree");
    }

    private static PlaceableInteractiveObject PlaceBed()
    {
        PlaceableInteractiveObject bed = FurnitureOnMapManager.Instance.Create("PetBed_Medium")!;
        FurnitureOnMapManager.Instance.AddToTypeLists(bed);
        bed.Transform.Position = new Vector3(s_meadow, 0);
        bed.RotateOnInitialize("SE");
        bed.Setup();
        return bed;
    }
}
