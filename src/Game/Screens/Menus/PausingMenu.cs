using Screens;

/// <summary>Covers the game while the household is being paused.</summary>
public sealed partial class PausingMenu : AbstractScreen
{
    // Pausing can't be cancelled halfway.
    public override void OnBackPressed()
    {
    }
}
