using System.Numerics;
using Engine;
using Engine.Interface;

namespace Screens;

public abstract partial class AbstractScreen
{
    /// <summary>
    /// Puts the window together from the parts of the <see cref="Kit"/>, and fills the fields that its behaviour works
    /// with. Runs once, before anything wakes.
    /// </summary>
    protected virtual void Layout()
    {
    }

    /// <summary>Makes a closed window with everything in it awake, ready for its data.</summary>
    internal static AbstractScreen Make(Type type)
    {
        SceneObject root = SceneObject.With<RectTransform>(type.Name);
        root.SetActive(false);
        var group = root.Add<CanvasGroup>();
        var screen = (AbstractScreen)root.Add(type);
        screen._canvasGroup = group;
        screen.Layout();
        return screen.Fill();
    }

    /// <summary>
    /// A sheet of 1280 x 720 in the middle of the screen that grows when the window opens. Its parts are placed from
    /// its upper left corner; what lies inside 1138 x 666 is seen in every window of the game.
    /// </summary>
    protected RectTransform Popup(params ReadOnlySpan<Component?> parts)
    {
        RectTransform sheet = Kit.Sheet(parts);
        _popupAnimation = sheet.Owner.Add<StateAnimator>().Add("Grow", 1, t =>
        {
            float size = 0.92f + 0.08f * Utils.Spring01(t);
            sheet.LocalScale = new Vector3(size, size, 1);
        });
        return sheet;
    }
}
