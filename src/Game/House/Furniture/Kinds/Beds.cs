/// <summary>A bed: to sleep in, to make, and to jump on for the young.</summary>
public abstract class BedIntObject : PlaceableInteractiveObject
{
    private const int Tired = 40;

    /// <summary>The age limit in years for jumping on it.</summary>
    protected abstract int JumpAge { get; }

    protected abstract string MakePlan { get; }

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        if (villager is not Villager person)
            return "";
        // Nobody makes a bed around a sleeper, or jumps on it. Where there is room, they lie down too, and at night in any case.
        if (WantsSleep(person) || !GameSystem.AIIsDayTime()
            || (BedCompany.HasSleeper(this) && FurnitureOnMapManager.HasSeat(this, person)))
            return person.IsNotAdult() ? "SleepKids" : "SleepAdult";
        return person.DisplayAge() > JumpAge ? MakePlan : "JumpOnBed";
    }

    internal static bool WantsSleep(Villager person) => person.IsSick(includeInfection: false) || person.Energy < Tired;

    protected override bool Admits(string peepId) => BedCompany.IsWelcome(this, peepId);
}

public sealed class AdultBedIntObject : BedIntObject
{
    protected override int JumpAge => 12;

    protected override string MakePlan => "MakingAdultBed";
}

public sealed class KidBedIntObject : BedIntObject
{
    protected override int JumpAge => 18;

    protected override string MakePlan => "MakingChildrenBed";
}
