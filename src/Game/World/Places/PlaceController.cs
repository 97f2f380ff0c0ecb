using System.Collections;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>What the main house, the resort and the trips have in common: arriving, the frame loop, the pause rule and sound.</summary>
public abstract partial class PlaceController : GameScreen
{
    private const int PicturesAtOnce = 8;

    /// <summary>All places share one.</summary>
    public GameHUD? HUD { get => field.Ref(); set; }

    /// <summary>Whether the household has loaded and caught up; frame updates are skipped until then.</summary>
    protected bool ready;

    /// <summary>The player is leaving.</summary>
    protected bool closing;
    protected bool sceneLoaded;

    /// <summary>The place that the player is in or on the way to; null in the menu.</summary>
    public static PlaceController? Current => GameSystem.ActiveGameControl as PlaceController;

    public List<InteractiveObject> PointsOfInterest { get; } = [];

    protected static VillagerManager Household => VillagerManager.Instance;

    protected override void OnActivate()
    {
        Log.Info($"OnActivate {Name}");
        elapsedTime = subUpdateTime = 0;
        PointsOfInterest.Clear();
        pausedTime = null;
        EventManager.Game.StartSimulationTrigger += HandleStartSimulationTrigger;
        EventManager.Game.PointOfInterestActivated += HandlePointOfInterestActivated;
        EventManager.Game.PointOfInterestRemoved += HandlePointOfInterestRemoved;
        EventManager.System.SceneFullyChanged += HandleSceneFullyChanged;
        EventManager.System.SceneChanged += HandleSceneChanged;
        EventManager.System.OnUnityPaused += HandlePause;
        RoomManager.OnRoomsUpdated += HandleRoomsUpdated;
    }

    protected override void OnDeactivate()
    {
        // On a failed journey the HUD still belongs to the old place.
        if (sceneLoaded)
            HUD?.Owner.SetActive(false);
        ready = closing = sceneLoaded = false;
        EventManager.Game.StartSimulationTrigger -= HandleStartSimulationTrigger;
        EventManager.Game.PointOfInterestActivated -= HandlePointOfInterestActivated;
        EventManager.Game.PointOfInterestRemoved -= HandlePointOfInterestRemoved;
        EventManager.System.SceneFullyChanged -= HandleSceneFullyChanged;
        EventManager.System.SceneChanged -= HandleSceneChanged;
        EventManager.System.OnUnityPaused -= HandlePause;
        RoomManager.OnRoomsUpdated -= HandleRoomsUpdated;
        PointsOfInterest.Clear();
    }

    /// <summary>Called once a visit, when the household has loaded.</summary>
    protected virtual void StartSimulation()
    {
        Island.instance?.SubUpdateAll();
        ready = true;
    }

    /// <summary>Called when the scene is fully shown and its HUD is up.</summary>
    protected abstract void Arrive(GameScenes oldScene);

    protected virtual void HandleSceneChanged(GameScenes newScene, GameScenes oldScene)
    {
        if (oldScene != GameScene || newScene == GameScene)
            return;
        SoundController.StopAllSFX();
        sceneLoaded = false;
    }

    // In the main house the range follows the camera from then on, see UIWeatherEffects.
    protected static void TuneSoundToCamera()
    {
        if (CameraController.GetMainCamera() is { } camera)
            SoundController.FitToView(camera.OrthographicSize, SimLoopInfo.GetSoundDropData().dropOffAdjust);
    }

    private void HandleSceneFullyChanged(GameScenes newScene, GameScenes oldScene)
    {
        sceneLoaded = newScene == GameScene;
        if (!sceneLoaded)
            return;
        TuneSoundToCamera();
        HUD = World.FindAll<GameHUD>(includeInactive: true).FirstOrDefault();
        HUD?.Owner.SetActive(true);
        HUD?.SetHUD();
        Arrive(oldScene);
        // Otherwise its buttons would be blank at first. Some only appear with the next frame.
        IEnumerable<Image> pictures = HUD?.Owner.GetAllInChildren<Image>(includeInactive: true) ?? [];
        TexturePages.Load(pictures.Select(static image => image.Sprite).OfType<Sprite>());
        Villager.RoomDonePopup();
        StartRoutine(LoadUnseenPictures());
    }

    // Pictures load when they are first seen. Without this, rooms would be missing for seconds when the player zooms out.
    private IEnumerator LoadUnseenPictures()
    {
        IEnumerable<Sprite> wanted = World.FindAll<SpriteRenderer>()
            .Select(static renderer => renderer.Sprite)
            .OfType<Sprite>()
            .Distinct()
            .OrderByDescending(static sprite => sprite.Info.Width * sprite.Info.Height);
        foreach (Sprite[] some in wanted.Chunk(PicturesAtOnce))
        {
            while (TexturePages.IsLoading)
                yield return null;
            if (!sceneLoaded)
                yield break;
            foreach (Sprite sprite in some)
                TexturePages.Request(sprite);
        }
    }

    // Otherwise a new room would come up piece by piece, on bare grass.
    private void HandleRoomsUpdated()
    {
        if (!sceneLoaded || CameraController.GetMainCamera()?.Visible is not { } view)
            return;
        TexturePages.Load(World.FindAll<SpriteRenderer>()
            .Where(renderer => renderer.Colour.A > 0 && renderer.DrawnArea.Overlaps(view))
            .Select(static renderer => renderer.Sprite)
            .OfType<Sprite>());
    }

    private void HandleStartSimulationTrigger()
    {
        if (Current != this)
            return;
        EventManager.Game.StartSimulationTrigger -= HandleStartSimulationTrigger;
        StartSimulation();
    }

    private void HandlePointOfInterestActivated(InteractiveObject point)
    {
        if (!PointsOfInterest.Contains(point))
            PointsOfInterest.Add(point);
    }

    private void HandlePointOfInterestRemoved(InteractiveObject point) => PointsOfInterest.Remove(point);
}
