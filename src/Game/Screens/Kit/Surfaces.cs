using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Cached, shared background styles for panels, buttons and bars.</summary>
public static class Surfaces
{
    /// <summary>How far the dark edge below a button's face reaches.</summary>
    public const float ButtonLip = 5;

    private const float Ink = 2.5f;

    private static readonly Dictionary<object, Surface> s_made = [];

    /// <summary>A flat box.</summary>
    public static Surface Box(Colour colour, float radius) => Get((colour, radius), () => new Surface(new SurfaceLayer(colour, radius)));

    /// <summary>A flat box with a dark outline.</summary>
    public static Surface Inked(Colour colour, float radius, float ink = Ink) => Get((colour, radius, ink, "inked"), () =>
        new Surface(new SurfaceLayer(Theme.Ink, radius + ink, new Padding(-ink)), new SurfaceLayer(colour, radius)));

    /// <summary>A raised panel: shadow, outline, a dark bottom edge and a light top edge.</summary>
    public static Surface Panel(Colour colour, float radius, float lip) => Get((colour, radius, lip), () => new Surface(
        new SurfaceLayer(Theme.Night.WithAlpha(0.18f), radius, new Padding(0, 5, 0, -lip - 5)),
        new SurfaceLayer(Theme.Ink, radius + Ink, new Padding(-Ink, -Ink, -Ink, -lip - Ink)),
        new SurfaceLayer(Theme.Deep(colour), radius, new Padding(0, 0, 0, -lip)),
        new SurfaceLayer(colour, radius),
        new SurfaceLayer(
            Theme.Mix(colour, Colour.White, 0.7f).WithAlpha(0.8f),
            1.25f,
            new Padding(radius * 0.8f, 2.2f, radius * 0.8f, 0))
        { Height = 2.5f }));

    /// <summary>A selected panel, with a yellow glow.</summary>
    public static Surface Chosen(Colour colour, float radius, float lip) => Get((colour, radius, lip, "chosen"), () => new Surface(
        [new SurfaceLayer(Theme.Glow, radius + 6, new Padding(-6, -6, -6, -lip - 6)), .. Panel(colour, radius, lip).Layers.Skip(1)]));

    public static Surface Button(Colour colour, float radius, WidgetState state) =>
        Get((colour, radius, state), () => MakeButton(colour, radius, state));

    /// <summary>How far a button's face is pushed down in this state.</summary>
    public static float Sink(WidgetState state) => state switch
    {
        WidgetState.Pressed => 4,
        WidgetState.Hover => -2,
        _ => 0,
    };

    /// <summary>The fill of a progress bar, with a highlight along its top edge.</summary>
    public static Surface Filling(Colour colour, float height) => Get((colour, height, "filling"), () => new Surface(
        new SurfaceLayer(colour, height / 2),
        new SurfaceLayer(
            Theme.Light(colour).WithAlpha(0.8f),
            height * 0.14f,
            new Padding(height * 0.3f, height * 0.17f, height * 0.3f, 0))
        { Height = height * 0.28f }));

    public static Surface Tab(Colour colour, bool isOpen) => Get((colour, isOpen, "tab"), () => new Surface(
        new SurfaceLayer(Theme.Ink, new Padding(-Ink, -Ink, -Ink, 0), new Vector4(18.5f, 18.5f, 0, 0)),
        new SurfaceLayer(colour, new Padding(0, 0, 0, isOpen ? 0 : Ink), new Vector4(16, 16, 0, 0))));

    public static Surface SideTab(Colour colour, bool isOpen) => Get((colour, isOpen, "side"), () => new Surface(
        new SurfaceLayer(Theme.Ink, new Padding(-Ink, -Ink, 0, -Ink), new Vector4(18.5f, 0, 0, 18.5f)),
        new SurfaceLayer(colour, new Padding(0, 0, isOpen ? 0 : Ink, 0), new Vector4(16, 0, 0, 16))));

    public static Surface Medal(Colour colour, float radius) => Get((colour, radius, "medal"), () => new Surface(
        new SurfaceLayer(Theme.Ink, radius + Ink, new Padding(-Ink, -Ink, -Ink, -4 - Ink)),
        new SurfaceLayer(Theme.Deep(colour), radius, new Padding(0, 4, 0, -4)),
        new SurfaceLayer(colour, radius),
        new SurfaceLayer(Theme.Mix(colour, Theme.White, 0.82f), radius * 0.804f, new Padding(radius * 0.196f))));

    /// <summary>A text field's background; it glows while being edited.</summary>
    public static Surface Field(bool isWriting) => Get(("field", isWriting), () => new Surface(
        new SurfaceLayer(isWriting ? Theme.Glow : Colour.Clear, 20, new Padding(-6)),
        new SurfaceLayer(Theme.Ink, 16.5f, new Padding(-2.5f)), new SurfaceLayer(Theme.White, 14),
        new SurfaceLayer(Colour.Parse("#EBDCC6"), 3, new Padding(5, 3, 5, 0)) { Height = 6 }));

    public static Surface Get(object key, Func<Surface> make)
    {
        if (!s_made.TryGetValue(key, out Surface? surface))
            s_made[key] = surface = make();
        return surface;
    }

    private static Surface MakeButton(Colour colour, float radius, WidgetState state)
    {
        Colour ink = Theme.Ink, edge = Theme.Deep(colour), face = colour, light = Theme.Light(colour);
        float sink = Sink(state), lip = ButtonLip - sink;
        if (state == WidgetState.Off)
        {
            ink = Colour.Parse("#A2938C");
            edge = Colour.Parse("#BFB1A2");
            face = Colour.Parse("#DED3C4");
        }
        else if (state == WidgetState.Pressed)
            face = Theme.Shade(colour);
        else if (state == WidgetState.Hover)
            // White text would fade on a lighter colour.
            face = Theme.TextOn(colour) == Theme.White ? Theme.Mix(colour, Theme.Shade(colour), 0.4f) : Theme.Mix(colour, light, 0.3f);

        var layers = new List<SurfaceLayer>();
        layers.Add(new SurfaceLayer(ink, radius + Ink, new Padding(-Ink, sink - Ink, -Ink, -sink - lip - Ink)));
        layers.Add(new SurfaceLayer(edge, radius, new Padding(0, sink, 0, -sink - lip)));
        layers.Add(new SurfaceLayer(face, radius, new Padding(0, sink, 0, -sink)));
        if (state is WidgetState.Rest or WidgetState.Hover)
            layers.Add(
                new SurfaceLayer(
                    light.WithAlpha(Theme.TextOn(colour) == Theme.White ? 0.55f : 0.75f),
                    radius * 0.7f,
                    new Padding(4, sink + 3.5f, 4, 0))
                { HeightShare = 0.34f, Keep = 3 });
        return new Surface([.. layers]);
    }
}
