using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>The bar's row of tiles. Only those in view exist; a row with more items than places scrolls round.</summary>
public sealed class InventoryStrip : Component, IDragBegin, IDrag, IDragEnd, IScroll
{
    private const int Places = 8;
    private const float Gap = 8, GlideRate = 14;

    private readonly Dictionary<string, InventoryItemUI> _tiles = [];
    private InventoryStock _stock = null!;
    private string[] _items = [];

    /// <summary>The index of the item at the left edge, and the one that the row glides to.</summary>
    private float _first, _target;

    /// <summary>Where the row was when a drag began.</summary>
    private float _pressedAt;
    private float _arrangedWidth;
    private bool _isDragged;

    public bool Scrolls => _items.Length > Places;

    private float Pitch => this.Rect().Width / Places;

    private bool IsTileHeld => _tiles.Values.Any(static tile => tile.IsHeld);

    public void Show(IReadOnlyList<string> items)
    {
        string[] before = _items;
        _items = [.. items];
        if (Scrolls)
            KeepLeftEdge(before);
        else
            Rewind();
        Arrange();
    }

    public void Rewind() => _first = _target = 0;

    /// <summary>Brings an item of the row into view.</summary>
    public InventoryItemUI Reveal(string itemId)
    {
        if (!_tiles.ContainsKey(itemId))
        {
            _first = _target = Array.IndexOf(_items, itemId);
            Arrange();
        }

        return _tiles[itemId];
    }

    /// <param name="direction">-1 for previous, 1 for next.</param>
    public void TurnPage(int direction) => ScrollBy(direction * (Places - 1));

    public void Scrolled(PointerEvent pointer) => ScrollBy(-(int)MathF.Round(pointer.Wheel));

    /// <summary>An upward drag takes the pressed tile out and doesn't scroll.</summary>
    public void DragBegan(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        _isDragged = Scrolls && (way.X > 2 * way.Y || !IsTileHeld);
        _pressedAt = _target;
    }

    public void DragEnded(PointerEvent pointer) => ScrollBy(0);

    public void Dragged(PointerEvent pointer)
    {
        if (!_isDragged)
            return;
        _isDragged = InventoryBar.IsMouseOver;
        if (!_isDragged)
        {
            // Whoever takes something out sideways doesn't mean to scroll.
            if (IsTileHeld)
                _target = _pressedAt;
            return;
        }

        _first = _target = _first - pointer.Delta.X / Canvas.Root(Transform)!.Scale / Pitch;
        Arrange();
    }

    internal static InventoryStrip Make(InventoryStock stock)
    {
        InventoryStrip strip = Kit.Make<InventoryStrip>("ItemIcons");
        strip._stock = stock;
        strip.Owner.Add<RectMask>();
        strip.Owner.Add<Block>().Colour = Colour.Clear;
        return strip;
    }

    protected override void OnFrame()
    {
        if (_first == _target && _arrangedWidth == this.Rect().Width)
            return;
        _first = MathF.Abs(_target - _first) < 0.01f ? _target : float.Lerp(_first, _target, MathF.Min(1, Clock.UnscaledDelta * GlideRate));
        Arrange();
    }

    /// <summary>Once the row has gone round, its places are numbered on, but an item that leaves shifts the numbers.</summary>
    private void KeepLeftEdge(string[] before)
    {
        int edge = (int)MathF.Floor(_first);
        for (int place = edge; place < edge + before.Length; place++)
            if (Array.IndexOf(_items, before[Wrap(place, before.Length)]) is >= 0 and var now)
            {
                _first += now - edge;
                _target += now - edge;
                _pressedAt += now - edge;
                return;
            }
    }

    private void ScrollBy(int places)
    {
        if (Scrolls)
            _target = MathF.Round(_target) + places;
    }

    private void Arrange()
    {
        _arrangedWidth = this.Rect().Width;
        HashSet<string> unseen = [.. _tiles.Keys];
        int start = (int)MathF.Floor(_first);
        for (int place = start; place < _first + Places && place < start + _items.Length; place++)
        {
            string itemId = _items[Wrap(place, _items.Length)];
            unseen.Remove(itemId);
            TileOf(itemId).Left(Pitch - Gap, (place - _first) * Pitch + Gap / 2, 8, 8).ShowCount();
        }

        foreach (string itemId in unseen)
            if (_tiles.Remove(itemId, out InventoryItemUI? tile))
                DestroyNow(tile.Owner);
    }

    private static int Wrap(int place, int length) => (place % length + length) % length;

    private InventoryItemUI TileOf(string itemId)
    {
        if (_tiles.TryGetValue(itemId, out InventoryItemUI? tile))
            return tile;
        tile = InventoryItemUI.Make(itemId);
        tile.Stock = _stock;
        this.With(_tiles[itemId] = tile);
        return tile;
    }
}
