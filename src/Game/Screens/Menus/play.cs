using Engine;

/// <summary>What a layout puts behind a button that starts the game anew.</summary>
public sealed class @play : Component
{
    public void Play() => Scenes.Load(GameSceneNames.Loading);
}
