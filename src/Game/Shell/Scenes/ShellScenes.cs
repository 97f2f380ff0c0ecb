using System.Collections;
using CheatsMenu;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Hearthvale.Character;
using Screens;

/// <summary>The scenes that the game starts, changes and restarts with.</summary>
public static class ShellScenes
{
    /// <summary>The bundles that the first screens need; the others load in the background.</summary>
    private static readonly string[] s_firstBundles = ["title", "icons", "interface"];

    public static void Register()
    {
        CharacterTemplates.Register();
        HouseScenes.Register();
        GameControlAccess.RegisterIntro();
        Scenes.Register(GameSceneNames.Loading, BuildLoading, LoadFirstPictures);
        Scenes.Register(GameSceneNames.Transition, TransitionScreen.Build);
        Scenes.Register(GameSceneNames.Reset, static () =>
        {
            AddCamera();
            new SceneObject("ResetGame").Add<ResetGame>();
        });
    }

    private static IEnumerator LoadFirstPictures()
    {
        if (AssetBundleManager.AssetPath is null)
            yield return AssetBundleManager._DownloadPathAssetBundle();
        foreach (string bundle in s_firstBundles)
            for (IEnumerator steps = AssetBundleManager._DownloadAssetBundle(bundle); steps.MoveNext();)
                yield return steps.Current;
    }

    private static void BuildLoading()
    {
        AddCamera();
        var root = new SceneObject("GameSystem");
        GameSystem system = root.Add<GameSystem>();
        GameControlAccess access = root.Add<GameControlAccess>();
        access.gameSystemRoot = root;
        root.Add<CrashlyticsCustomKeys>();

        system.defaultControl = LoadingControl.Create(root.Transform);
        system.menuControl = access.menuControl = MenuControl.Create(root.Transform);
        var hud = GameHUD.Create(root.Transform);
        hud.Owner.SetActive(false);
        access.menuControl.HUD = hud.Owner;
        access.gameControl = AddPlace<GameController>(GameSceneNames.House, hud, root);
        access.house2Control = AddPlace<House2Controller>(GameSceneNames.Resort, hud, root);
        access.familyTripControl = AddPlace<FamilyTripController>(scene: "", hud, root);
        access.familyTripControl.Owner.Add<FamilyTripTimer>();
        SceneLoadControl.Create(root.Transform);
        ScreenManager.Create(root.Transform);
        MenuController.Create(root.Transform);
        TutorialWindowController.Create(root.Transform);
        new SceneObject("Music", root.Transform).Add<MusicController>();
        system.inputBlocker = CreateInputBlocker(root.Transform);

        GlobalCreator creator = new SceneObject("GlobalCreator").Add<GlobalCreator>();
        creator.m_alertPop = AlertPop.Create();
        if (!AdPop.Exists())
            AdPop.Create();
        new SceneObject("AssetLoader").Add<AssetLoader>();
        new SceneObject("Effects").Add<EffectsController>();
        if (MachineSettings.Current.IsDeveloper && CheatMenuBuilder.Instance is null)
            CheatMenuBuilder.Create();
    }

    private static T AddPlace<T>(string scene, GameHUD hud, SceneObject root) where T : PlaceController, new()
    {
        T place = new SceneObject(typeof(T).Name, root.Transform).Add<T>();
        place.m_sceneToLoad = scene;
        place.HUD = hud;
        place.Owner.Add(GameInputControl.ForMouse());
        return place;
    }

    private static SceneObject CreateInputBlocker(Transform parent)
    {
        Canvas canvas = Kit.Canvas("InputBlocker", order: 1000).With(Kit.Dim(0));
        canvas.Transform.SetParent(parent, keepWorldPlace: false);
        return canvas.Owner;
    }

    /// <summary>The background camera for menus. A house has its own camera, which becomes the main one.</summary>
    private static void AddCamera()
    {
        Camera camera = new SceneObject("Ground").Add<Camera>();
        camera.Background = Theme.Night;
        camera.CullingMask = 0;
    }
}
