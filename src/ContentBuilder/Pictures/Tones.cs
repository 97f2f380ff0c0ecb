using SkiaSharp;

namespace ContentBuilder.Pictures;

/// <summary>The tones derived from every base colour, and the few colours that all drawings share.</summary>
public static class Tones
{
    public static readonly SKColor Ink = SKColor.Parse("#4A2B40");
    public static readonly SKColor Paper = SKColor.Parse("#FFF7E6");
    public static readonly SKColor Shadow = SKColor.Parse("#3A2458");

    private static readonly char[] s_digits = [.. "0123456789"];

    private static readonly SKColor s_dusk = SKColor.Parse("#5A3570");

    /// <summary>"base", "shade", "deep", "light", "top", "wash", or "light35" for 35 % of the way from base to light.</summary>
    public static SKColor Of(SKColor colour, string tone) => tone switch
    {
        "base" => colour,
        "shade" => Mix(colour, s_dusk, .17f),
        "deep" => Mix(colour, s_dusk, .36f),
        "light" => Light(colour),
        "top" => Mix(colour, Light(colour), .75f),
        "wash" => Mix(Light(colour), Paper, .55f),
        _ when tone.IndexOfAny(s_digits) is > 0 and var at && int.TryParse(tone[at..], out int percent) =>
            Mix(colour, Of(colour, tone[..at]), percent / 100f),
        _ => throw new FormatException($"\"{tone}\" is no tone; use base, light, shade, deep, top, wash or one of them with a percentage"),
    };

    public static SKColor Mix(SKColor from, SKColor to, float share) => new(
        Channel(from.Red, to.Red, share), Channel(from.Green, to.Green, share), Channel(from.Blue, to.Blue, share), from.Alpha);

    private static byte Channel(byte from, byte to, float share) => (byte)MathF.Round(from + (to - from) * share);

    private static SKColor Light(SKColor colour)
    {
        (float hue, float saturation, float lightness) = ToHsl(colour);
        float towardYellow = (.14f - hue + 1.5f) % 1 - .5f;
        hue = (hue + Math.Clamp(towardYellow * .25f, -.035f, .035f) + 1) % 1;
        lightness += (1 - lightness) * .34f;
        saturation = Math.Min(1, saturation * 1.22f + .03f);
        return SKColor.FromHsl(hue * 360, saturation * 100, lightness * 100);
    }

    private static (float Hue, float Saturation, float Lightness) ToHsl(SKColor colour)
    {
        colour.ToHsl(out float hue, out float saturation, out float lightness);
        return (hue / 360, saturation / 100, lightness / 100);
    }
}
