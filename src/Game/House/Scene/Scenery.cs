using System.Numerics;
using Engine;
using Engine.Drawing;
using Navigation;

/// <summary>Non-interactive scenery: land, floors, walls, trees. Much of it depends on which rooms are active.</summary>
public sealed class Scenery : Component
{
    /// <summary>Floors are drawn below shadows, and shadows below upright objects.</summary>
    internal const int FloorOrder = -2;

    internal const int LandOrder = -3;

    /// <summary>Duration in which sunlight and darkness come and go, in seconds.</summary>
    private const float Fade = 2;

    /// <summary>Duration in which snow covers the land, and in which it melts, in seconds.</summary>
    internal const float SnowTime = 30;

    /// <summary>How much of the night's darkness the windows show by day in rain and fog.</summary>
    private const float GreySky = 0.35f;

    /// <summary>The share of a tree's width that reaches beyond its ground on each side.</summary>
    private const float CrownShare = 0.17f;

    /// <summary>Half the width of a picture that belongs to a wall.</summary>
    private const float HangingReach = 17;

    private static readonly SceneInstance<Scenery> s_instance = new();

    private readonly List<(SceneObject Picture, PictureDesign Design)> _changing = [];
    private readonly List<(SceneObject Picture, GroundBox Ground)> _steps = [];
    private readonly List<SpriteRenderer> _sunlight = [], _darkness = [], _whiteness = [];
    private readonly List<(SpriteRenderer Picture, IReadOnlyList<Vector2> At)> _hangings = [];
    private float _sun = 1, _night, _snow, _storm;

    /// <summary>The first frames show the hour and the weather as they are; the night is known from the second on.</summary>
    private int _frames, _roomChanges;

    /// <summary>How much snow lies outside, from 0 to 1; none where no land is.</summary>
    internal static float SnowOutside => s_instance.Value?._snow ?? 0;

    /// <summary>Rises when rooms come or go, and with them the roofs.</summary>
    internal static int RoomChanges => s_instance.Value?._roomChanges ?? 0;

    /// <summary>The ground of all steps before doors and decks.</summary>
    internal static IEnumerable<GroundBox> Steps =>
        s_instance.Value?._steps.Where(static steps => steps.Picture.ActiveInHierarchy).Select(static steps => steps.Ground) ?? [];

    /// <summary>Whether snow lies in any weather.</summary>
    public bool IsSnowy { get; init; }

    /// <summary>How strongly a storm shakes the trees, from 0 to 1.</summary>
    internal float Storm => _storm;

    /// <summary>How much of the land the snow covers, from 0 to 1.</summary>
    internal float Snow => _snow;

    internal void Add(PictureDesign design)
    {
        var owner = new SceneObject(design.Frames[0], Transform);
        owner.Transform.Position = new Vector3(design.At, -design.Order);
        owner.Transform.LocalScale = new Vector3(design.IsMirrored ? -design.Scale : design.Scale, design.Scale, 1);
        var renderer = (SnowyRenderer)owner.Add(design.IsTree ? new TreeRenderer { Scenery = this } : new SnowyRenderer());
        renderer.Layer = !design.TakesSnow ? null : design.Size == Vector2.Zero ? SnowLayer.Flat(design.Slab) : SnowLayer.Caps;
        renderer.Sprite = SpriteCache.Find(design.Frames[0]);
        Rect drawn = renderer.Sprite?.Drawn ?? default;
        if (design.Size == Vector2.Zero)
            renderer.SortingOrder = FloorOrder;
        else
            owner.Add(new Standing
            {
                Corner = design.Corner,
                Size = design.Size,
                Top = drawn.MaxY * design.Scale - design.Corner.Y,
                Overhang = design.IsTree ? drawn.Width * design.Scale * CrownShare : 0,
                IsScenery = true,
            });
        if (design.Frames.Count > 1)
            AddFilm(owner, design);
        _steps.AddRange(design.Steps.Chunk(2).Select(corners => (owner, GroundBox.Between(corners[0], corners[1]))));
        if (design.IsSunlight)
            _sunlight.Add(renderer);
        if (design.InSnow.Length > 0)
            _whiteness.Add(Cover(renderer, design.InSnow, ObjectLook.Layer / 4, _snow));
        if (design.Hangings.Length > 0)
            _hangings.Add((Cover(renderer, design.Hangings, ObjectLook.Layer / 4, alpha: 1), design.HangingsAt));
        if (design.AtNight.Length > 0)
            _darkness.Add(Cover(renderer, design.AtNight, ObjectLook.Layer / 2, _night));
        if (design.With.Count + design.Needs.Count + design.Without.Count == 0)
            return;
        // Until the rooms have loaded.
        owner.SetActive(false);
        _changing.Add((owner, design));
    }

    protected override void OnWake() => s_instance.Set(this);

    // People are placed right after that, and not in a wall.
    protected override void OnEnabled()
    {
        RoomManager.OnRoomsStamped += Update;
        FMapGridAdder.OnFurnitureLaid += MakeRoomOnWalls;
    }

    protected override void OnFrame()
    {
        _frames++;
        bool isNight = LightSourceManager.IsNight, isSnowing = WeatherManager.Current == EWeather.Snowing;
        FadeTo(!isNight && WeatherManager.Current == EWeather.Sunny ? 1 : 0, ref _sun, _sunlight);
        FadeTo(isNight ? 1 : WeatherManager.IsNice || isSnowing ? 0 : GreySky, ref _night, _darkness);
        FadeTo(isSnowing || IsSnowy ? 1 : 0, ref _snow, _whiteness, SnowTime);
        FadeTo(WeatherManager.Current == EWeather.Stormy ? 1 : 0, ref _storm, []);
    }

    protected override void OnDisabled()
    {
        RoomManager.OnRoomsStamped -= Update;
        FMapGridAdder.OnFurnitureLaid -= MakeRoomOnWalls;
    }

    private void Update()
    {
        _roomChanges++;
        HashSet<string> standing = [];
        if (RoomManager.instance is { } manager)
        {
            standing.UnionWith(manager.rooms.Where(room => room.IsRoomActive()).Select(room => room.roomID));
            standing.UnionWith(manager.outerWalls.Where(wall => wall.Owner.ActiveInHierarchy).Select(wall => wall.identifier));
        }

        foreach ((SceneObject picture, PictureDesign design) in _changing)
            picture.SetActive((design.With.Count == 0 || design.With.Any(standing.Contains))
                && design.Needs.All(standing.Contains) && !design.Without.Any(standing.Contains));
        HvGrid.Instance.MarkScenery();
    }

    /// <summary>What the household hangs up takes the place of the pictures that belong to the wall.</summary>
    private void MakeRoomOnWalls()
    {
        GroundBox[] hung = [.. DepthOrder.Things.Where(static thing => thing is { HangsOnWall: true, TakesGround: true })
            .Select(static thing => thing.Ground)];
        foreach ((SpriteRenderer picture, IReadOnlyList<Vector2> places) in _hangings)
            picture.Enabled = !places.Any(place =>
                Array.Exists(hung, ground => Vector2.Distance(ground.Nearest(place), place) < HangingReach));
    }

    private void FadeTo(float target, ref float alpha, List<SpriteRenderer> pictures, float seconds = Fade)
    {
        float step = _frames < 3 ? 1 : Clock.Delta / seconds, next = Math.Clamp(target, alpha - step, alpha + step);
        if (next == alpha)
            return;
        alpha = next;
        foreach (SpriteRenderer picture in pictures)
            picture.Colour = Colour.White.WithAlpha(next);
    }

    private static SpriteRenderer Cover(SpriteRenderer picture, string sprite, float height, float alpha)
    {
        SpriteRenderer cover = new SceneObject(sprite, picture.Transform).Add<SpriteRenderer>();
        cover.SortingOrder = picture.SortingOrder;
        cover.Transform.LocalPosition = new Vector3(0, 0, -height);
        cover.Sprite = SpriteCache.Find(sprite);
        cover.Colour = Colour.White.WithAlpha(alpha);
        return cover;
    }

    private static void AddFilm(SceneObject owner, PictureDesign design)
    {
        SceneryFlipbook film = owner.Add<SceneryFlipbook>();
        film.Frames = [.. design.Frames.Select(SpriteCache.Find)];
        film.FramesPerSecond = design.FramesPerSecond;
    }
}
