using Engine;
using Engine.Interface;

/// <summary>A piece of furniture that the player places and moves.</summary>
public partial class PlaceableInteractiveObject : InteractiveObject
{
    /// <summary>Whether the finger is over the bar into which the piece could go back.</summary>
    public bool IsOverInventoryBar() => PointerEvents.Under(Input.Touches is [var finger, ..] ? finger.Position : Input.Pointer)
        .Exists(element => Utils.GetHierachy(element.Transform, null).EndsWith("BackDrop/ItemIcons", StringComparison.Ordinal));
}
