extern alias Game;

using System.Numerics;
using System.Security.Cryptography;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using PictureDesign = Game::PictureDesign;

namespace ContentBuilder.Scenes.Painting;

/// <summary>A sprite is visible while one of the rooms in "With", all in "Needs" and none in "Without" are built.</summary>
internal sealed record Condition(string[] With, string[] Needs, string[] Without)
{
    public static readonly Condition Always = new([], [], []);

    public static Condition While(params string[] rooms) => new(rooms, [], []);
}

/// <summary>Collects the images of a scene. Identical ones share a sprite.</summary>
/// <param name="land">
/// Snow lies on what stands on it, but not on the sand itself, nor on ways across it. Trips have none: their drawings show any snow.
/// </param>
internal sealed class ScenePictureCatalog(BuildContext context, string scene, LandscapeFile land)
{
    private const float PixelsPerUnit = 2;

    private readonly Vector2[] _lawn = Curves.Smooth(Curves.Points(land.Grass), isClosed: true);
    private readonly Vector2[][] _shores =
        [.. land.Islets.Prepend(land.Shore).Select(shore => Curves.Smooth(Curves.Points(shore), isClosed: true))];
    private readonly List<(int Place, PictureDesign Picture)> _pictures = [];
    private readonly HashSet<string> _sprites = [];
    private readonly List<Action> _work = [];
    private readonly Lock _gate = new();
    private int _count;

    /// <summary>In the order in which they were added.</summary>
    public IReadOnlyList<PictureDesign> Finish()
    {
        Parallel.ForEach(_work, work => work());
        return [.. _pictures.OrderBy(entry => entry.Place).Select(entry => entry.Picture)];
    }

    /// <summary>Adds an image that is flat on the ground.</summary>
    /// <param name="order">Higher ones cover lower ones.</param>
    /// <param name="slab">Of a raised floor: the height of its sides.</param>
    /// <param name="paintSnow">Paints what covers it while it snows, if that isn't a blanket of snow.</param>
    /// <param name="steps">The far and the near corner of each flight of steps that it shows.</param>
    public void Lay(
        string name,
        Vector2 at,
        int order,
        Condition condition,
        Action<SceneBrush> paint,
        bool isSunlight = false,
        float slab = 0,
        Action<SceneBrush>? paintSnow = null,
        IReadOnlyList<Vector2>? steps = null) =>
        Add(name, paint, new PictureDesign
        {
            Frames = [],
            At = at,
            Order = order,
            IsSunlight = isSunlight,
            TakesSnow = order < PictureDesign.WeatherOrder && paintSnow is null
                && (slab > 0 || Engine.Polygons.Contains(_lawn, at)),
            Slab = slab,
            Steps = steps ?? [],
            With = condition.With,
            Needs = condition.Needs,
            Without = condition.Without,
        }, paintSnow: paintSnow);

    /// <summary>Adds an upright image, which may hide what is behind it.</summary>
    /// <param name="corner">The north corner of its footprint, relative to its position.</param>
    /// <param name="size">The size of its footprint along the two diagonals.</param>
    /// <param name="paintNight">Paints what covers it at night.</param>
    /// <param name="paintSnow">Paints what covers it while it snows.</param>
    /// <param name="paintHangings">Paints what covers it until something else hangs there.</param>
    /// <param name="hangingsAt">Where that is, at the foot of the wall.</param>
    public void Stand(
        string name,
        Vector2 at,
        Vector2 corner,
        Vector2 size,
        Condition condition,
        Action<SceneBrush> paint,
        Action<SceneBrush>? paintNight = null,
        Action<SceneBrush>? paintSnow = null,
        Action<SceneBrush>? paintHangings = null,
        IReadOnlyList<Vector2>? hangingsAt = null,
        bool isTree = false,
        bool takesSnow = true) =>
        Add(name, paint, new PictureDesign
        {
            Frames = [],
            At = at,
            Corner = corner,
            Size = size,
            IsTree = isTree,
            HangingsAt = hangingsAt ?? [],
            TakesSnow = takesSnow && Array.Exists(_shores, shore => Engine.Polygons.Contains(shore, at)),
            With = condition.With,
            Needs = condition.Needs,
            Without = condition.Without,
        }, paintNight, paintSnow, paintHangings);

    /// <summary>Adds an image whose sprite is built by another step.</summary>
    public void Add(PictureDesign picture)
    {
        lock (_gate)
            _pictures.Add((_count++, picture));
    }

    private void Add(
        string name,
        Action<SceneBrush> paint,
        PictureDesign design,
        Action<SceneBrush>? paintNight = null,
        Action<SceneBrush>? paintSnow = null,
        Action<SceneBrush>? paintHangings = null)
    {
        int place = _count++;
        _work.Add(() =>
        {
            string sprite = Paint(name, design.At, paint);
            if (sprite.Length == 0)
                return;
            PictureDesign picture = design with
            {
                Frames = [sprite],
                AtNight = Cover("night", paintNight),
                InSnow = Cover("snow", paintSnow),
                Hangings = Cover("hangings", paintHangings),
            };
            lock (_gate)
                _pictures.Add((place, picture));
        });

        string Cover(string part, Action<SceneBrush>? paintCover) =>
            paintCover is null ? "" : Paint($"{name}-{part}", design.At, paintCover);
    }

    /// <returns>The sprite's name, or "" if nothing was painted.</returns>
    private string Paint(string name, Vector2 at, Action<SceneBrush> paint)
    {
        using var painter = new SvgPainter(PixelsPerUnit);
        paint(new SceneBrush(painter, at));
        Picture picture = painter.Finish();
        return picture.IsEmpty ? "" : Store(name, picture);
    }

    private string Store(string name, Picture picture)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(BitConverter.GetBytes(picture.Left));
        hash.AppendData(BitConverter.GetBytes(picture.Top));
        hash.AppendData(BitConverter.GetBytes(picture.Width));
        hash.AppendData(picture.Pixels);
        string sprite = $"{scene}_{name}_{Convert.ToHexStringLower(hash.GetHashAndReset())[..8]}";
        lock (_gate)
            if (!_sprites.Add(sprite))
                return sprite;
        context.AddSprite(sprite, picture);
        return sprite;
    }
}
