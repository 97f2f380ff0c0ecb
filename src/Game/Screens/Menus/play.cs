using Engine;

/// <summary>Handler for a button that restarts the game.</summary>
public sealed class @play : Component
{
    public void Play() => Scenes.Load(GameSceneNames.Loading);
}
