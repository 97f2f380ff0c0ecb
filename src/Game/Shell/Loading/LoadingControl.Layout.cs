using Engine;
using Engine.Interface;

/// <content>
/// The island at night. Its lamps go on one by one while the bar fills, and the last stretch brings the morning. Before that, a new player
/// reads the terms at dusk, below the lit house.
/// </content>
public sealed partial class LoadingControl
{
    private const int LampCount = 12;
    private const float ClosingSeconds = 0.15f, Dawn = 0.78f, NightfallSeconds = 0.8f;
    private static readonly Colour s_night = Colour.Parse("#6F78BE"), s_dusk = Colour.Parse("#B9A6D8");

    private readonly Image[] _lamps = new Image[LampCount];
    private Image _island = null!;
    private Panel _view = null!;
    private CanvasGroup _front = null!;

    /// <summary>1 while the terms are open, then falling to 0.</summary>
    private float _dusk;

    internal static LoadingControl Create(Transform parent)
    {
        LoadingControl control = new SceneObject("LoadingControl", parent).Add<LoadingControl>();
        Canvas canvas = Kit.Canvas("LoadingScreen");
        canvas.Transform.SetParent(control.Transform, keepWorldPlace: false);
        GameView view = canvas.Owner.Add<GameView>();
        view.m_canvasGroup = canvas.Owner.Add<CanvasGroup>();
        control.m_views = [view];

        for (int i = 0; i < LampCount; i++)
            control._lamps[i] = Kit.Picture($"title_lamp{i + 1}");
        control._island = Kit.Picture("title_night");
        canvas.With(
            control._view = TitlePicture.Create([control._island, .. control._lamps]),
            control.Front());
        control._dusk = GlobalCreator.AreTermsAccepted ? 0 : 1;
        control.ShowLight();
        control.myAnimator = canvas.Owner.Add<StateAnimator>()
            .Add("Waiting", 0, _ => control.ShowLight()).Add("Closing", ClosingSeconds, t => control._front.Alpha = 1 - t).Add("Closed")
            .When("Waiting", "Closing", a => a.GetBool("Loaded")).Then("Closing", "Closed")
            .When("Closed", "Waiting", a => !a.GetBool("Loaded"));
        return control;
    }

    private RectTransform Front()
    {
        statusBar = LoadingBar.Create(out statusText).Pin(0.5f, 0, 0, 104, 680, 34);
        RectTransform front = Kit.Group(
            Kit.Picture("title_logo").Pin(0.5f, 1, 0, -26, 690, 152),
            statusBar,
            LoadingBar.Tip().Pin(0.5f, 0, 0, 20, 1080, 28)).Fill();
        _front = front.Owner.Add<CanvasGroup>();
        _front.Alpha = 0;
        return front;
    }

    private void ShowLight()
    {
        float share = statusBar.percent, dusk = Mathfx.SmoothStep01(_dusk);
        // Half as large again, with the house in the upper third.
        _view.Fill(-340 * dusk, -396 * dusk, -364 * dusk, 0);
        var dark = Colour.Lerp(s_night, s_dusk, dusk);
        _island.Colour = Colour.Lerp(dark, Colour.White, Mathfx.SmoothStep01(Math.Clamp((share - Dawn) / (1 - Dawn), 0, 1)));
        for (int i = 0; i < LampCount; i++)
            _lamps[i].Colour = Colour.White.WithAlpha(Math.Clamp(MathF.Max(dusk, share / Dawn * LampCount - i), 0, 1));
    }
}
