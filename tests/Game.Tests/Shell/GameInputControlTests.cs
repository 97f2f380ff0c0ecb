using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

namespace Game.Tests.Shell;

public sealed class GameInputControlTests : GameTest
{
    private static readonly Vector2 s_middle = new(640, 360);

    private readonly List<string> _told = [];
    private readonly CameraController _camera;

    public GameInputControlTests()
    {
        Screen.Size = s_middle * 2;
        new SceneObject("house").Add<GameInputControl>();
        Camera camera = new SceneObject("Main Camera").Add<Camera>();
        camera.OrthographicSize = 360;
        _camera = camera.Owner.Add<CameraController>();
        _camera.leftcap = -3000;
        _camera.rightcap = 3000;
        _camera.bottomcap = -3000;
        _camera.topcap = 3000;
        EventManager.Game.MapTapped += HandleMapTapped;
        Play(0.1);
    }

    public override void Dispose()
    {
        EventManager.Game.MapTapped -= HandleMapTapped;
        base.Dispose();
    }

    [Theory]
    [InlineData(40, "chair TouchStart, chair Tap, chair Touched")]
    [InlineData(41, "chair TouchStart, chair CanDrag, chair Drag, chair Drag, chair StopDrag")]
    public void A_touch_is_a_tap_until_it_moves(float way, string told)
    {
        Add("chair");
        Input.Push(InputEvent.Press(s_middle));
        Play(0.1);
        Input.Push(InputEvent.Moved(s_middle + new Vector2(way, 0)));
        Play(1 / 30.0);
        Input.Push(InputEvent.Release(s_middle + new Vector2(way, 0)));
        Play(0.1);
        Assert.Equal(told, string.Join(", ", _told));
    }

    [Theory]
    [InlineData(0, "chair Tap")] // without "Touched"
    [InlineData(60, "chair StopDrag")]
    public void When_the_window_loses_the_button_things_are_put_down_and_nothing_is_clicked(float way, string last)
    {
        Add("chair");
        Input.Push(InputEvent.Press(s_middle));
        Play(0.1);
        Input.Push(InputEvent.Moved(s_middle + new Vector2(way, 0)));
        Play(0.1);
        Input.Push(InputEvent.Lose(Input.Pointer));
        Play(0.1);
        Assert.Equal(last, _told[^1]);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(7)]
    [InlineData(27)]
    public void The_view_glides_on_as_far_as_it_was_thrown_however_few_pictures_are_drawn(int framesAPicture)
    {
        // In 12 frames' time, the hand throws it by 200 pixels.
        const float Pace = 200 / 12f;
        Input.Push(InputEvent.Press(s_middle));
        for (int time = framesAPicture; time < 12; time += framesAPicture)
        {
            Input.Push(InputEvent.Moved(s_middle - new Vector2(time * Pace, 0)));
            Play(Math.Min(framesAPicture, 4) / 30.0);
        }

        Input.Push(InputEvent.Release(s_middle - new Vector2(200, 0)) with { Speed = new Vector2(-Pace * 30, 0) });
        Play(5);

        float drag = 200 * _camera.mainCamera.OrthographicSize * 2 / Screen.Height;
        Assert.InRange(_camera.cameraTransform.Position.X, drag, drag * 1.4f);
    }

    [Fact]
    public void A_press_right_after_a_drop_still_lets_go()
    {
        Add("chair");
        Input.Push(InputEvent.Press(s_middle));
        Play(0.1);
        Input.Push(InputEvent.Moved(s_middle + new Vector2(60, 0)));
        Play(0.1);
        Input.Push(InputEvent.Release(Input.Pointer));
        Input.Push(InputEvent.Press(s_middle));
        Play(0.1);
        Assert.Equal(["chair StopDrag", "chair TouchStart"], _told[^2..]);
    }

    [Fact]
    public void A_declined_touch_is_passed_down_to_the_map()
    {
        Add("shadow").Skips = true;
        Touchable chair = Add("chair");
        Click();
        Assert.Equal(["shadow TouchStart", "chair TouchStart", "chair Tap", "shadow Touched", "chair Touched"], _told);

        _told.Clear();
        chair.Skips = true;
        Click();
        Assert.Equal(["shadow TouchStart", "chair TouchStart", "shadow Touched", "chair Touched", "map <0, 0>"], _told);
    }

    [Fact]
    public void The_wheel_zooms_while_something_is_carried()
    {
        Touchable chair = Add("chair");
        Input.Push(InputEvent.Press(s_middle));
        Play(0.1);
        Input.Push(InputEvent.Moved(s_middle + new Vector2(60, 0)));
        Play(0.1);
        float before = _camera.GetZoom();
        Input.Push(InputEvent.Wheel(-1));
        Play(1 / 30.0);
        // It must know at once, or it would stay behind for a moment.
        Assert.True(chair.ZoomWhenDragged < before);
    }

    [Fact]
    public void The_wheel_zooms_in_on_what_lies_under_the_pointer()
    {
        Vector2 corner = s_middle / 2;
        Input.Push(InputEvent.Moved(corner));
        Play(0.1);
        Vector2 place = _camera.MainCamera.ScreenToWorld(corner);
        Input.Push(InputEvent.Wheel(1));
        Play(0.1);
        Assert.True(_camera.GetZoom() > 1);
        Assert.InRange(Vector2.Distance(place, _camera.MainCamera.ScreenToWorld(corner)), 0, 0.1f);
    }

    [Fact]
    public void The_interface_keeps_its_touches()
    {
        Add("chair");
        Canvas canvas = Kit.Canvas("window");
        Block block = canvas.With(Kit.Dim()).Owner.GetInChildren<Block>()!;
        Click();
        Assert.Empty(_told);

        block.Owner.Tag = "TutorialBlock";
        Click();
        Assert.Equal("chair TouchStart", _told[0]);
    }

    [Theory]
    [InlineData(1)] // let go early in a frame
    [InlineData(49)]
    public void Dragging_the_ground_only_moves_the_camera_and_lets_it_glide(float lastMove)
    {
        Add("cabinet").Skips = true;
        Input.Push(InputEvent.Press(s_middle));
        Play(0.1);
        for (int way = 50; way <= 100; way += 50)
        {
            Input.Push(InputEvent.Moved(s_middle + new Vector2(way, 0)));
            Play(1 / 30.0);
        }

        float dragged = _camera.Transform.Position.X;
        Assert.True(dragged < -50);
        Input.Push(InputEvent.Release(s_middle + new Vector2(100 + lastMove, 0)) with { Speed = new Vector2(50 * 30, 0) });
        Play(1 / 30.0);
        Assert.InRange(_camera.Transform.Position.X, dragged - 50, dragged - 30);
        Play(1);
        float pixel = _camera.mainCamera.OrthographicSize * 2 / Screen.Height;
        Assert.Equal(dragged - (lastMove + 200) * pixel, _camera.Transform.Position.X, 5f);
        Assert.Equal(["cabinet TouchStart"], _told);
    }

    private void Click()
    {
        Input.Push(InputEvent.Press(s_middle));
        Input.Push(InputEvent.Release(s_middle));
        Play(0.2);
    }

    private void HandleMapTapped(Vector3 world, Vector2 screen) => _told.Add($"map <{world.X:0}, {world.Y:0}>");

    private Touchable Add(string name)
    {
        var owner = new SceneObject(name);
        owner.Add<BoxCollider>().Size = new Vector2(200, 200);
        Touchable touchable = owner.Add<Touchable>();
        touchable.Told = _told;
        return touchable;
    }

    private sealed class Touchable : Component
    {
        public bool Skips;
        public float ZoomWhenDragged;
        public List<string> Told = [];

        public void TouchStart(GameInputControl hands)
        {
            Told.Add($"{Name} TouchStart");
            if (Skips)
                hands.SkipThisObject();
        }

        public void CanDrag(GameInputControl hands)
        {
            Told.Add($"{Name} CanDrag");
            hands.ObjectIsDraggable();
        }

        public void Drag()
        {
            Told.Add($"{Name} Drag");
            ZoomWhenDragged = CameraController.instance!.GetZoom();
        }

        public void Touched() => Told.Add($"{Name} Touched");

        public void Tap() => Told.Add($"{Name} Tap");

        public void StopDrag() => Told.Add($"{Name} StopDrag");
    }
}
