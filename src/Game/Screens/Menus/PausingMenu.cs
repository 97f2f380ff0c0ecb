using Screens;

/// <summary>Covers the game while the household goes to rest.</summary>
public sealed partial class PausingMenu : AbstractScreen
{
    // The pause can't be taken back half way.
    public override void OnBackPressed()
    {
    }
}
