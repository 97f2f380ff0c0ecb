using static EventConditions;
using static EventEffects;
using static EventPersons;
using static EventRow;

/// <summary>Phone calls outside the ghost story.</summary>
internal static class PhoneEvents
{
    public static EventRow[] Table() =>
    [
        Call("TheSecretAdmirerPhone", Target_RandomAdult, TheSecretAdmirer_CanFire),
        Call("TheNeighborsChickens", Target_Random, CanFire_True) with { A = [Gain(25, Currency.Food)] },
        Call("TheTaxAgencyCall", Target_RandomAdult, CanFire_True) with { A = [Spend(() => Math.Min(Coins / 20, 1500))] },
        Call("TheCharityCall", Target_RandomAdult, CanFire_True) with { A = [Spend(50)] },
    ];
}
