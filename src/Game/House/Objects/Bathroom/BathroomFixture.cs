using Engine;

/// <summary>Base of bathroom fixtures: a broken one gets repaired, or a message says why not.</summary>
public abstract class BathroomFixture : StationaryInteractiveObject
{
    private const string Clog = "malfunctionCloggedBathroomProp";

    protected Room? myBathroom => Owner.GetInParents<Room>();

    /// <summary>Whether the whole bathroom needs a plumber.</summary>
    protected bool IsClogged => myBathroom.Ref()?.PropIsActive(Clog) == true;

    protected bool IsUnderConstruction => myBathroom.Ref() is { underConstruction: true };

    /// <param name="faultProp">The prop that shows it broken.</param>
    /// <param name="repair">The plan that repairs it.</param>
    /// <returns>The plan for a broken fixture, empty if there is no such plan; null if nothing is broken.</returns>
    protected string? AnswerTrouble(Villager person, string faultProp, string repair)
    {
        if (IsUnderConstruction)
        {
            Log.Error("room is underconstruction");
            return "";
        }

        if (IsClogged)
            return Refuse(person, "NeedPlumber");
        if (!PropIsActive(faultProp))
            return null;
        if (!person.IsAdult())
            return Refuse(person, "eSayTooYoung");
        if (!HasToolsFor(person))
            return Refuse(person, "NeedBasicTools");
        person.GiveUp();
        return repair;
    }
}
