extern alias Game;

using System.Numerics;
using System.Security.Cryptography;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using PictureDesign = Game::PictureDesign;

namespace ContentBuilder.Scenes.Painting;

/// <summary>When a picture is seen: while one of "With", all of "Needs" and none of "Without" stand.</summary>
internal sealed record Condition(string[] With, string[] Needs, string[] Without)
{
    public static readonly Condition Always = new([], [], []);

    public static Condition While(params string[] rooms) => new(rooms, [], []);
}

/// <summary>Collects the pictures of a scene. Equal ones share their sprite.</summary>
internal sealed class ScenePictureCatalog(BuildContext context, string scene)
{
    private const float PixelsPerUnit = 2;

    private readonly List<(int Place, PictureDesign Picture)> _pictures = [];
    private readonly HashSet<string> _sprites = [];
    private readonly List<Action> _work = [];
    private readonly Lock _gate = new();
    private int _count;

    /// <summary>In the order in which they were asked for.</summary>
    public IReadOnlyList<PictureDesign> Finish()
    {
        Parallel.ForEach(_work, work => work());
        return [.. _pictures.OrderBy(entry => entry.Place).Select(entry => entry.Picture)];
    }

    /// <summary>Something flat on the ground.</summary>
    /// <param name="order">Higher ones cover lower ones.</param>
    public void Lay(string name, Vector2 at, int order, Condition condition, Action<SceneBrush> paint) =>
        Add(name, paint, new PictureDesign { Frames = [], At = at, Order = order, With = condition.With, Needs = condition.Needs, Without = condition.Without });

    /// <summary>Something that stands, and may hide what is behind it.</summary>
    /// <param name="corner">North corner of its ground, from its place.</param>
    /// <param name="size">Length of its ground along the two diagonals.</param>
    public void Stand(string name, Vector2 at, Vector2 corner, Vector2 size, Condition condition, Action<SceneBrush> paint) =>
        Add(name, paint, new PictureDesign { Frames = [], At = at, Corner = corner, Size = size, With = condition.With, Needs = condition.Needs, Without = condition.Without });

    /// <summary>Something whose sprite another step makes.</summary>
    public void Add(PictureDesign picture)
    {
        lock (_gate)
            _pictures.Add((_count++, picture));
    }

    private void Add(string name, Action<SceneBrush> paint, PictureDesign design)
    {
        var place = _count++;
        _work.Add(() =>
        {
            using var painter = new SvgPainter(PixelsPerUnit);
            paint(new SceneBrush(painter, design.At));
            var picture = painter.Finish();
            if (picture.IsEmpty)
                return;
            var sprite = Store(name, picture);
            lock (_gate)
                _pictures.Add((place, design with { Frames = [sprite] }));
        });
    }

    private string Store(string name, Picture picture)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(BitConverter.GetBytes(picture.Left));
        hash.AppendData(BitConverter.GetBytes(picture.Top));
        hash.AppendData(BitConverter.GetBytes(picture.Width));
        hash.AppendData(picture.Pixels);
        var sprite = $"{scene}_{name}_{Convert.ToHexStringLower(hash.GetHashAndReset())[..8]}";
        lock (_gate)
            if (!_sprites.Add(sprite))
                return sprite;
        context.AddSprite(sprite, picture);
        return sprite;
    }
}
