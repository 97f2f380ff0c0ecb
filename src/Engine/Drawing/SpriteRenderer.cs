using System.Collections.Immutable;
using System.Numerics;

namespace Engine.Drawing;

/// <summary>Draws a sprite at its object's position.</summary>
public class SpriteRenderer : Renderer
{
    private Sprite? _sprite, _shown;
    private Matrix4x4 _place;
    private Rect _area, _drawnArea;
    private bool _isMeasured;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            _sprite = value;
            _isMeasured = false;
        }
    }

    public Colour Colour { get; set; } = Colour.White;

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>An outline around the sprite; null by default.</summary>
    public Outline? Outline { get; set; }

    public override Rect Area
    {
        get
        {
            Measure();
            return _area;
        }
    }

    public override Rect DrawnArea
    {
        get
        {
            Measure();
            return _drawnArea;
        }
    }

    /// <summary>
    /// How far a point of the world is from what the sprite shows: 0 where it is opaque, and hardly more in a gap that it surrounds, such
    /// as the glass of a shower.
    /// </summary>
    public float DistanceTo(Vector2 point)
    {
        ImmutableArray<Vector2[]> outlines = _sprite?.Outlines ?? [];
        Vector2 local = Transform.ToLocalPoint(new Vector3(point, Transform.Position.Z)).AsVector2()
            * new Vector2(FlipX ? -1 : 1, FlipY ? -1 : 1);
        return Polygons.Contains(outlines.AsSpan(), local) ? 0
            : outlines.IsEmpty ? float.MaxValue
            : outlines.Any(outline => Polygons.Contains(outline, local)) ? float.Epsilon
            : outlines.Min(outline => Polygons.Distance(outline, local)) * MathF.Abs(Transform.Scale.Y);
    }

    protected internal override void Draw(DrawList list, in Matrix3x2 place)
    {
        if (_sprite is null || Colour.A <= 0)
        {
            _shown = null;
            return;
        }

        Matrix3x2 flipped = Flip(place);
        if (Outline is { IsShown: true } outline)
            outline.Draw(list, _sprite, flipped);
        list.Sprite(_sprite, flipped, Colour.Packed);
        // Until a new sprite has loaded, the last one stays. Otherwise things would vanish for a moment.
        if (!_sprite.IsMissing)
            _shown = _sprite;
        else if (_shown is { IsMissing: false })
            list.Sprite(_shown, flipped, Colour.Packed);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        _shown = null;
    }

    protected Matrix3x2 Flip(in Matrix3x2 place) =>
        FlipX || FlipY ? Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1) * place : place;

    private void Measure()
    {
        Matrix4x4 world = Transform.ToWorld;
        if (_isMeasured && world == _place)
            return;
        _place = world;
        _isMeasured = true;
        Matrix3x2 place = InterpolatedPosition.Flat(world);
        _area = Place(_sprite?.Full ?? default, place);
        _drawnArea = Place(_sprite?.Drawn ?? default, place);
    }

    private Rect Place(Rect box, in Matrix3x2 place)
    {
        if (FlipX)
            box.X = -box.MaxX;
        if (FlipY)
            box.Y = -box.MaxY;
        Vector2 centre = Vector2.Transform(box.Centre, place), half = box.Size / 2;
        var reach = new Vector2(
            MathF.Abs(place.M11) * half.X + MathF.Abs(place.M21) * half.Y, MathF.Abs(place.M12) * half.X + MathF.Abs(place.M22) * half.Y);
        return Rect.FromCorners(centre - reach, centre + reach);
    }
}
