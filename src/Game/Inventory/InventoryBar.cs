using CheatsMenu.Attributes;

/// <summary>The bar from which furniture is taken while the player decorates.</summary>
public partial class InventoryBar : Singleton<InventoryBar>
{
    static InventoryBar() => Engine.Statics.OnReset(() =>
    {
        IsDecorateModeOn = false;
        OnDecorateModeChanged = null;
    });

    public static event Action<bool>? OnDecorateModeChanged;

    /// <summary>Furniture can be lifted and turned.</summary>
    public static bool IsDecorateModeOn { get; private set; }

    /// <summary>Whether the pointer is over the bar.</summary>
    public static bool IsMouseOver { get; private set; }

    /// <param name="house">1 for the main house, 2 for the resort.</param>
    public void ResetInit(int house)
    {
    }

    /// <summary>What the player tapped last on the bar, to use it on a person or thing.</summary>
    public static ClickableItem? SelectedClickable { get; set; }

    /// <summary>Turns decorate mode on or off.</summary>
    public static void SetOpen(bool value)
    {
        if (value != IsDecorateModeOn)
            SetDecorateMode(value);
    }

    /// <summary>Recounts the household's unused items.</summary>
    public void HandleServerInventoryUpdated()
    {
    }

    /// <summary>Increments an item's count.</summary>
    public void AddById(string itemId)
    {
    }

    /// <summary>Previews a piece that is held over the bar.</summary>
    public void SetHoveredObject(PlaceableInteractiveObject placeable)
    {
    }

    public void ClearHoveredObject()
    {
    }

    [Cheat("Decorate", "House")]
    public static bool IsDecorating
    {
        get => IsDecorateModeOn;
        set => SetDecorateMode(value);
    }

    internal static void SetDecorateMode(bool on)
    {
        IsDecorateModeOn = on;
        OnDecorateModeChanged?.Invoke(on);
    }
}
