using Engine;
using Engine.Interface;

public sealed partial class SceneLoadControl
{
    internal static SceneLoadControl Create(Transform parent)
    {
        SceneObject screen = ScreenLayout.Canvas("SceneLoadControl", parent, 900);
        SceneLoadControl control = screen.Add<SceneLoadControl>();
        control.m_canvasGroup = screen.Add<CanvasGroup>();
        screen.Cover("Dusk", ShellColours.Dusk);
        SceneObject bar = screen.Box("Bar", 440, 400, 400, 26);
        bar.Add<Panel>().Surface = new Surface(new SurfaceLayer(ShellColours.Ink, 16, new Padding(-3)), new SurfaceLayer(ShellColours.Tray, 13));
        control.m_imageProgress = bar.Add<ProgressBar>();
        control.m_textStatus = screen.Box("Text", 240, 330, 800, 50).Text(21, ShellColours.Paper);
        control.m_myAnimator = screen.Add<StateAnimator>()
            .Add("Waiting").Add("Closed")
            .When("Waiting", "Closed", a => a.GetBool("Loaded")).When("Closed", "Waiting", a => !a.GetBool("Loaded"));
        return control;
    }
}
