using CheatsMenu;
using Engine;
using Engine.Drawing;
using Hearthvale.Character;
using Screens;

/// <summary>The scenes that the game starts, changes and restarts with.</summary>
public static class ShellScenes
{
    public static void Register()
    {
        CharacterTemplates.Register();
        Scenes.Register(GameSceneNames.Loading, BuildLoading);
        Scenes.Register(GameSceneNames.Transition, TransitionScreen.Build);
        Scenes.Register(GameSceneNames.Reset, static () =>
        {
            AddCamera();
            new SceneObject("ResetGame").Add<ResetGame>();
        });
    }

    private static void BuildLoading()
    {
        AddCamera();
        var root = new SceneObject("GameSystem");
        GameSystem system = root.Add<GameSystem>();
        GameControlAccess access = root.Add<GameControlAccess>();
        access.gameSystemRoot = root;

        system.defaultControl = LoadingControl.Create(root.Transform);
        system.menuControl = access.menuControl = MenuControl.Create(root.Transform);
        access.gameControl = new SceneObject("GameController", root.Transform).Add<GameController>();
        access.familyTripControl = new SceneObject("FamilyTripController", root.Transform).Add<FamilyTripController>();
        SceneLoadControl.Create(root.Transform);
        ScreenManager.Create(root.Transform);
        MenuController.Create(root.Transform);
        system.inputBlocker = ScreenLayout.Canvas("InputBlocker", root.Transform, 1000);
        system.inputBlocker.Cover("Blocker", Colour.Clear);

        var creator = new SceneObject("GlobalCreator").Add<GlobalCreator>();
        creator.m_alertPop = AlertPop.Create();
        new SceneObject("AssetLoader").Add<AssetLoader>();
        if (MachineSettings.Current.IsDeveloper && CheatMenuBuilder.Instance is null)
            CheatMenuBuilder.Create();
    }

    private static void AddCamera()
    {
        var camera = new SceneObject("Main Camera") { Tag = "MainCamera" };
        camera.Add<Camera>().Background = ShellColours.Dusk;
    }
}
