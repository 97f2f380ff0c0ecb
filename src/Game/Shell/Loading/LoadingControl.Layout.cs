using Engine;
using Engine.Interface;

/// <content>The island at night, with a bar that fills while the house wakes.</content>
public sealed partial class LoadingControl
{
    internal static LoadingControl Create(Transform parent)
    {
        var owner = new SceneObject("LoadingControl", parent);
        SceneObject screen = ScreenLayout.Canvas("LoadingScreen", owner.Transform, 100);
        CanvasGroup group = screen.Add<CanvasGroup>();
        GameView view = screen.Add<GameView>();
        view.m_canvasGroup = group;

        screen.Cover("Sea", ShellColours.NightWater);
        screen.Box("Title", 240, 40, 800, 120).Text(96, ShellColours.Paper).Text = "Hearthvale";
        SceneObject bar = screen.Box("LoadingBar", 300, 582, 680, 34);
        bar.Add<Panel>().Surface = new Surface(new SurfaceLayer(ShellColours.Ink, 20, new Padding(-3)), new SurfaceLayer(ShellColours.Tray, 17));
        ProgressBar meter = bar.Add<ProgressBar>();
        Label status = bar.Box("Text", -100, 38, 880, 36).Text(21, ShellColours.Paper);

        LoadingControl control = owner.Add<LoadingControl>();
        control.m_views = [view];
        control.statusBar = meter;
        control.statusText = status;
        control.myAnimator = screen.Add<StateAnimator>()
            .Add("Waiting", 0, _ => group.Alpha = 1).Add("Closing", 0.3f, t => group.Alpha = 1 - t).Add("Closed")
            .When("Waiting", "Closing", a => a.GetBool("Loaded")).Then("Closing", "Closed")
            .When("Closed", "Waiting", a => !a.GetBool("Loaded"));
        return control;
    }
}
