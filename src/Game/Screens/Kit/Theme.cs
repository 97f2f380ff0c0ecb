using Engine;

/// <summary>Colours of the interface.</summary>
public static class Theme
{
    public static readonly Colour
        Ink = Colour.Parse("#4A2B40"),
        Soft = Colour.Parse("#70505E"),
        White = Colour.Parse("#FFFDF6"),
        Paper = Colour.Parse("#FFF7E6"),
        Tray = Colour.Parse("#FBEBCF"),
        Sand = Colour.Parse("#F0DDBB"),
        Cream = Colour.Parse("#F6E6C8"),
        Line = Colour.Parse("#E6D2B0"),
        Empty = Colour.Parse("#E3D0B4"),
        Teal = Colour.Parse("#3E9C95"),
        Pine = Colour.Parse("#1F6F69"),
        Coral = Colour.Parse("#E4676B"),
        Mustard = Colour.Parse("#F0B244"),
        Sky = Colour.Parse("#7FB4DC"),
        Plum = Colour.Parse("#7C4A78"),
        Lilac = Colour.Parse("#CDBBE6"),
        Leaf = Colour.Parse("#6FB05A"),
        Oak = Colour.Parse("#D39A5E"),
        Walnut = Colour.Parse("#9E6749"),
        Orange = Colour.Parse("#F08A4B"),
        Denim = Colour.Parse("#5B78B8"),
        Rose = Colour.Parse("#F4A0A0"),
        Glow = Colour.Parse("#FFE08A"),
        Night = Colour.Parse("#3A2458"),
        Dim = Colour.Parse("#24406A");

    private static readonly Colour s_dusk = Colour.Parse("#5A3570"), s_crust = Colour.Parse("#C98F6A"), s_bark = Colour.Parse("#9C6A62");

    /// <summary>The window header colour for an accent.</summary>
    public static Colour HeadOf(Accent accent) => accent switch
    {
        Accent.People => Colour.Parse("#BFE3DC"),
        Accent.Shop => Colour.Parse("#F9DCA0"),
        Accent.Event => Colour.Parse("#F6C3BE"),
        Accent.Post => Colour.Parse("#C5DFF0"),
        Accent.Family => Colour.Parse("#D8CBEC"),
        Accent.Garden => Colour.Parse("#CFE6B2"),
        Accent.Work => Colour.Parse("#F3D2B3"),
        _ => Colour.Clear,
    };

    public static Colour Mix(Colour from, Colour to, float share) => Colour.Lerp(from, to, share);

    /// <summary>Pale colours take dark text, strong ones white text.</summary>
    public static bool IsPale(Colour colour) => colour == Sand || colour == Paper || colour == Cream || colour == Tray || colour == White;

    public static Colour TextOn(Colour colour) => IsPale(colour) || colour == Mustard ? Ink : White;

    /// <summary>The colour, darkened until small text on it has a contrast of 4.5.</summary>
    public static Colour BehindSmallText(Colour colour)
    {
        Colour text = TextOn(colour);
        (float hue, float lightness, float saturation) = ToHls(colour);
        while (text == White && Contrast(text, colour) < 4.5f)
            colour = FromHls(hue, lightness -= 0.01f, saturation *= 0.985f);
        return colour;
    }

    /// <summary>The ratio of two colours' luminance, from 1 to 21.</summary>
    public static float Contrast(Colour one, Colour other)
    {
        float a = Luminance(one) + 0.05f, b = Luminance(other) + 0.05f;
        return MathF.Max(a, b) / MathF.Min(a, b);

        static float Luminance(Colour c) => 0.2126f * Linear(c.R) + 0.7152f * Linear(c.G) + 0.0722f * Linear(c.B);

        static float Linear(float value) => value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);
    }

    public static Colour Shade(Colour colour) => IsPale(colour) ? Mix(colour, s_crust, 0.25f) : Mix(colour, s_dusk, 0.17f);

    /// <summary>A darker shade for bottom edges.</summary>
    public static Colour Deep(Colour colour) => colour == Sand || colour == Cream ? Mix(colour, s_bark, 0.42f)
        : IsPale(colour) ? Mix(colour, s_crust, 0.38f)
        : Mix(colour, s_dusk, 0.36f);

    /// <summary>A highlight shade: paler and slightly warmer.</summary>
    public static Colour Light(Colour colour)
    {
        (float hue, float lightness, float saturation) = ToHls(colour);
        float toYellow = Wrap(0.14f - hue + 0.5f) - 0.5f;
        hue = Wrap(hue + Math.Clamp(toYellow * 0.25f, -0.035f, 0.035f));
        return FromHls(hue, lightness + (1 - lightness) * 0.34f, MathF.Min(1, saturation * 1.22f + 0.03f));
    }

    private static float Wrap(float value) => value - MathF.Floor(value);

    private static (float Hue, float Lightness, float Saturation) ToHls(Colour c)
    {
        float max = MathF.Max(c.R, MathF.Max(c.G, c.B)), min = MathF.Min(c.R, MathF.Min(c.G, c.B)), range = max - min, sum = max + min;
        if (range == 0)
            return (0, sum / 2, 0);
        float hue = max == c.R ? (c.G - c.B) / range : max == c.G ? 2 + (c.B - c.R) / range : 4 + (c.R - c.G) / range;
        return (Wrap(hue / 6), sum / 2, range / (sum <= 1 ? sum : 2 - sum));
    }

    private static Colour FromHls(float hue, float lightness, float saturation)
    {
        float high = lightness <= 0.5f ? lightness * (1 + saturation) : lightness + saturation - lightness * saturation;
        float low = 2 * lightness - high;
        return new Colour(Channel(hue + 1 / 3f), Channel(hue), Channel(hue - 1 / 3f));

        float Channel(float at)
        {
            at = Wrap(at) * 6;
            return at < 1 ? low + (high - low) * at : at < 3 ? high : at < 4 ? low + (high - low) * (4 - at) : low;
        }
    }
}

/// <summary>A window's category, which sets its header colour.</summary>
public enum Accent { None, People, Shop, Event, Post, Family, Garden, Work }
