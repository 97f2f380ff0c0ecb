using Engine;
using Engine.Interface;

/// <summary>Shows a text while the pointer hovers over its object.</summary>
public sealed class Tooltip : Component, IPointerEnter, IPointerExit
{
    private const double Delay = 0.5;
    private const float Distance = 12, Edge = 8;

    private double _since = -1;
    private Panel? _strip;

    /// <summary>A text key, or the text itself.</summary>
    public string Text { get; set; } = "";

    public void PointerEntered(PointerEvent pointer) => _since = Clock.UnscaledNow;

    public void PointerLeft(PointerEvent pointer) => Hide();

    protected override void OnDisabled() => Hide();

    protected override void OnFrame()
    {
        if (_since >= 0 && _strip is null && Clock.UnscaledNow - _since >= Delay)
            Show();
    }

    private void Show()
    {
        if (Canvas.Root(Transform) is not { } canvas)
            return;
        Label label = Kit.Text(Text, 16, Theme.White, Engine.Text.TextAlign.Centre);
        Rect own = this.Rect().WorldRect, screen = canvas.Rect.Rect;
        float width = label.PreferredWidth + 24, height = 30;
        float x = Math.Clamp(own.Centre.X, screen.X + width / 2 + Edge, screen.MaxX - width / 2 - Edge);
        bool fitsAbove = own.MaxY + Distance + height < screen.MaxY;
        float y = fitsAbove ? own.MaxY + Distance + height / 2 : own.Y - Distance - 5 - height / 2;
        _strip = Kit.Tray(Theme.Ink, 10, label.Fill()).Named("Tooltip").Pin(0.5f, 0.5f, x, y, width, height);
        _strip.TakesPointer = false;
        canvas.With(_strip);
    }

    private void Hide()
    {
        _since = -1;
        Destroy(_strip.Ref()?.Owner);
        _strip = null;
    }
}
