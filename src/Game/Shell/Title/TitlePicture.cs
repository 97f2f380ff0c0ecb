using Engine;
using Engine.Interface;

/// <summary>The island as the player sees it before the game: layers of one picture that covers a window of any shape.</summary>
internal static class TitlePicture
{
    private static readonly Colour s_sea = Colour.Parse("#4F9FB9");

    /// <param name="layers">Pictures of the title, the lowest one first.</param>
    public static Panel Create(params ReadOnlySpan<Image> layers)
    {
        RectTransform frame = Kit.Group().Named("Island");
        AspectFitter fitter = frame.Owner.Add<AspectFitter>();
        (fitter.Ratio, fitter.Mode) = (1280 / 720f, AspectMode.CoverParent);
        foreach (Image layer in layers)
            frame.With(layer.Fill());
        return Kit.Surface(Surfaces.Box(s_sea, 0), frame).Named("Sea").Fill();
    }
}
