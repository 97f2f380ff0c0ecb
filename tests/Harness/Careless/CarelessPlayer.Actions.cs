/*
 * Plays like somebody who clicks, drags and types without thinking. Act draws one entry from a
 * weighted table. Most entries look for a target on the screen, write what they do with Tell and
 * send input events, and Send lets a frame pass after each of them. A drag can call Act again
 * while the button is held, so actions may nest.
 */
using System.Numerics;
using System.Text;
using Engine;
using Engine.Interface;
using Screens;

namespace Harness.Careless;

public sealed partial class CarelessPlayer
{
    /// <summary>Stands in all that is typed, so that it isn't taken for a fault when a text shows it.</summary>
    private const string TypedMark = "§";

    /// <summary>
    /// Format marks, markup, quotes, escapes, right-to-left and joined characters. The plain
    /// numbers go without the mark; the one of twenty nines is too large for 64 bits.
    /// </summary>
    private static readonly string[] s_typed =
    [
        "§", "§{0}§", "§<b>§", "§</color>§", "§\"'§", "§ 999999999999§", "-1", "0", "99999999999999999999", "§\u202E\u0301§", "§👩‍👩‍👧§",
        "§\\n%s§", "§   §", "§;--§", "1e9",
    ];

    private static readonly Key[] s_keys = Enum.GetValues<Key>();

    private static readonly Vector2[] s_windowSizes =
    [
        new(1280, 720), new(1920, 1080), new(1024, 600), new(1024, 768), new(3440, 1440), new(1024, 1500), new(3840, 2160), new(2000, 600),
    ];

    /// <summary>
    /// Buttons in the order in which they must be clicked. Travel gives up at the first one that
    /// can't be.
    /// </summary>
    private static readonly string[][] s_ways =
    [
        ["uiHudTrip", "uiTravelResort"],
        ["uiHudTrip", "uiTravelTrip", "uiTripGo", "uiTripFundsBuy"],
        ["uiHudHome", "GoHome"],
        ["TripHome"],
    ];

    /// <summary>
    /// An action's chance is its weight over the sum of all, 1138 here: 300 makes a click on a
    /// widget about 26 %. Changing one weight shifts the odds of the others too.
    /// </summary>
    private static readonly (int Weight, Action<CarelessPlayer> Act)[] s_actions =
    [
        (300, player => player.ClickWidget()),
        (110, player => player.Click(player.AnyPoint(), "a point")),
        (140, player => player.ClickThing()),
        (150, player => player.DragSomething()),
        (40, player => player.TurnWheel()),
        (40, player => player.Strike(player.Pick(s_keys))),
        (40, player => player.TypeNonsense()),
        (110, player => player.Strike(Key.Escape)),
        (15, player => player.Resize()),
        (50, player => player.Idle()),
        (8, player => player.Minimise()),
        (12, player => player.Travel()),
        (3, player => player.Leave(isKilled: false)),
        (3, player => player.Leave(isKilled: true)),
        (2, player => player.CorrectClock()),
        (20, player => player.Meet()),
        (20, player => player.Buy()),
        (30, player => player.UseSomething()),
        (30, player => player.Furnish()),
        (15, player => player.Build()),
    ];

    /// <summary>
    /// Must stay below s_actions: static fields are set in the order of the text, and the table
    /// would still be null.
    /// </summary>
    private static readonly int s_weights = s_actions.Sum(action => action.Weight);

    private void Act()
    {
        int roll = _random.Next(s_weights);
        // Weights are taken off the roll until it drops below zero. A roll of 420 goes to 120, 10
        // and then -130, which picks the third entry, ClickThing.
        s_actions.First(action => (roll -= action.Weight) < 0).Act(this);
        if (_random.Next(3) > 0)
            Live(_random.NextDouble() * _random.NextDouble());
    }

    /// <summary>
    /// The list must hold something; an empty one throws.
    /// </summary>
    private T Pick<T>(IReadOnlyList<T> list) => list[_random.Next(list.Count)];

    private Vector2 AnyPoint() => new Vector2(_random.NextSingle(), _random.NextSingle()) * Screen.Size;

    private (Vector2 Point, string Name)? AnyWidget()
    {
        RectTransform[] widgets = [.. Sight.Widgets()];
        _random.Shuffle(widgets);
        // All faces of a family tree together are as likely as its one way out.
        RectTransform[] kinds = [.. widgets.DistinctBy(widget => (widget.Name, widget.Owner.GetInParents<AbstractScreen>()))];
        // Shuffled again, because DistinctBy keeps the order of first finds and a name with thirty
        // widgets would mostly come up front.
        _random.Shuffle(kinds);
        // One widget of each kind goes first. The full list follows in case the one that stands
        // for its kind can't be pressed but another can.
        foreach (RectTransform widget in kinds.Concat(widgets))
            if (Sight.PressPoint(widget) is { } point)
                return (point, $"{widget.Name} of {Canvas.Root(widget)?.Name}");
        return null;
    }

    /// <summary>A person, pet or thing in view. Persons and pets are as likely as all things together.</summary>
    private (Vector2 Point, string Name)? AnyThing()
    {
        if (CameraController.GetMainCamera().Ref() is not { } camera)
            return null;
        // Half the time only persons and pets count, otherwise everything in view, they included.
        // With 2 persons among 10 things, a person is picked 6 times in 10.
        bool isAlive = _random.Next(2) == 0;
        List<InteractiveObject> things = World.FindAll<InteractiveObject>().FindAll(thing =>
            (thing is AbstractVillager || !isAlive) && Sight.Window.Contains(camera.WorldToScreen(MiddleOf(thing))));
        return things.Count > 0 && Pick(things) is var thing
            ? (camera.WorldToScreen(MiddleOf(thing)), $"{thing.GetType().Name} {thing.Name}")
            : null;
    }

    /// <summary>
    /// Prefers the middle of the first collider that answers, where a click should land, to the
    /// middle of the picture.
    /// </summary>
    private static Vector2 MiddleOf(InteractiveObject thing) =>
        thing.Owner.GetAllInChildren<Collider>().FirstOrDefault(collider => collider.Answers)?.Area.Centre ?? thing.GetCenterOfSprite();

    /// <summary>
    /// Three in five for a thing, one for a widget, one for a bare point. If nothing suitable is
    /// found, it is a bare point as well.
    /// </summary>
    private (Vector2 Point, string Name) AnySpot() => _random.Next(5) switch
    {
        < 3 when AnyThing() is { } thing => thing,
        3 when AnyWidget() is { } widget => widget,
        _ => (AnyPoint(), "a point"),
    };

    private void ClickWidget()
    {
        if (AnyWidget() is { } widget)
            Click(widget.Point, widget.Name);
    }

    private void ClickThing()
    {
        if (AnyThing() is { } thing)
            Click(thing.Point, thing.Name);
    }

    /// <summary>
    /// Clicks the first candidate that can be pressed. If none can, no input is sent and the caller
    /// learns that its chain of clicks is broken.
    /// </summary>
    private bool TryClick(Target target)
    {
        if (Sight.Candidates(target).Select(Sight.PressPoint).FirstOrDefault(found => found is not null) is not { } point)
            return false;
        Click(point, target.ToString());
        return true;
    }

    private void Click(Vector2 point, string what)
    {
        // One click in twelve is repeated 2 to 6 times, at the same point even if a window has
        // opened there meanwhile.
        int times = _random.Next(12) == 0 ? _random.Next(2, 7) : 1, button = _random.Next(20) == 0 ? 1 : 0;
        Tell($"clicks {what} at {point}, {times} times with button {button}");
        for (int i = 0; i < times; i++)
        {
            Send(InputEvent.Press(point, button));
            Send(InputEvent.Release(point, button));
        }
    }

    private void DragSomething() => Drag(AnySpot(), AnySpot());

    /// <summary>
    /// Both ends were chosen before the button goes down, so the target may have moved or gone by
    /// the time of the release.
    /// </summary>
    private void Drag((Vector2 Point, string Name) start, (Vector2 Point, string Name) end)
    {
        (Vector2 from, string what) = start;
        (Vector2 to, string onto) = end;
        Tell($"drags {what} at {from} onto {onto} at {to}");
        Send(InputEvent.Press(from));
        int moves = _random.Next(2, 12);
        // Four moves stop at 0.25, 0.5, 0.75 and 1 of the way, so the last one is exactly at the
        // end. Without the cast, whole-number division would stay at the start until then.
        for (int i = 1; i <= moves; i++)
            Send(InputEvent.Moved(Vector2.Lerp(from, to, (float)i / moves)));
        Live(_random.NextDouble());
        // Any action may come here, even another drag or a restart, with the button still down.
        if (_random.Next(8) == 0)
        {
            Tell("still holds it and");
            Act();
        }

        // Released where the pointer is now, since the action in between may have moved it.
        Send(InputEvent.Release(Input.Pointer));
    }

    private void TurnWheel()
    {
        // From -12 to 11. Zero only moves the pointer.
        int notches = _random.Next(-12, 12);
        Tell($"turns the wheel by {notches}");
        Send(InputEvent.Moved(AnyPoint()));
        for (int i = Math.Abs(notches); i > 0; i--)
            Send(InputEvent.Wheel(Math.Sign(notches)));
    }

    private void Strike(Key key)
    {
        Tell($"presses {key}");
        Send(InputEvent.Down(key));
        Send(InputEvent.Up(key));
    }

    private void TypeNonsense()
    {
        List<InputField> fields = World.FindAll<InputField>();
        // A click gives the field the focus. Without a field in reach the text is typed all the
        // same.
        if (fields.Count > 0 && Sight.PressPoint((RectTransform)Pick(fields).Transform) is { } point)
            Click(point, "a text field");
        string text = Pick(s_typed);
        Tell($"types \"{text}\"");
        // Sent past this class's own Send, so that all characters arrive within one frame. Runes
        // keep an emoji's surrogate pair together.
        foreach (Rune character in text.EnumerateRunes())
            _game.Send(InputEvent.Typed(character.Value));
        Tick(_game.Setup.FrameSeconds);
        if (_random.Next(2) == 0)
            Strike(Key.Enter);
    }

    private void Resize()
    {
        Screen.Size = Pick(s_windowSizes);
        Tell($"makes the window {Screen.Size}");
    }

    private void Idle()
    {
        // The product of two draws favours short waits: 10 seconds on average, less than 40 at
        // most.
        double seconds = _random.NextDouble() * _random.NextDouble() * 40;
        Tell($"waits {seconds:0} s");
        Live(seconds);
    }

    private void Travel()
    {
        Tell("wants to travel");
        // An open window could cover the buttons that the journey starts with.
        LeaveWindows();
        foreach (string button in Pick(s_ways))
        {
            if (!TryClick(button))
                return;
            Live(1);
        }

        // Half a journey is where much can go wrong.
        if (_random.Next(5) == 0)
            Leave(isKilled: _random.Next(2) == 0);
    }

    /// <summary>
    /// The frame after each event keeps a press and its release apart, so the game sees both.
    /// </summary>
    private void Send(InputEvent input)
    {
        _game.Send(input);
        Tick(_game.Setup.FrameSeconds);
    }
}
