/*
 * Lays a white veil over its area when decorate mode begins and fades it out frame by frame. The
 * event of the InventoryBar restarts the fade at 0 or ends it at 1, and OnFrame moves it on while
 * the veil is active.
 */
using Engine;
using Engine.Interface;

/// <summary>Marks the start of decorate mode with a fading veil, and saves when it ends.</summary>
public sealed class DecorateMode : Component
{
    internal const string DealerId = "DecorateMode";
    private const float FadeRate = 0.6f, VeilAlpha = 0.35f;

    private Block _veil = null!;
    private float _elapsed;

    internal static DecorateMode Make()
    {
        DecorateMode mode = Kit.Make<DecorateMode>("DecorateMode");
        mode._veil = Kit.Make<Block>("Veil");
        // Clicks must reach what lies beneath while the veil fades.
        mode._veil.TakesPointer = false;
        return mode.With(mode._veil.Fill().Hidden()).Fill();
    }

    protected override void OnEnabled() => InventoryBar.OnDecorateModeChanged += HandleDecorateModeChange;

    protected override void OnDisabled() => InventoryBar.OnDecorateModeChanged -= HandleDecorateModeChange;

    protected override void OnFrame()
    {
        if (_veil.Owner.ActiveSelf)
            Fade(_elapsed + Clock.Delta * FadeRate);
    }

    private void HandleDecorateModeChange(bool isOn)
    {
        if (!isOn)
            SaveController.ForceSave();
        Fade(isOn ? 0 : 1);
        EventManager.Game.OnDealerSay(new StatusReport(DealerId, Utils.Localize(isOn ? "Deco_Enter" : "Deco_Exit"), null));
    }

    /// <summary>
    /// The alpha falls from 0.35 at 0 through 0.175 at 0.5 to nothing at 1, where the veil is
    /// switched off and OnFrame stops advancing it. At 0.6 per second that takes about 1.7 seconds.
    /// </summary>
    private void Fade(float elapsed)
    {
        _elapsed = MathF.Min(elapsed, 1);
        _veil.Colour = Colour.White.WithAlpha(VeilAlpha * (1 - Mathfx.SmoothStep01(_elapsed)));
        _veil.Owner.SetActive(_elapsed < 1);
    }
}
