using Engine;
using Engine.Drawing;

/// <summary>A fixture that belongs to the house: the player never moves it.</summary>
public partial class StationaryInteractiveObject : InteractiveObject
{
    /// <summary>What the player has picked on the inventory bar to get rid of it here. Praise and scolding are no things.</summary>
    protected static ClickableItem? SelectedThing => InventoryBar.SelectedClickable.Ref() is { } item and not (ScoldButton or PraiseButton) ? item : null;

    /// <summary>Lets kinds that choose between pictures find them.</summary>
    internal virtual void TakeLook(ObjectLook look)
    {
    }

    protected bool IsUnderPointer => Camera.Main.Ref() is { } camera && PointWithin(camera.ScreenToWorld(Input.Pointer));

    /// <summary>Shows the player a line from this object.</summary>
    protected void Say(string text, bool important = false) => EventManager.Game.OnDealerSay(new StatusReport(Identifier, text, important, null));
}
