using Engine;
using Engine.Interface;

/// <content>The island at night. Its lamps go on one by one while the bar fills, and the last stretch brings the morning.</content>
public sealed partial class LoadingControl
{
    private const int LampCount = 12;
    private const float ClosingSeconds = 0.15f, Dawn = 0.78f;
    private static readonly Colour s_night = Colour.Parse("#6F78BE");

    private readonly Image[] _lamps = new Image[LampCount];
    private Image _island = null!;
    private CanvasGroup _front = null!;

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
            TitlePicture.Create([control._island, .. control._lamps]),
            control.Front());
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
        float share = statusBar.percent;
        _island.Colour = Colour.Lerp(s_night, Colour.White, Mathfx.SmoothStep01(Math.Clamp((share - Dawn) / (1 - Dawn), 0, 1)));
        for (int i = 0; i < LampCount; i++)
            _lamps[i].Colour = Colour.White.WithAlpha(Math.Clamp(share / Dawn * LampCount - i, 0, 1));
    }
}
