using Engine.Interface;

public sealed partial class TransitionScreen
{
    /// <summary>Builds the scene that consists of the cover alone.</summary>
    internal static void Build()
    {
        Canvas canvas = Kit.Canvas("Transition", order: 500);
        TransitionScreen screen = canvas.Owner.Add<TransitionScreen>();
        screen.overlay = Kit.Dim(0);
        screen.overlay.Colour = Theme.Night.WithAlpha(0);
        canvas.With(screen.overlay);
    }
}
