using System.Numerics;
using Engine.Assets;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>One layer of a shape: a filled or stroked path.</summary>
/// <param name="Path">SVG path data: M, L, H, V, Q, C and Z, lower case for relative coordinates. y points down.</param>
/// <param name="Grow">How far a filled path reaches beyond its outline, with round corners.</param>
/// <param name="Line">Stroke width; 0 fills the path.</param>
public readonly record struct ShapeLayer(Colour Colour, string Path, float Grow = 0, float Line = 0);

/// <summary>
/// Small vector graphics of the UI itself: ribbon ends, bubble tails, arrows. They are rasterised at their on-screen size. Images of game
/// objects come from the content instead.
/// </summary>
public sealed class Shape(params ShapeLayer[] layers)
{
    private readonly Dictionary<int, Sprite> _pictures = [];
    private Outline[]? _outlines;

    /// <summary>Its bounds, in units from its origin, y up.</summary>
    public Rect Area
    {
        get
        {
            Rect area = Outlines[0].Area;
            foreach (Outline outline in Outlines)
                area = area.Union(outline.Area);
            return area;
        }
    }

    private Outline[] Outlines => _outlines ??= [.. layers.Select(l => new Outline(l))];

    internal Sprite Draw(float scale)
    {
        int key = (int)MathF.Round(scale * 64);
        if (!_pictures.TryGetValue(key, out Sprite? picture))
            _pictures[key] = picture = Rasterise(scale);
        return picture;
    }

    private Sprite Rasterise(float scale)
    {
        Rect area = Area;
        int left = (int)MathF.Floor(area.X * scale) - 1, top = (int)MathF.Floor(-area.MaxY * scale) - 1;
        int width = (int)MathF.Ceiling(area.MaxX * scale) + 1 - left, height = (int)MathF.Ceiling(-area.Y * scale) + 1 - top;
        var pixels = new Vector4[width * height];
        foreach (Outline outline in Outlines)
        {
            Vector4 light = new Vector4(outline.Colour.R, outline.Colour.G, outline.Colour.B, 1) * outline.Colour.A;
            for (int i = 0, run; i < pixels.Length; i += run)
            {
                var at = new Vector2(left + i % width + 0.5f, top + i / width + 0.5f);
                float distance = outline.Distance(at / scale) * scale, cover = Math.Clamp(0.5f - distance, 0, 1);
                // Up to the next edge, all pixels of the row are covered alike.
                run = Math.Clamp((int)MathF.Abs(distance), 1, width - i % width);
                if (cover > 0)
                    foreach (ref Vector4 pixel in pixels.AsSpan(i, run))
                        pixel = light * cover + pixel * (1 - light.W * cover);
            }
        }

        // The pivot is the origin, so that the sprite is positioned correctly wherever its rectangle begins.
        var pivot = new Vector2(-left / (float)width, (height + top) / (float)height);
        return Sprite.FromPixels("shape", width, height, Surface.ToBytes(pixels), pivot: pivot, flags: SpriteFlags.NoMipmaps);
    }

    /// <summary>A layer's path, flattened into line segments.</summary>
    private sealed class Outline
    {
        private readonly List<(Vector2 From, Vector2 To)> _edges = [];
        private readonly float _grow;
        private readonly bool _isLine;

        public Outline(ShapeLayer layer)
        {
            Colour = layer.Colour;
            _isLine = layer.Line > 0;
            _grow = _isLine ? layer.Line / 2 : layer.Grow;
            new PathReader(layer.Path, _isLine, (from, to) => _edges.Add((from, to))).Read();
            Vector2 min = new(float.MaxValue), max = new(float.MinValue);
            foreach ((Vector2 from, Vector2 to) in _edges)
            {
                min = Vector2.Min(min, Vector2.Min(from, to));
                max = Vector2.Max(max, Vector2.Max(from, to));
            }

            Area = Rect.FromCorners(min.X - _grow, -max.Y - _grow, max.X + _grow, -min.Y + _grow);
        }

        public Colour Colour { get; }

        public Rect Area { get; }

        /// <summary>Signed distance from the path; negative inside.</summary>
        public float Distance(Vector2 point)
        {
            float nearest = float.MaxValue;
            bool isInside = false;
            foreach ((Vector2 from, Vector2 to) in _edges)
            {
                Vector2 along = to - from, away = point - from;
                float share = Math.Clamp(Vector2.Dot(away, along) / MathF.Max(along.LengthSquared(), 1e-6f), 0, 1);
                nearest = MathF.Min(nearest, (away - along * share).LengthSquared());
                if (from.Y > point.Y != to.Y > point.Y && point.X < from.X + (point.Y - from.Y) / along.Y * along.X)
                    isInside = !isInside;
            }

            float distance = MathF.Sqrt(nearest);
            return (isInside && !_isLine ? -distance : distance) - _grow;
        }
    }
}
