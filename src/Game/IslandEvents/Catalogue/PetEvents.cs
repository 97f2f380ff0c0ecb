using static EventConditions;
using static EventEffects;
using static EventPersons;
using static EventRow;

/// <summary>Popups about pets that come, go and bite.</summary>
internal static class PetEvents
{
    private static int FreeBowls => Household.FreePetBowls;

    public static EventRow[] Table() =>
    [
        Popup("WhatARareBreed", Target_RandomAdult, ev => (ev.pet = Household.PetsAtHome.GetRandom()) != null) with
        {
            A = [WithPet(pet => pet.AbandonPet(), Gain(8000, reason: "Event"), EveryonesHappiness(-40))],
            B = [WithPet(pet => pet.AdjustHappiness(100))],
        },
        Popup("TurtleRescue", Target_RandomAdult, _ => FreeBowls > 0) with { A = [Adopt("Turtle")] },
        Popup("TheBitten1", Target_RandomAdult, TheBitten_CanFire) with { A = [Spend(1000)] },
        Popup("TheBitten2", Target_RandomAdult, TheBitten_CanFire) with
        {
            A = [WithPet(pet => pet.AdjustHappiness(10), Spend(1000, paidAs: "TheBitten1"))],
            B = [WithPet(pet => pet.AbandonPet(), EveryonesHappiness(-10))],
        },
        Popup("TheCatLitter", Target_Random, HasRoomForLitter) with
        {
            A = [Adopt("Cat:Tabby", most: int.MaxValue)],
            B = [Person(Happiness(10))],
        },
        Popup("ANewBestFriend", Target_RandomAdult, CanFire_True_withChild.And(() => FreeBowls > 0)) with
        {
            SecondTarget = Target_RandomChild,
            Either = [Adopt("Rodent:Mouse")],
        },
        Popup("FoodSharing", Target_RandomAdult, _ => Household.PetsAtHome.Count > 0) with { Either = [Gain(50, Currency.PetFood)] },
    ];

    private static bool TheBitten_CanFire(IslandEventDefinition ev)
    {
        ev.pet = Household.PetsAtHome.FindAll(static pet => pet.Type is PetType.Dog or PetType.Rodent or PetType.Arachnid).GetRandom();
        return ev.pet != null && Coins > 999;
    }

    private static bool HasRoomForLitter(IslandEventDefinition ev)
    {
        ev.villager = Household.GetRandomAliveVillager();
        return FreeBowls >= 2;
    }

    /// <summary>Does nothing at all if the pet has died or left.</summary>
    private static EventEffect WithPet(Action<Pet> change, params EventEffect[] effects) => ev =>
    {
        if (ev.pet is not { } pet || !Household.PetsAtHome.Contains(pet))
            return;
        change(pet);
        foreach (EventEffect effect in effects)
            effect(ev);
    };

    /// <summary>No more pets come than there are free bowls.</summary>
    private static EventEffect Adopt(string typeAndBreed, int most = 1) => _ =>
    {
        for (int left = Math.Min(most, FreeBowls); left > 0; left--)
            Pet.AdoptPetCheat(typeAndBreed);
    };
}
