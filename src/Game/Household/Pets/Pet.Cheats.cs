using CheatsMenu.Attributes;
using Engine;
using Tessel.Extensions;

// The developer console's group "Pets".
public partial class Pet
{
    private const string CheatGroup = "Pets";

    [Cheat("Pet Age (slices)", CheatGroup)]
    public static int CheatPetAge
    {
        get => Selected?.Age ?? -1;
        set => Edit(status => status.Age = value);
    }

    [Cheat("Sickness", CheatGroup)]
    public static bool CheatSickness
    {
        get => Selected?.IsSick() ?? false;
        set => Edit(status => status.IsSick = value);
    }

    [Cheat("Set Coat ID", CheatGroup)]
    public static int CheatCoatId
    {
        get => Selected?._status.CoatPatternId ?? -1;
        set => Edit(status => status.CoatPatternId = value);
    }

    [Cheat("Set Base Color ID", CheatGroup)]
    public static int CheatBaseColorId
    {
        get => Selected?._status.BodyGradientId ?? -1;
        set => Edit(status => status.BodyGradientId = value);
    }

    [Cheat("Set Coat Color ID", CheatGroup)]
    public static int CheatCoatColorId
    {
        get => Selected?._status.CoatGradientId ?? -1;
        set => Edit(status => status.CoatGradientId = value);
    }

    private static Pet? Selected => VillagerSelectionAndReportController.SelectedPet;

    /// <summary>Adds a pet to the household at once and for free. The caller checks that a bowl is free.</summary>
    /// <param name="typeBreed">"Cat:Tabby", or "Cat" for any breed.</param>
    [Cheat("Adopt Pet", CheatGroup, "PetType:Breed")]
    public static void AdoptPetCheat(string typeBreed)
    {
        string[] wanted = typeBreed.Split(':');
        PetBreedDataObject? breed = VillagerManager.Instance.PetBreeds?.PetBreedMap.Values
            .Where(known => known.Type.Name() == wanted[0] && (wanted.Length == 1 || known.BreedName == wanted[1]))
            .Random();
        if (breed is not null)
            VillagerManager.Instance.AddPet(new PetSave(breed.Type, breed.BreedName));
        else if (typeBreed.Length == 0)
            Log.Warning("Adopt Pet Cheat requires a Pet Type");
        else
            Log.Warning($"There is no breed for \"{typeBreed}\", so no pet is adopted");
    }

    [Cheat("Set Pet Health", CheatGroup)]
    public static void SetSelectedPetHealth(int health) => ChangeAndSelectNext(pet => pet.Health = health);

    [Cheat("Set Pet Happiness", CheatGroup)]
    public static void SetSelectedPetHappiness(int happiness) => ChangeAndSelectNext(pet => pet.Happiness = happiness);

    [Cheat("Set Pet Training", CheatGroup)]
    public static void SetSelectedPetTraining(int training) => ChangeAndSelectNext(pet => pet.Training = training);

    [Cheat("Set Pet Dirtiness", CheatGroup)]
    public static void SetSelectedPetDirtiness(int dirtiness) => ChangeAndSelectNext(pet => pet.Dirtiness = dirtiness);

    [Cheat("Set Pet Energy", CheatGroup)]
    public static void SetSelectedPetEnergy(int energy) => ChangeAndSelectNext(pet => pet.Energy = energy);

    [Cheat("Kill Pet", CheatGroup)]
    public static void KillPetCheat() => SetSelectedPetHealth(0);

    private static void Edit(Action<PetSave> change)
    {
        if (Selected is not { } pet)
            return;
        change(pet._status);
        pet.UpdateAppearance();
        pet.RefreshPanel();
    }

    private static void ChangeAndSelectNext(Action<Pet> change)
    {
        if (Selected is not { } pet)
            return;
        change(pet);
        World.Find<VillagerSelectionAndReportController>()?.HandleNextVillager();
    }
}
