using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>A picture of something low, such as grass or flowers, that disappears in the snow around it.</summary>
internal sealed class BuriedRenderer : SpriteRenderer
{
    protected override void Draw(DrawList list, in Matrix3x2 place)
    {
        Colour = Colour.White.WithAlpha(1 - Scenery.SnowOutside);
        base.Draw(list, place);
    }
}
