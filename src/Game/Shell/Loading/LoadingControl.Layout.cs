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
        var view = canvas.Owner.Add<GameView>();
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
        Image cat = Kit.Picture("title_cat").Pin(0.5f, 0, 0, 0, 122, 112);
        cat.Transform.LocalScale = new(-1, 1, 1);
        RectTransform walker = Kit.Group(cat).Named("Cat").Pin(0, 1, 0, 102, 122, 112);
        walker.Pivot = new(0.5f, 1);
        walker.Owner.Add<CatWalk>().Body = cat.Rect();

        statusBar = Kit.Bar(Theme.Mustard, 34).Named("LoadingBar").Pin(0.5f, 0, 0, 104, 680, 34);
        statusText = Kit.Title("", 22).Outlined().Named("Text").Pin(0.5f, 0, 0, -46, 880, 34);
        statusBar.pointer = walker;
        RectTransform front = Kit.Group(
            Kit.Picture("title_logo").Pin(0.5f, 1, 0, -26, 690, 152),
            statusBar.With(walker, statusText),
            Tip().Pin(0.5f, 0, 0, 20, 1080, 28)).Fill();
        _front = front.Owner.Add<CanvasGroup>();
        _front.Alpha = 0;
        return front;
    }

    private static Label Tip()
    {
        Label tip = Kit.Text("", 18, align: Engine.Text.TextAlign.Centre).Outlined();
        tip.Owner.Add(new TipsDisplay { text = tip });
        return tip;
    }

    private void ShowLight()
    {
        float share = statusBar.percent;
        _island.Colour = Colour.Lerp(s_night, Colour.White, Mathfx.SmoothStep01(Math.Clamp((share - Dawn) / (1 - Dawn), 0, 1)));
        for (int i = 0; i < LampCount; i++)
            _lamps[i].Colour = Colour.White.WithAlpha(Math.Clamp(share / Dawn * LampCount - i, 0, 1));
    }
}
