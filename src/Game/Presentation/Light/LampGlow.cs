using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Hearthvale.House;

/// <summary>The warm glow around a lamp, at night only.</summary>
internal sealed class LampGlow : Renderer
{
    private const int Pixels = 64;
    private const float Strength = 0.42f;

    /// <summary>Less green and blue than the lamp, so that its light is amber on a lawn too.</summary>
    private static readonly Colour s_air = new(1, 0.57f, 0.44f);

    /// <summary>Half its width and height, as fractions of the light's radius.</summary>
    private static readonly Vector2 s_reach = new(0.7f, 0.56f);

    private static Sprite? s_haze;

    static LampGlow() => Statics.OnReset(() => s_haze = null);

    public required LightSource Light { get; init; }

    public required Colour Colour { get; init; }

    public override Rect Area => Rect.FromCorners(Middle - Half, Middle + Half);

    private Vector2 Middle => new(Transform.Position.X, Transform.Position.Y);

    private Vector2 Half => Light.Radius * s_reach;

    protected override void Draw(DrawList list, in Matrix3x2 place)
    {
        if (FullScreenFx.Present?.ScreenMaterial.Night.A is not (> 0 and var night) || !Light.IsActiveAndEnabled)
            return;
        Vector2 scale = Half * 2 / Pixels;
        list.Sprite(
            s_haze ??= Paint(),
            Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(place.Translation),
            (Colour * s_air).WithAlpha(night * Strength).Packed);
    }

    private static Sprite Paint()
    {
        byte[] pixels = new byte[Pixels * Pixels * 4];
        for (int i = 0; i < Pixels * Pixels; i++)
        {
            var away = new Vector2(i % Pixels - Pixels / 2f + 0.5f, i / Pixels - Pixels / 2f + 0.5f);
            pixels.AsSpan(i * 4, 4).Fill((byte)(255 * Math.Clamp(1 - away.Length() * 2 / Pixels, 0, 1)));
        }

        return Sprite.FromPixels("lamp-glow", Pixels, Pixels, pixels, pivot: new Vector2(0.5f));
    }
}
