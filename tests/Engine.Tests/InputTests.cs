using System.Numerics;

namespace Engine.Tests;

public sealed class InputTests : IDisposable
{
    public void Dispose() => World.Clear();

    [Fact]
    public void A_click_within_one_frame_is_seen_as_press_and_release()
    {
        var at = new Vector2(10, 20);
        Input.Push(InputEvent.Moved(at));
        Input.Push(InputEvent.Press(at));
        Input.Push(InputEvent.Release(at));
        Input.Push(InputEvent.Press(at));

        var seen = new List<string>();
        for (int i = 0; i < 5; i++)
        {
            World.Tick(0.03f);
            seen.Add($"{string.Join(',', Input.Touches.Select(t => t.Phase))} {Input.IsButtonHeld(0)}");
        }

        Assert.Equal(["Began True", "Ended False", "Began True", "Stationary True", "Stationary True"], seen);
    }

    [Fact]
    public void A_drag_keeps_its_start_position()
    {
        Input.Push(InputEvent.Press(new Vector2(10, 20)));
        Input.Push(InputEvent.Moved(new Vector2(15, 20)));
        Input.Push(InputEvent.Moved(new Vector2(60, 20)));
        World.Tick(0.03f);
        Assert.Equal(new Touch(0, TouchPhase.Began, new Vector2(10, 20), Vector2.Zero), Assert.Single(Input.Touches));
        World.Tick(0.03f);
        Assert.Equal(new Touch(0, TouchPhase.Moved, new Vector2(60, 20), new Vector2(50, 0)), Assert.Single(Input.Touches));
    }

    [Fact]
    public void Keys_and_typed_text_arrive_in_order()
    {
        Input.Push(InputEvent.Down(Key.Escape));
        Input.Push(InputEvent.Typed('a'));
        Input.Push(InputEvent.Typed(0x1F600));
        Input.Push(InputEvent.Up(Key.Escape));
        World.Tick(0.03f);
        Assert.True(Input.WentDown(Key.Escape));
        Assert.Equal("a\U0001F600", Input.Typed);
        World.Tick(0.03f);
        Assert.True(Input.WentUp(Key.Escape));
        Assert.False(Input.IsHeld(Key.Escape));
        Assert.Equal("", Input.Typed);
    }
}
