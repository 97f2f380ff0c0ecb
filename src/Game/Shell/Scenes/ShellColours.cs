using Engine;

internal static class ShellColours
{
    public static readonly Colour Ink = Colour.Parse("#4A2B40");
    public static readonly Colour Paper = Colour.Parse("#FFF7E6");
    public static readonly Colour Tray = Colour.Parse("#FBEBCF");
    public static readonly Colour Teal = Colour.Parse("#3E9C95");
    public static readonly Colour Sand = Colour.Parse("#F0DDBB");
    public static readonly Colour Mustard = Colour.Parse("#F0B244");
    public static readonly Colour DayWater = Colour.Parse("#5EB1C9");
    public static readonly Colour NightWater = Colour.Parse("#355897");
    public static readonly Colour Dusk = Colour.Parse("#3A2458");
}
