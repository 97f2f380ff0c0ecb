using Engine;
using Engine.Interface;

namespace Screens;

/// <content>One dimming overlay sits below the top window. It stays while windows change, to avoid flicker.</content>
public sealed partial class ScreenManager
{
    private Block _dim = null!;

    /// <summary>Creates the container for windows, above everything but effects and alerts.</summary>
    public static ScreenManager Create(Transform? parent = null) => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("Screens", order: 10);
        if (parent is not null)
            canvas.Transform.SetParent(parent, keepWorldPlace: false);
        var manager = canvas.Owner.Add<ScreenManager>();
        manager._canvas = canvas;
        canvas.With(manager._content = Kit.Group(manager._dim = Kit.Dim(0).Hidden()).Named("Content").Fill());
        return manager;
    });

    private void ShowDim()
    {
        AbstractScreen? dark = _screenStack.FindLast(static screen => screen.Dimness > 0);
        float wanted = dark?.Dimness ?? 0, strength = _dim.Colour.A, step = Clock.UnscaledDelta / FadeDuration * 0.52f;
        strength += Math.Clamp(wanted - strength, -step, step);
        _dim.Colour = Theme.Night.WithAlpha(strength);
        _dim.Owner.SetActive(strength > 0);
        if (dark is null)
            return;
        int place = dark.Transform.SiblingIndex, own = _dim.Transform.SiblingIndex;
        if (own != place - 1)
            _dim.Transform.SiblingIndex = own < place ? place - 1 : place;
    }
}
