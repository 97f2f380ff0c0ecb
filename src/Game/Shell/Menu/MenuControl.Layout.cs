using Engine;
using Engine.Interface;

/// <content>The island by day. Everything but Play is small.</content>
public sealed partial class MenuControl
{
    internal static MenuControl Create(Transform parent)
    {
        var owner = new SceneObject("MenuControl", parent);
        SceneObject screen = ScreenLayout.Canvas("MenuScreen", owner.Transform, 100);
        GameView view = screen.Add<GameView>();
        view.m_canvasGroup = screen.Add<CanvasGroup>();

        MenuControl control = owner.Add<MenuControl>();
        control.m_views = [view];
        screen.Cover("Sea", ShellColours.DayWater);
        screen.Box("Title", 66, 70, 480, 110).Text(76, ShellColours.Paper).Text = "Hearthvale";
        Press(screen.Box("Play", 152, 322, 320, 97), "uiMenuPlay", 40, ShellColours.Teal, control.PlayGame);
        control.facebookButton = Press(screen.Box("Account", 172, 518, 280, 59), "uiMenuAccount", 19, ShellColours.DayWater, control.FacebookLogin);
        control.pausedHolder = screen.Box("Paused", 954, 560, 214, 70);
        control.pausedHolder.Text(18, ShellColours.Paper).Text = Utils.Localize("uiMenuPaused");
        if (MachineSettings.Current.IsDeveloper)
            AddTestTools(screen, control);
        return control;
    }

    private static void AddTestTools(SceneObject screen, MenuControl control)
    {
        (string Text, Action Do)[] tools =
        [
            ("+2 h", control.HourSkip2), ("+4 h", control.HourSkip4), ("+12 h", control.HourSkip12), ("+24 h", control.HourSkip24),
            ("New family", control.ResetGame), ("Our games", control.GillwickPromo),
        ];
        for (int i = 0; i < tools.Length; i++)
            Press(screen.Box(tools[i].Text, 172 + i * 130, 650, 120, 44), tools[i].Text, 17, ShellColours.Mustard, tools[i].Do);
    }

    private static SceneObject Press(SceneObject box, string text, float size, Colour colour, Action whenPressed)
    {
        box.Add<Panel>().Surface = new Surface(new SurfaceLayer(ShellColours.Ink, 20, new Padding(-3)), new SurfaceLayer(colour, 18));
        box.Add<Button>().Clicked = whenPressed;
        SceneObject label = SceneObject.With<RectTransform>("Text", box.Transform);
        ((RectTransform)label.Transform).SizeDelta = ((RectTransform)box.Transform).Size;
        label.Text(size, ShellColours.Paper).Text = Utils.Localize(text);
        return box;
    }
}
