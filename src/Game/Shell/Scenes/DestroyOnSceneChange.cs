using Engine;

/// <summary>Destroys its object when the screen that it was created in is left.</summary>
public sealed class DestroyOnSceneChange : Component
{
    private GameScenes currentScene = GameScenes.NONE;

    protected override void OnStart()
    {
        currentScene = GameSystem.ActiveGameControl?.GameScene ?? GameScenes.NONE;
        EventManager.System.SceneChanged += HandleSceneChanged;
    }

    protected override void OnRemoved() => EventManager.System.SceneChanged -= HandleSceneChanged;

    private void HandleSceneChanged(GameScenes newScene, GameScenes oldScene)
    {
        if (oldScene == currentScene)
            Destroy(Owner);
    }
}
