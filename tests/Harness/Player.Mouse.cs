using System.Numerics;
using Engine;
using Engine.Interface;

namespace Harness;

public sealed partial class Player
{
    /// <summary>Seconds that the player waits for something to come within reach.</summary>
    private const double Patience = 5;

    /// <summary>Seconds after which windows have come or gone, and after which the world has answered.</summary>
    private const double FadeSeconds = 0.6, GlanceSeconds = 0.2;

    /// <summary>Pixels that the hand moves in a frame.</summary>
    private const float HandStep = 45;

    private const int MostNotches = 500;

    /// <summary>
    /// Clicks a widget that is visible, enabled and uncovered, scrolling its list if need be; or something in the world,
    /// panning there if need be.
    /// </summary>
    public void Click(Target target)
    {
        Vector2 point = Aim(target);
        Send(InputEvent.Press(point));
        Send(InputEvent.Release(point));
        Wait(target.IsWidget ? FadeSeconds : GlanceSeconds);
    }

    /// <summary>Clicks a widget, and then the same spot again, whatever the first click has brought there.</summary>
    public void ClickTwice(Target widget, double secondsApart = 0.2) => ClickOften(widget, times: 2, secondsApart);

    /// <inheritdoc cref="ClickTwice"/>
    public void ClickOften(Target widget, int times, double secondsApart)
    {
        Vector2 point = Aim(widget);
        for (int click = 0; click < times; click++)
        {
            Send(InputEvent.Press(point));
            Send(InputEvent.Release(point));
            Game.Play(secondsApart);
        }

        Wait(FadeSeconds);
    }

    /// <summary>Rests the pointer on something until its tooltip would show.</summary>
    public void Hover(Target target)
    {
        Send(InputEvent.Moved(Aim(target, mustTakePresses: false)));
        Wait(FadeSeconds);
    }

    /// <param name="notches">Above 0 away from the player: it zooms in, or scrolls up.</param>
    /// <param name="over">Null is the middle of the screen.</param>
    public void Wheel(int notches, Target? over = null)
    {
        Send(InputEvent.Moved(over is null ? Screen.Size / 2 : Aim(over, mustTakePresses: false)));
        for (int i = Math.Abs(notches); i > 0; i--)
            Send(InputEvent.Wheel(Math.Sign(notches)));
        Wait(GlanceSeconds);
    }

    /// <summary>Drags a person, a pet, furniture or a widget onto a thing, a person, a widget or a point.</summary>
    /// <param name="whileHeld">Called just before the player lets go.</param>
    public void Drag(Target what, Target onto, Action? whileHeld = null)
    {
        // The view doesn't follow a widget that is dragged.
        if (what.IsWidget && !onto.IsWidget)
            Aim(onto, mustTakePresses: false);
        try
        {
            PickUp(what);
            if (onto.IsWidget || onto.ScreenPoint is not null)
                MoveHandTo(onto.ScreenPoint ?? FindWidget(onto, Sight.UncoveredPoint));
            else
                CarryTo(onto, what.Part as InteractiveObject);
            CheckTexts();
            whileHeld?.Invoke();
        }
        finally
        {
            Send(InputEvent.Release(Input.Pointer));
        }

        Wait(GlanceSeconds);
    }

    /// <summary>Whoever walks may slip out from under the pointer, so it may take a few tries.</summary>
    private void PickUp(Target what)
    {
        for (int tries = 5; tries > 0; tries--)
        {
            Send(InputEvent.Press(Aim(what)));
            if (what.Part is not InteractiveObject thing || Lift(thing))
                return;
            Send(InputEvent.Release(Input.Pointer));
            Wait(1);
        }

        throw Game.Failure($"{what} can't be picked up.");
    }

    private static Vector2 StepTowards(Vector2 goal)
    {
        Vector2 way = goal - Input.Pointer;
        return way.Length() <= HandStep ? goal : Input.Pointer + Vector2.Normalize(way) * HandStep;
    }

    private void MoveHandTo(Vector2 point)
    {
        while (Input.Pointer != point)
            Send(InputEvent.Moved(StepTowards(point)));
        // What is let go in mid-swing glides on.
        Game.Tick();
    }

    /// <returns>Where the target is on screen, once it is within reach.</returns>
    private Vector2 Aim(Target target, bool mustTakePresses = true)
    {
        if (target.ScreenPoint is { } point)
            return point;
        if (target.IsWidget)
            return FindWidget(target, mustTakePresses ? Sight.PressPoint : Sight.UncoveredPoint);
        return BringIntoView(target, mustTakePresses);
    }

    private Vector2 FindWidget(Target target, Func<RectTransform, Vector2?> reach)
    {
        Vector2? point = null;
        return Watch(IsAtRest, Patience) ? point!.Value : throw Game.Failure(Sight.Candidates(target).Count == 0
            ? $"{target} is not on screen."
            : $"{target} is disabled, covered or out of view.");

        // A widget that still slides in would be gone from under the pointer before the release.
        bool IsAtRest()
        {
            List<RectTransform> parts = Sight.Candidates(target);
            Vector2? before = point;
            point = parts.Select(reach).FirstOrDefault(found => found is not null);
            if (point is null && parts.Count > 0)
                ScrollTo(parts[0]);
            return point is { } now && before is { } then && Vector2.Distance(now, then) < 2;
        }
    }

    private void ScrollTo(RectTransform part)
    {
        if (part.Parent?.Owner.GetInParents<ScrollView>() is not { } list || Sight.UncoveredPoint(list.View) is not { } over)
            return;
        Send(InputEvent.Moved(over));
        for (int i = 0; i < MostNotches && part != null; i++)
        {
            Vector2 before = Sight.OnScreen(part).Centre;
            Rect view = Sight.OnScreen(list.View);
            if (view.Contains(before))
                return;
            Send(InputEvent.Wheel(list.IsVertical ? MathF.Sign(before.Y - view.Centre.Y) : MathF.Sign(view.Centre.X - before.X)));
            if (part == null || Sight.OnScreen(part).Centre == before)
                return;
        }
    }
}
