using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Shows a text while the pointer hovers over its object.</summary>
public sealed class Tooltip : Component, IPointerEnter, IPointerExit
{
    private const double Delay = 0.5;
    private const float Distance = 12, Edge = 8, Height = 30;

    private double _since = -1;
    private Panel? _strip;

    /// <summary>A text key, or the text itself.</summary>
    public string Text { get; set; } = "";

    /// <summary>If set, its text is shown instead, and only while it's cut off.</summary>
    public Label? Caption { get; set; }

    public void PointerEntered(PointerEvent pointer) => _since = Clock.UnscaledNow;

    public void PointerLeft(PointerEvent pointer) => Hide();

    protected override void OnDisabled() => Hide();

    protected override void OnFrame()
    {
        if (_since >= 0 && _strip is null && Clock.UnscaledNow - _since >= Delay && Caption is not { Layout.IsCut: false })
            Show();
    }

    private void Show()
    {
        if (Canvas.Root(Transform) is not { } canvas)
            return;
        Label label = Kit.Text(Caption?.Text.ReplaceLineEndings(" ") ?? Text, 16, Theme.White, Engine.Text.TextAlign.Centre);
        Vector2 size = new(label.PreferredWidth + 24, Height);
        Vector2 place = FindPlace(canvas, size);
        _strip = Kit.Tray(Theme.Ink, 10, label.Fill()).Named("Tooltip").Pin(0.5f, 0.5f, place.X, place.Y, size.X, size.Y);
        _strip.TakesPointer = false;
        canvas.With(_strip);
    }

    /// <summary>Above, or else below. Where the next button is, beside it.</summary>
    private Vector2 FindPlace(Canvas canvas, Vector2 size)
    {
        Rect own = this.Rect().WorldRect, screen = canvas.Rect.Rect;
        float x = Math.Clamp(own.Centre.X, screen.X + size.X / 2 + Edge, screen.MaxX - size.X / 2 - Edge);
        float above = own.MaxY + Distance + size.Y / 2, below = own.Y - Distance - 5 - size.Y / 2;
        Vector2 usual = new(x, above + size.Y / 2 < screen.MaxY ? above : below);
        float aside = own.Width / 2 + Distance + size.X / 2;
        Vector2[] places = [usual, own.Centre + new Vector2(aside, 0), own.Centre - new Vector2(aside, 0)];
        Rect[] buttons = [.. canvas.Owner.GetAllInChildren<Button>().Where(IsAnother).Select(static button => button.Rect().WorldRect)];
        return places.Where(IsFree).FirstOrDefault(usual);

        bool IsFree(Vector2 place)
        {
            Rect strip = new(place.X - size.X / 2, place.Y - size.Y / 2, size.X, size.Y);
            return strip.X >= screen.X && strip.MaxX <= screen.MaxX && !Array.Exists(buttons, button => button.Overlaps(strip));
        }

        bool IsAnother(Button button) => !button.Transform.IsBelow(Transform) && !Transform.IsBelow(button.Transform);
    }

    private void Hide()
    {
        _since = -1;
        Destroy(_strip.Ref()?.Owner);
        _strip = null;
    }
}
