/*
 * Builds the widgets that show or change a value. Each builder makes the widget, gives it surfaces
 * looked up by key or built from a colour, and adds the parts from back to front. Switch and
 * Slider keep their drawing in a Shown delegate, which moves and recolours the parts for a given
 * value and doesn't call Changed. Pill, Timer and Badge start with an empty label that the caller
 * or a component fills later.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

public static partial class Kit
{
    /// <summary>Half stars, at most ten.</summary>
    public static ImageStatBar Stars(float size = 22, int count = 5)
    {
        ImageStatBar row = Make<ImageStatBar>("Stars").Tooltip("uiStars");
        // Stars stand size + 2 apart: five of 22 begin at 0, 24, 48, 72 and 96, so the row is 118
        // wide.
        for (int i = 0; i < count; i++)
            row.With(Picture("star-empty").At(i * (size + 2), 0, size, size));
        return row;
    }

    /// <summary>A bar that fills with its value.</summary>
    public static ProgressBar Bar(Colour? colour = null, float height = 14)
    {
        ProgressBar bar = Make<ProgressBar>("Bar");
        // The outline reaches 2 beyond the trough, so its radius is 2 larger to stay parallel: 9
        // around 7 at height 14. The radii depend on the height, so it belongs in the key.
        bar.Owner.Add<Panel>().Surface = Surfaces.Get((height, "trough"), () => new Surface(
            new SurfaceLayer(Theme.Ink, height / 2 + 2, new Padding(-2)), new SurfaceLayer(Theme.Empty, height / 2)));
        // Anchor and pivot are both at the left, so a wider meter grows to the right. It starts as
        // wide as it is high, which leaves room for both round ends.
        Panel meter = Surface(Surfaces.Filling(colour ?? Theme.Teal, height)).Pin(0, 0.5f, 0, 0, height, height);
        bar.meter = (RectTransform)meter.Transform;
        bar.minSize = height;
        return bar.With(meter);
    }

    /// <param name="share">From 0 to 1.</param>
    public static ProgressBar Filled(this ProgressBar bar, float share)
    {
        bar.percent = share;
        return bar;
    }

    /// <summary>On or off. 66 wide and 34 high.</summary>
    /// <param name="icon">On the knob while it is on.</param>
    public static Toggle Switch(Action<bool>? changed = null, string icon = "check", string offIcon = "", Colour? colour = null)
    {
        Toggle toggle = Make<Toggle>("Switch").WithSound("SwitchOn", "SwitchOff");
        toggle.Changed = changed;
        Panel track = toggle.Owner.Add<Panel>();
        Image on = Picture(icon).Middle(25, 25), off = Picture(offIcon).Middle(25, 25);
        Panel knob = Surface(Surfaces.Get("knob", () => new Surface(
            new SurfaceLayer(Theme.Ink, 19.5f, new Padding(-2.5f, -2, -2.5f, -4)),
            new SurfaceLayer(Theme.Deep(Theme.Paper), 17, new Padding(0, 2, 0, -2)), new SurfaceLayer(Theme.Paper, 17))), on, off);
        // The cloth colour is part of the key because the factory captures it; without it, both
        // states would ask for the same surface.
        toggle.Shown = value =>
        {
            Colour cloth = value ? colour ?? Theme.Teal : Colour.Parse("#D8C7AC");
            track.Surface = Surfaces.Get((cloth, "track"), () => new Surface(
                new SurfaceLayer(Theme.Ink, 19.5f, new Padding(-2.5f)), new SurfaceLayer(cloth, 17),
                new SurfaceLayer(Theme.Light(cloth).WithAlpha(0.6f), 4.4f, new Padding(6, 4, 6, 0)) { Height = 8.8f }));
            // Anchor and pivot change sides together, so the knob stays inside: on a track 66 wide
            // its left edge is at 0 when off and 32 when on.
            knob.Pin(value ? 1 : 0, 0.5f, 0, 0, 34, 34);
            on.Owner.SetActive(value);
            off.Owner.SetActive(!value);
        };
        // Draws the off state at once; until then the track has no surface and both icons are
        // active.
        toggle.Shown(false);
        return toggle.With(knob);
    }

    /// <summary>36 high; the knob overhangs the ends by half its width.</summary>
    public static Slider Slider(Action<float>? changed = null, Colour? colour = null)
    {
        Slider slider = Make<Slider>("Slider");
        slider.Changed = changed;
        Block area = slider.Owner.Add<Block>();
        area.Colour = Colour.Clear;
        Panel track = Surface(Surfaces.Inked(Theme.Empty, 6)).Fill(0, 12, 0, 12);
        Panel filling = Surface(Surfaces.Filling(colour ?? Theme.Teal, 12));
        Panel knob = Surface(Surfaces.Get("slider knob", () => new Surface(
            new SurfaceLayer(Theme.Ink, 17.5f, new Padding(-2.5f, -2.5f, -2.5f, -5.5f)),
            new SurfaceLayer(Theme.Deep(Theme.Mustard), 15, new Padding(0, 3, 0, -3)), new SurfaceLayer(Theme.Mustard, 15))));
        // Reads the width on each call, so the slider must have its size by then. At width 200 and
        // share 0.25 the filling is 50 wide and the knob starts at 35, its centre at 50. The
        // filling stays at least 12 wide to keep its round ends.
        slider.Shown = share =>
        {
            var rect = (RectTransform)slider.Transform;
            filling.Pin(0, 0.5f, 0, 0, MathF.Max(12, rect.Width * share), 12);
            knob.Pin(0, 0.5f, rect.Width * share - 15, 1.5f, 30, 30);
        };
        return slider.With(track, filling, knob);
    }

    /// <summary>A number beside an icon. 34 high.</summary>
    public static Panel Pill(string icon, out Label value)
    {
        // The icon hangs 15 out of the left edge and reaches 31 inside, hence the wide left margin
        // of the text.
        value = Text("", 19, align: TextAlign.Centre);
        return Surface(Surfaces.Panel(Theme.Paper, 17, 3),
            Picture(icon).Pin(0, 0.5f, -15, -1, 46, 46),
            value.Fill(30, 0, 10, 0));
    }

    /// <summary>A timer label. 30 high.</summary>
    public static Panel Timer(out Label time, float size = 17, string icon = "clock")
    {
        time = Text("", size);
        return Surface(Surfaces.Panel(Theme.Paper, 15, 3),
            Picture(icon).Pin(0, 0.5f, 4, 0, 27, 27),
            time.Fill(36, 0, 12, 0));
    }

    /// <summary>A notification count. 24 wide and high; hidden at zero.</summary>
    public static Badge Badge(float radius = 12, Colour? colour = null)
    {
        Badge badge = Make<Badge>("Badge");
        badge.Owner.Add<Panel>().Surface = Surfaces.Inked(Theme.BehindSmallText(colour ?? Theme.Coral), radius, 2.4f);
        // Text raises the size to SmallestText, so below a radius of about 10.7 the digits no
        // longer shrink with the badge.
        badge.Label = Text("", radius * 1.5f, Theme.White, TextAlign.Centre);
        return badge.With(badge.Label.Fill());
    }
}
