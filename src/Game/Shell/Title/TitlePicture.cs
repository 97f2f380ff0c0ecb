using Engine;
using Engine.Interface;

/// <summary>The title screen's island: layered images that cover a window of any aspect ratio.</summary>
internal static class TitlePicture
{
    private static readonly Colour s_sea = Colour.Parse("#4F9FB9");

    /// <param name="layers">The images, back to front.</param>
    public static Panel Create(params ReadOnlySpan<Image> layers)
    {
        RectTransform frame = Kit.Group().Named("Island");
        AspectFitter fitter = frame.Owner.Add<AspectFitter>();
        fitter.Ratio = 1280 / 720f;
        fitter.Mode = AspectMode.CoverParent;
        foreach (Image layer in layers)
            frame.With(layer.Fill());
        return Kit.Surface(Surfaces.Box(s_sea, 0), frame).Named("Sea").Fill();
    }
}
