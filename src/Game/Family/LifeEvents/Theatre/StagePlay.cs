using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Rigs;

namespace Screens;

/// <summary>A scene with its actors and its camera. It is placed in the world, out of view of all other cameras.</summary>
internal sealed class StagePlay : Component
{
    /// <summary>Figures are drawn smaller than the stage's sprites.</summary>
    private const float FigureSize = 3.9f;

    /// <summary>How far the camera zooms in, and over how many seconds.</summary>
    private const float Approach = 0.05f, ApproachSeconds = 9;

    private const int Before = 100;

    private static readonly Vector3 s_place = new(0, -20000, 0);

    private float _time;
    private float _height;

    public Camera Camera { get; private init; } = null!;

    /// <summary>Whether all its pictures are loaded. Until then the stage is empty, so that nobody is seen half dressed.</summary>
    public bool IsReady { get; private set; }

    public static StageDesign? FindDesign(string scene) => AssetBundleManager.ReadJson<StageDesign>("stage_" + scene);

    /// <param name="design">Null for an empty stage.</param>
    public static StagePlay Begin(string name, StageDesign? design, StageCast cast) => World.Compose(() =>
    {
        var owner = new SceneObject("Play " + name);
        World.Keep(owner);
        owner.Transform.Position = s_place;
        design ??= new StageDesign { Size = new Vector2(1280, 720) };
        for (int i = 0; i < design.Layers.Count; i++)
            AddPicture(owner.Transform, design.Layers[i], i == 0 ? 0 : Before + i);
        AddActors(owner.Transform, design, cast);
        if (design.Confetti.Length > 0)
            StageConfetti.Add(owner.Transform, Kit.FindPicture(design.Confetti), design.Size.Y, Before + design.Layers.Count);
        if (design.Portrait is { } frame && cast.Portrait is { } face)
            AddPortrait(owner.Transform, frame, face);

        Camera camera = new SceneObject("Camera", owner.Transform).Add<Camera>();
        camera.Subject = owner.Transform;
        camera.Background = Theme.Night;
        camera.Transform.LocalPosition = new Vector3(design.Size.X / 2, -design.Size.Y / 2, 0);
        return (StagePlay)owner.Add(new StagePlay { Camera = camera, _height = design.Size.Y / 2 });
    });

    protected override void OnWake()
    {
        Camera.OrthographicSize = _height;
        Camera.CullingMask = 0;
    }

    protected override void OnFrame()
    {
        if (!IsReady && RequestPictures())
        {
            IsReady = true;
            Camera.CullingMask = Layers.Everything;
        }

        _time = MathF.Min(_time + Clock.UnscaledDelta / ApproachSeconds, 1);
        Camera.OrthographicSize = _height * (1 - Approach * Mathfx.SmoothStep01(_time));
    }

    private bool RequestPictures()
    {
        bool isReady = true;
        foreach (SpriteRenderer picture in Owner.GetAllInChildren<SpriteRenderer>())
            isReady &= picture.Sprite is not { } sprite || TexturePages.Request(sprite);
        foreach (FigureRenderer actor in Owner.GetAllInChildren<FigureRenderer>())
            isReady &= actor.Figure.RequestSprites();
        return isReady;
    }

    private static void AddPicture(Transform stage, string name, int order)
    {
        SpriteRenderer picture = new SceneObject(name, stage).Add<SpriteRenderer>();
        picture.Sprite = Kit.FindPicture(name);
        picture.SortingOrder = order;
    }

    private static void AddPortrait(Transform stage, StageRoom frame, Sprite face)
    {
        SpriteRenderer picture = new SceneObject("Portrait", stage).Add<SpriteRenderer>();
        picture.Sprite = face;
        float size = MathF.Min(frame.Size.X / face.Full.Width, frame.Size.Y / face.Full.Height);
        picture.Transform.LocalScale = new Vector3(size, size, 1);
        picture.Transform.LocalPosition = new Vector3(
            frame.At.X + frame.Size.X / 2 - face.Full.Centre.X * size, -frame.At.Y - frame.Size.Y - face.Full.Y * size, 0);
    }

    private static void AddActors(Transform stage, StageDesign design, StageCast cast)
    {
        var roles = new Dictionary<string, int>();
        List<(StagePerson Part, StageLook Look)> actors = [];
        // The design names the main roles first.
        foreach (StagePerson person in design.People)
        {
            int number = roles[person.Role] = roles.GetValueOrDefault(person.Role) + 1;
            if (cast.Find(person.Role, number) is { } look)
                actors.Add((person, look));
        }

        StagePerson[] carriers = [.. actors.Select(static actor => actor.Part).Where(static part => part.Carries.Length > 0)];
        int order = 1;
        // Actors lower on the screen are drawn in front.
        foreach ((StagePerson part, StageLook look) in actors.OrderBy(static actor => actor.Part.At.Y))
        {
            NewbornLook[] babies = [.. cast.Newborns.Where((_, i) => carriers.Length > 0 && carriers[i % carriers.Length] == part)];
            StageActor.Add(stage, part, look, babies, FigureSize, order++);
        }
    }
}
