using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>A fixture that belongs to the house: the player never moves it.</summary>
public partial class StationaryInteractiveObject : InteractiveObject
{
    /// <summary>The name of the plan and decision that delegate the choice to the fixture.</summary>
    protected const string Decide = "Decide";

    /// <summary>The decision result when the fixture has already assigned a plan.</summary>
    protected const string ArrangedAlready = "LOGIC_IGNORE";

    /// <summary>Half the ground that a person takes up.</summary>
    private static readonly Vector2 s_reach = new(24, 12);

    /// <summary>The item selected on the inventory bar for disposal here. Excludes praise and scolding.</summary>
    protected static ClickableItem? SelectedThing =>
        InventoryBar.SelectedClickable is { } item and not (ScoldButton or PraiseButton) ? item : null;

    /// <summary>Lets subclasses that switch sprites look them up.</summary>
    internal virtual void TakeLook(ObjectLook look)
    {
    }

    /// <summary>What is broken about it and can be answered for. Of several, the least alarming: ants come before a fire.</summary>
    private protected virtual Breakdown? ShownBreakdown =>
        Breakdowns.ByAlarm.FirstOrDefault(breakdown => breakdown.Remark.Length > 0 && breakdown.IsShownBy(this));

    /// <summary>The props that can show what is broken about it.</summary>
    private protected virtual IEnumerable<Prop?> Signs => props;

    /// <summary>As long as it burns or is broken, nobody thinks of using it.</summary>
    public override string ObserveMessage =>
        ShownBreakdown is { } breakdown ? breakdown.IsFire ? "ObserveFire" : "ObserveBroken" : base.ObserveMessage;

    public override string ObserveString(AbstractVillager source) => ShownBreakdown is null ? base.ObserveString(source) : ObserveMessage;

    /// <summary>Whether something about it is broken that the family can repair.</summary>
    internal bool IsToRepair => ShownBreakdown is { Repair.Length: > 0 };

    /// <summary>Whether it is broken, and somebody who stands at this place touches it or the sign of that, such as a puddle.</summary>
    internal bool IsBrokenNear(Vector2 place) =>
        ShownBreakdown is { } breakdown
        && Signs.FirstOrDefault(prop => prop is { isActive: true } && breakdown.Props.Contains(prop.id)) is { } sign
        && new[] { MyCollider?.Area, sign.Owner.GetInChildren<SpriteRenderer>()?.DrawnArea }
            .Any(area => area?.Overlaps(Rect.FromCorners(place - s_reach, place + s_reach)) == true);

    protected bool IsUnderPointer => Camera.Main is { } camera && PointWithin(camera.ScreenToWorld(Input.Pointer));

    /// <summary>Shows the player a line from this object.</summary>
    protected void Say(string text, bool important = false) =>
        EventManager.Game.OnDealerSay(new StatusReport(Identifier, text, important, null));

    /// <summary>Shows the reason for a refusal and plays its sound.</summary>
    /// <returns>The refusal plan.</returns>
    protected static string Refuse(Villager person, string why)
    {
        Hotspot.Say(person.Identifier, Utils.Localize(why));
        person.PlaySound(person.GetVocalization("no_#"), ignoreLoc: false);
        return "ShakeHead";
    }

    /// <summary>For a person who wants to use the fixture.</summary>
    /// <returns>The plan to repair it, or a refusal; null if nothing about it is broken.</returns>
    internal string? AnswerBreakdown(Villager person) => ShownBreakdown is { } breakdown ? Repair(breakdown, person) : null;

    private string Repair(Breakdown breakdown, Villager person)
    {
        if (breakdown.Repair.Length > 0 && !person.IsAdult())
            return Refuse(person, "eSayTooYoung");
        if (breakdown.Repair.Length == 0 || !HasToolsFor(person))
            return Refuse(person, breakdown.Remark);
        if (breakdown.IsLeftToOthers(person))
            return Refuse(person, "eSaySeenTo");
        person.GiveUp();
        return breakdown.Repair;
    }

    /// <summary>Whether there is a toolbox in the house, or a workshop.</summary>
    private bool HasToolsFor(Villager person) =>
        FurnitureOnMapManager.Instance.HouseHoldToolsCheck(person, Transform.Position, out _, findNearest: true)
        || RoomManager.instance?.FindWorkRoom("workStation1Object", person, null) != null;

    /// <summary>What clicks on it are meant for: the toilet behind a door, or the fridge whose place a better one has taken.</summary>
    internal StationaryInteractiveObject? StandsFor { get; set; }

    /// <summary>Whether people behind it can be seen, so that a click there means them.</summary>
    internal virtual bool IsSmall => false;

    /// <summary>Who of the household or its guests has the first slot, perhaps still on the way.</summary>
    internal Villager? Occupant => semaphoreOccupants is [{ Length: > 0 } id, ..] && VillagerManager.Present is { } household
        ? household.GetVillager(id) ?? household.guests.Find(guest => guest.Identifier == id) : null;

    protected void SendOccupantAway() => Occupant?.GiveUp();
}
