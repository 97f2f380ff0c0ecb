using Engine;
using Engine.Interface;

public sealed partial class SceneLoadControl
{
    internal static SceneLoadControl Create(Transform parent)
    {
        Canvas canvas = Kit.Canvas("SceneLoadControl", order: 900);
        canvas.Transform.SetParent(parent, keepWorldPlace: false);
        SceneLoadControl control = canvas.Owner.Add<SceneLoadControl>();
        control.m_canvasGroup = canvas.Owner.Add<CanvasGroup>();
        control.m_imageProgress = LoadingBar.Create(out control.m_textStatus).Middle(680, 34);
        control.m_myAnimator = canvas.Owner.Add<StateAnimator>()
            .Add("Waiting").Add("Closed")
            .When("Waiting", "Closed", a => a.GetBool("Loaded")).When("Closed", "Waiting", a => !a.GetBool("Loaded"));
        canvas.With(
            Kit.Surface(Surfaces.Box(Theme.Night, 0)).Fill(),
            control.m_imageProgress,
            LoadingBar.Tip().Pin(0.5f, 0.5f, 0, -100, 1080, 28));
        return control;
    }
}
