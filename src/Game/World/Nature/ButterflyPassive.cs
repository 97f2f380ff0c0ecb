using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>A butterfly that flutters over the island in short bursts on dry days. Children chase it.</summary>
public sealed class ButterflyPassive : InteractiveObject
{
    private const float Thrust = 50, Damping = 0.8f, WidestTurn = 90;
    private const float DepthOffset = -50;
    private const float BeatSeconds = 0.25f, WingFramesPerSecond = 12;
    private const int LongestPause = 5, WingFrames = 4;
    private const float SecondsToVanish = 2;

    private static readonly Colour[] s_colours = [new(1, 0, 0), new(0, 0, 1), new(0, 1, 0), new(1, 0.92156863f, 0.015686275f)];

    /// <summary>A source of their own, so that the scenery doesn't change what the household does.</summary>
    private static readonly RandomSource s_random = new("butterflies");

    private Sprite?[] _wings = [], _markings = [];

    /// <summary>Pale, and not tinted like the wings.</summary>
    private SpriteRenderer _pattern = null!;

    private Vector3 currentVelocity;
    private float currentRotation, flutterTimer, _wingFrame, _opacity;

    public override string ObjectType => "Butterfly";

    /// <summary>They hide at night and in bad weather.</summary>
    public static bool AreOut => WeatherManager.IsNice && !LightSourceManager.IsNight;

    private static Bounds Range => CameraController.instance!.GetWorldBounds();

    internal static void Create(Transform parent)
    {
        var owner = new SceneObject("Butterfly", parent);
        SpriteRenderer wings = new SceneObject("Wings", owner.Transform).Add<SpriteRenderer>();
        owner.Add(new ButterflyPassive
        {
            identifier = nameof(ButterflyPassive),
            mySprite = wings,
            _pattern = new SceneObject("Markings", wings.Transform).Add<SpriteRenderer>(),
            _wings = Frames("Butterfly"),
            _markings = Frames("ButterflyMarkings"),
        });
    }

    private static Sprite?[] Frames(string name) =>
        [.. Enumerable.Range(0, WingFrames).Select(frame => SpriteCache.Find($"effect_{name}_{frame}"))];

    public void WingThrust()
    {
        // One that has strayed from the island heads back.
        Vector3 home = Range.Centre - Transform.Position;
        bool hasStrayed = MathF.Abs(home.X) > Range.Extents.X || MathF.Abs(home.Y) > Range.Extents.Y;
        float heading = hasStrayed ? float.RadiansToDegrees(MathF.Atan2(-home.X, home.Y)) : currentRotation + Spread() * WidestTurn;
        currentRotation = (heading + 360) % 360;
        mySprite!.Transform.LocalAngles = new Vector3(0, 0, currentRotation);
        currentVelocity = Utils.FromZAngle(currentRotation) * Thrust;
    }

    protected override void OnSetup()
    {
        Transform.Position = Range.Centre + Range.Extents * new Vector3(Spread(), Spread(), 0);
        mySprite!.Colour = s_colours[s_random.Next(0, s_colours.Length)].WithAlpha(0);
        mySprite.SortingOrder = Scenery.FloorOrder;
        _pattern.SortingOrder = Scenery.FloorOrder;
        _pattern.Colour = Colour.White.WithAlpha(0);
        _pattern.Transform.LocalPosition = new Vector3(0, 0, -0.001f);
    }

    protected override void OnFrame()
    {
        Transform.Position += currentVelocity * Clock.Delta;
        SetZ(DepthOffset);
        // Like the rain, it passes behind the rooms.
        Transform.DepthShift = -PictureDesign.WeatherOrder - Transform.Position.Z;
        currentVelocity *= MathF.Max(0, 1 - Damping * Clock.Delta);
        _wingFrame = (_wingFrame + currentVelocity.LengthSquared() / 1000 * WingFramesPerSecond * Clock.Delta) % WingFrames;
        mySprite!.Sprite = _wings[(int)_wingFrame];
        _pattern.Sprite = _markings[(int)_wingFrame];
        ComeAndGo();

        flutterTimer -= Clock.Delta;
        if (flutterTimer > 0)
            return;
        flutterTimer = s_random.Next(1, LongestPause + 1) * BeatSeconds;
        WingThrust();
    }

    private void ComeAndGo()
    {
        float opacity = Math.Clamp(_opacity + (AreOut ? 1 : -1) * Clock.Delta / SecondsToVanish, 0, 1);
        if (opacity == _opacity)
            return;
        _opacity = opacity;
        mySprite!.Colour = mySprite.Colour with { A = _opacity };
        _pattern.Colour = _pattern.Colour with { A = _opacity };
    }

    /// <returns>From -1 to 1.</returns>
    private static float Spread() => (float)s_random.NextDouble() * 2 - 1;
}
