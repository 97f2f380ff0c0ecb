using Engine;

/// <summary>Tears everything down and restarts the game within the same process.</summary>
public sealed class ResetGame : Component
{
    /// <summary>Objects that survive a restart.</summary>
    private static readonly string[] s_spared = ["Main Camera"];

    private bool startReset;
    private int counter;

    protected override void OnStart()
    {
        DebugTool.Log("<color=red>GAME RESET</color>");
        if (DataStorage.Exists())
            DataStorage.CleanUp();
        foreach (SceneObject root in World.Roots.ToArray())
            if (root.ActiveSelf && root != Owner && !s_spared.Contains(root.Name))
            {
                // The house is gone, and its windows must not look for it for another frame.
                root.SetActive(false);
                Destroy(root);
            }

        AlertPop.Destroy();
        startReset = true;
    }

    protected override void OnFrame()
    {
        counter++;
        if (counter < 2 || !startReset)
            return;
        startReset = false;
        // Not sooner: objects still load sounds while they are removed.
        AssetBundleManager.CleanUp();
        Statics.Reset();
        Scenes.Load(GameSceneNames.Loading);
    }
}
