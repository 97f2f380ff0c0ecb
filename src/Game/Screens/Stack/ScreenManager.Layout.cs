using Engine;
using Engine.Interface;

namespace Screens;

/// <content>One dimming overlay sits below the top window. It stays while windows change, to avoid flicker.</content>
public sealed partial class ScreenManager
{
    /// <summary>How far a popup reaches below the middle of the game's window.</summary>
    private const float PopupDepth = 316;

    /// <summary>The time in which a popup would shrink to nothing.</summary>
    private const float ShrinkSeconds = 4;

    private Block _dim = null!;
    private float _share = 1;

    /// <summary>How much the windows dim what is behind them, now.</summary>
    internal float Dimness => _dim.Colour.A;

    /// <summary>The height of a strip along the lower edge that popups leave free.</summary>
    internal float StripHeight { get; set; }

    /// <summary>Creates the container for windows, above everything but effects and alerts.</summary>
    public static ScreenManager Create(Transform? parent = null) => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("Screens", order: 10);
        if (parent is not null)
            canvas.Transform.SetParent(parent, keepWorldPlace: false);
        ScreenManager manager = canvas.Owner.Add<ScreenManager>();
        manager._canvas = canvas;
        canvas.With(manager._content = Kit.Group(manager._dim = Kit.Dim(0).Hidden()).Named("Content").Fill());
        return manager;
    });

    private void LeaveRoomForStrip()
    {
        float height = _content.Rect.Height, step = Clock.UnscaledDelta / ShrinkSeconds;
        float wanted = MathF.Min(1, (height - StripHeight) / (height / 2 + PopupDepth));
        _share += Math.Clamp(wanted - _share, -step, step);
        foreach (AbstractScreen screen in _screenStack)
            screen.LeaveRoom(_share);
    }

    private void ShowDim()
    {
        AbstractScreen? dark = _screenStack.FindLast(static screen => screen.Dimness > 0);
        float wanted = dark?.Dimness ?? 0, strength = _dim.Colour.A, step = Clock.UnscaledDelta / FadeDuration * 0.52f;
        strength += Math.Clamp(wanted - strength, -step, step);
        _dim.Colour = Theme.Dim.WithAlpha(strength);
        _dim.Owner.SetActive(strength > 0);
        if (dark is null)
            return;
        int place = dark.Transform.SiblingIndex, own = _dim.Transform.SiblingIndex;
        if (own != place - 1)
            _dim.Transform.SiblingIndex = own < place ? place - 1 : place;
    }
}
