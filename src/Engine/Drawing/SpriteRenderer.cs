using System.Numerics;

namespace Engine.Drawing;

/// <summary>Draws a sprite at its object's position.</summary>
public class SpriteRenderer : Renderer
{
    private Sprite? _sprite;
    private Matrix4x4 _place;
    private Rect _area;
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
            Matrix4x4 place = Transform.ToWorld;
            if (!_isMeasured || place != _place)
            {
                _place = place;
                _area = Measure(InterpolatedPosition.Flat(place));
                _isMeasured = true;
            }

            return _area;
        }
    }

    protected internal override void Draw(DrawList list, in Matrix3x2 place)
    {
        if (_sprite is null || Colour.A <= 0)
            return;
        Matrix3x2 flipped = FlipX || FlipY ? Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1) * place : place;
        if (Outline is { IsShown: true } outline)
            outline.Draw(list, _sprite, flipped);
        list.Sprite(_sprite, flipped, Colour.Packed);
    }

    private Rect Measure(in Matrix3x2 place)
    {
        if (_sprite is null)
            return new Rect(place.M31, place.M32, 0, 0);
        Rect full = _sprite.Full;
        if (FlipX)
            full.X = -full.MaxX;
        if (FlipY)
            full.Y = -full.MaxY;
        Vector2 centre = Vector2.Transform(full.Centre, place), half = full.Size / 2;
        var reach = new Vector2(
            MathF.Abs(place.M11) * half.X + MathF.Abs(place.M21) * half.Y, MathF.Abs(place.M12) * half.X + MathF.Abs(place.M22) * half.Y);
        return Rect.FromCorners(centre - reach, centre + reach);
    }
}
