using static Game.Tests.Save.Kills.KilledGame;

namespace Game.Tests.Save.Kills;

/// <summary>Plays one pair in the real game and tells on its output what was stored before, and then each step of the saving.</summary>
internal static class PairPlay
{
    public static void Run(string folder, Pair pair)
    {
        using var player = new Player(new GameSetup { Folder = folder });
        Tell("before", pair.GetReady(player));
        EventManager.Save.SaveGameRequest += (_, _) => Tell("upload");
        EventManager.Save.CheckpointStarting += () => Tell("checkpoint");
        EventManager.Cloud.CloudScriptRequest += (function, _) => Tell("script", function);
        EventManager.Cloud.CloudScriptResponse += (function, _) => Tell("answer", function);
        pair.Play(player);
        while (true)
            player.Game.Tick();
    }
}
