using Engine;
using Engine.Drawing;

/// <summary>A fixture that belongs to the house: the player never moves it.</summary>
public partial class StationaryInteractiveObject : InteractiveObject
{
    /// <summary>The plan, and its question, with which somebody leaves the choice to the fixture.</summary>
    protected const string Decide = "Decide";

    /// <summary>Answers that question when the fixture has already given somebody a plan.</summary>
    protected const string ArrangedAlready = "LOGIC_IGNORE";

    /// <summary>What the player has picked on the inventory bar to get rid of it here. Praise and scolding are no things.</summary>
    protected static ClickableItem? SelectedThing => InventoryBar.SelectedClickable.Ref() is { } item and not (ScoldButton or PraiseButton) ? item : null;

    /// <summary>Lets kinds that choose between pictures find them.</summary>
    internal virtual void TakeLook(ObjectLook look)
    {
    }

    protected bool IsUnderPointer => Camera.Main.Ref() is { } camera && PointWithin(camera.ScreenToWorld(Input.Pointer));

    /// <summary>Shows the player a line from this object.</summary>
    protected void Say(string text, bool important = false) => EventManager.Game.OnDealerSay(new StatusReport(Identifier, text, important, null));

    /// <summary>Lets the player read and hear that it won't do, and why.</summary>
    /// <returns>The plan that goes with it.</returns>
    protected static string Refuse(Villager person, string why)
    {
        Hotspot.Say(person.Identifier, Utils.Localize(why));
        person.PlaySound(person.GetVocalization("no_#"), false);
        return "ShakeHead";
    }

    /// <summary>Whether there is a toolbox in the house, or a workshop.</summary>
    protected bool HasToolsFor(Villager person) =>
        FurnitureOnMapManager.Instance.HouseHoldToolsCheck(person, Transform.Position, out _, findNearest: true)
        || RoomManager.instance.Ref()?.FindWorkRoom("workStation1Object", person, null) != null;

    /// <summary>Whoever has the first place drops everything.</summary>
    protected void SendOccupantAway()
    {
        if (semaphoreOccupants is [{ Length: > 0 } id, ..] && VillagerManager.IsNotNull() && VillagerManager.Instance.GetVillager(id) is { } person)
            person.GiveUp();
    }
}
