using Engine;

/// <summary>Base of bathroom fixtures: a broken one gets repaired, or a message says why not.</summary>
public abstract class BathroomFixture : StationaryInteractiveObject
{
    protected Room? myBathroom => Owner.GetInParents<Room>();

    /// <summary>Whether the whole bathroom needs a plumber.</summary>
    private bool IsClogged => myBathroom.Ref()?.PropIsActive(Breakdowns.Clog.Sign) == true;

    private protected override Breakdown? ShownBreakdown => IsClogged ? Breakdowns.Clog : base.ShownBreakdown;

    private protected override IEnumerable<Prop?> Signs => base.Signs.Concat(myBathroom.Ref()?.props ?? []);

    protected bool IsUnderConstruction => myBathroom.Ref() is { underConstruction: true };

    /// <returns>As <see cref="StationaryInteractiveObject.AnswerBreakdown"/>; empty while builders are at work.</returns>
    protected string? AnswerTrouble(Villager person)
    {
        if (IsUnderConstruction)
        {
            Log.Error("room is underconstruction");
            return "";
        }

        person.BathroomToRepair = myBathroom;
        return AnswerBreakdown(person);
    }
}
