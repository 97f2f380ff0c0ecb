using Engine;
using Engine.Interface;
using UI;

/// <summary>A tile of the inventory bar. Furniture is dragged out of it; everything else is chosen, then used.</summary>
public sealed class InventoryItemUI : Component, IPointerDown, IPointerClick
{
    /// <summary>The tile that was pressed last. Without a frame between two presses, both would be taken out.</summary>
    private static InventoryItemUI? s_pressed;

    private ClickableItem? _clickable;
    private SceneObject _highlight = null!;
    private Badge _countBadge = null!;

    static InventoryItemUI() => Statics.OnReset(() => s_pressed = null);

    public string ID { get; private set; } = "";

    /// <summary>Whether the player is about to take it out.</summary>
    internal bool IsHeld { get; private set; }

    public int ItemCount => Stock.CountOf(ID);

    internal InventoryStock Stock { get; set; } = null!;

    /// <summary>At 0 the bar removes the tile.</summary>
    public void IncrementCount(int difference) => Stock.SetCount(ID, ItemCount + difference);

    public void PointerPressed(PointerEvent pointer)
    {
        if (s_pressed != null)
            s_pressed.Hold(isHeld: false);
        s_pressed = this;
        Hold(isHeld: true);
    }

    public void PointerClicked(PointerEvent pointer) => Choose();

    public void Choose() => _clickable?.OnPointerClick();

    /// <summary>Registers the "item_" assets of food and medicine with the asset loader.</summary>
    internal static void Register() => BuiltInAssets.Register(static path =>
        path.Split('_', 2) is ["item", var id] && DataStorage.GetStoreItem(id)?.InventoryTab == InventoryTabData.FoodAndMedicine
            ? new FoodAndMedicineData(id, new ObjectTemplate(id, () => Make(id).Owner), ItemPictures.Of(id))
            : null);

    internal static InventoryItemUI Make(string itemId)
    {
        InventoryItemUI tile = Kit.Make<InventoryItemUI>(itemId);
        Panel highlight = Kit.Surface(Surfaces.Chosen(Theme.Glow, 14, 0)).Fill(3, 3, 3, 3).Hidden();
        // It grows from its lower edge, away from the name.
        Image icon = Kit.Picture(ItemPictures.Of(itemId)).Bottom(76, 40, 14, 14);
        tile.ID = itemId;
        tile._highlight = highlight.Owner;
        tile.MakeClickable(icon);
        Label name = Kit.Text(ItemPictures.NameKeyOf(itemId), 14.5f, align: Engine.Text.TextAlign.Centre);
        name.Format = name.Format with { Wraps = true, IsBalanced = true, LineHeight = 1.1f };
        name.VerticalAlign = 0.5f;
        return tile.Tooltip(name).With(
            Kit.Tray(Theme.Paper, 14).Fill(),
            highlight,
            icon,
            name.Bottom(36, 3, 5, 5),
            (tile._countBadge = Kit.Badge(14, Theme.Teal)).Pin(1, 1, 2, 4, 28, 28));
    }

    internal void ShowCount() => _countBadge.Count = ItemCount > 1 ? ItemCount : 0;

    protected override void OnFrame()
    {
        if (!IsHeld)
            return;
        // Between two quick clicks there is no frame without a touch.
        bool isPressed = Input.Touches is [{ Phase: not TouchPhase.Ended }, ..], isInBar = InventoryBar.IsMouseOver;
        if (isPressed && isInBar)
            return;
        Hold(isHeld: false);
        if (isInBar || ItemCount == 0 || Input.Touches is not [{ IsCancelled: false }, ..])
            return;
        // A flick leaves the bar and ends within one frame. The piece then comes down where the button went up.
        if (_clickable is null && InventoryBar.IsDecorateModeOn)
            TakeOut();
        else if (_clickable is not null && InventoryBar.Instance.IsVisible && InventoryBar.SelectedClickable != _clickable)
            Choose();
    }

    private static ClickableItem? ClickableFor(string itemId) => DataStorage.GetStoreItem(itemId)?.InventoryTab switch
    {
        InventoryTabData.Clothing => new ClothingTabItem(),
        InventoryTabData.FoodAndMedicine => Groceries.For(itemId) ?? Meds.For(itemId) ?? Firework.For(itemId) ?? new ClickableItem(),
        _ => null,
    };

    private void MakeClickable(Image icon)
    {
        _clickable = ClickableFor(ID);
        if (_clickable is null)
            return;
        _clickable.itemID = _clickable.status = ID;
        _clickable.ThisItem = this;
        _clickable.item = icon;
        _clickable.container = _highlight;
        // So that it doesn't cover its name.
        _clickable.largerSize = new(1.15f);
        Owner.Add(_clickable);
    }

    private void Hold(bool isHeld)
    {
        IsHeld = isHeld;
        if (_clickable is null)
            _highlight.SetActive(isHeld);
    }

    private void TakeOut()
    {
        if (FurnitureOnMapManager.Instance.Create(ID) is not { } piece)
        {
            Log.Error($"couldn't load item {ID}");
            return;
        }

        IncrementCount(-1);
        piece.StartDragging();
    }
}
