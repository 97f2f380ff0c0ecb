using System.Numerics;
using Engine;
using Engine.Interface;

namespace Screens;

public abstract partial class AbstractScreen
{
    private RectTransform? _sheet;
    private float _grown = 1, _share = 1;

    /// <summary>
    /// Builds the window from <see cref="Kit"/> widgets and assigns the fields that its behaviour uses. Runs once, before any component
    /// wakes.
    /// </summary>
    protected virtual void Layout()
    {
    }

    /// <summary>Makes a closed window with everything in it awake, ready for its data.</summary>
    internal static AbstractScreen Make(Type type)
    {
        var root = SceneObject.With<RectTransform>(type.Name);
        root.SetActive(false);
        CanvasGroup group = root.Add<CanvasGroup>();
        var screen = (AbstractScreen)root.Add(type);
        screen._canvasGroup = group;
        screen.Layout();
        return screen.Fill();
    }

    /// <summary>
    /// A centred 1280 x 720 container that scales up when the window opens. Children are placed from its top left corner; an area of 1137 x
    /// 666 is visible at every window size.
    /// </summary>
    protected RectTransform Popup(params ReadOnlySpan<Component?> parts)
    {
        RectTransform sheet = _sheet = Kit.Sheet(parts);
        _popupAnimation = sheet.Owner.Add<StateAnimator>().Add("Grow", 1, t =>
        {
            _grown = 0.92f + 0.08f * Utils.Spring01(t);
            PlaceSheet();
        });
        return sheet;
    }

    /// <summary>Lays something over the popup, which scales and moves with it.</summary>
    internal void Overlay(Component part) => _sheet!.With(part);

    /// <summary>Shrinks the popup towards the upper edge, to leave room for something below it.</summary>
    /// <param name="share">The share of the game's window that it has.</param>
    internal void LeaveRoom(float share)
    {
        if (_share == share || _sheet is null)
            return;
        _share = share;
        PlaceSheet();
    }

    private void PlaceSheet()
    {
        float size = _grown * _share;
        _sheet!.LocalScale = new Vector3(size, size, 1);
        _sheet.AnchoredPosition = new Vector2(0, ScreenManager.Instance.Content.Rect.Height * (1 - _share) / 2);
    }
}
