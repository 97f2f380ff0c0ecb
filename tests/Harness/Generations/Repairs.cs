/*
 * Deals with one fault at a time: Do finds what is broken, looks up its breakdown and chooses
 * between the family's own tool and a service. Mend tells whether the repair got going, and Call
 * orders help by phone. While a repair is in hand nothing else is started, so other faults wait
 * for a later round.
 */
using Engine;
using Screens;

namespace Harness.Generations;

/// <summary>Has broken things repaired, by the family if it can, else by somebody from the phone book.</summary>
internal sealed class Repairs(FamilyPlay play) : Chore(play)
{
    public override double Every => 0.5;

    /// <summary>Leaves whatever they are at.</summary>
    private static Villager? Handyman => Family.Where(static one => one.CareerType != CareerType.none && one.Health > 0 && !one.IsHidden())
        .MinBy(static one => one.IsCaringForBaby());

    private static bool IsInHand => IsRepairCalled
        || Family.Exists(one => one.GetCurrentPlanId().StartsWith("Fixing", StringComparison.Ordinal));

    public override void Do()
    {
        if (!IsSomethingBroken || IsInHand || Handyman is not { } adult)
            return;
        // A fire in the laundry goes before the saved malfunctions, of which one without a room
        // counts only while its prop is active.
        string fault = IsLaundryOnFire ? ""
            : GameSave.GetMalfunctionSave().Find(static one => one.Room.Length > 0 || House.PropIsActive(one.Prop))?.Prop ?? "";
        Breakdown? breakdown = Breakdowns.Find(fault);
        bool isFire = fault.Length == 0 || breakdown is { IsFire: true };
        // Mend does its work inside this condition, so the general service is called only after
        // the family's own try has failed.
        if (breakdown is { Repair: "", Service: { } service })
            Call(adult, service.Id);
        else if (!Mend(adult, isFire ? "FireExtinguisher" : "BasicToolBox"))
            Call(adult, isFire ? "Appliance" : "Plumber");
    }

    /// <returns>False without the tool, or if something hides it.</returns>
    private bool Mend(Villager adult, string tool)
    {
        if (FurnitureOnMapManager.Instance.GetAllFurnitureOfType(tool) is not [var thing, ..])
            return false;
        Play.Send(adult, thing, seconds: 60);
        Play.Pass(2);
        // A quick repair may be over by now, so nothing left broken is a success too.
        return IsInHand || !IsSomethingBroken;
    }

    private void Call(Villager adult, string service)
    {
        if (Money.Balance < 60)
            return;
        Play.Send(adult, World.Find<HotspotOfficePhone>()!);
        // The clicks below need the phone's screen on top; if it doesn't come in time, nothing is
        // ordered or noted.
        if (!HappensWithin(40, () => Player.TopWindow is PhoneServiceScreen))
            return;
        Player.Click("uiPhone" + service);
        Player.Click("eSayBuy");
        Play.Pass(1);
        Note($"calls {service}");
    }
}
