using System.Numerics;
using Engine.Drawing;

/// <summary>
/// A picture of something that can be outside. Snow comes and melts on it together with that on the land, without a drawing of its own.
/// </summary>
internal class SnowyRenderer : SpriteRenderer
{
    /// <summary>How snow lies on it; null if it never does.</summary>
    public SnowLayer? Layer { get; set; }

    /// <summary>How much of its snow lies on it now, from 0 to 1.</summary>
    public Func<float> Amount { get; init; } = static () => Scenery.SnowOutside;

    protected override void Draw(DrawList list, in Matrix3x2 place)
    {
        base.Draw(list, place);
        if (Layer is { } layer && Sprite is { } sprite && Colour.A > 0 && Amount() is > 0 and var amount)
            list.Sprite(layer.On(sprite), Flip(place), Colour.WithAlpha(Colour.A * amount).Packed);
    }
}
