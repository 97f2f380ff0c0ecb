using static Game.Tests.Save.Kills.KilledGame;

namespace Game.Tests.Save.Kills;

/// <summary>Plays one pair in the real game and tells on its output what was stored before, and then each step of the saving.</summary>
internal static class PairPlay
{
    public static void Run(string folder, Pair pair)
    {
        using var player = new Player(pair.Setup with { Folder = folder });
        Tell("before", pair.GetReady(player));
        EventManager.Save.SaveGameRequest += (_, _) => Tell("upload");
        EventManager.Save.CheckpointStarting += () => Tell("checkpoint");
        EventManager.Cloud.CloudScriptRequest += (function, _) => Tell("script", function);
        EventManager.Cloud.CloudScriptResponse += (function, _) => Tell("answer", function);
        pair.Play(player);
        player.Wait(Pair.SecondsWatched);

        // On a busy machine the kill can be late. The game stands still for it, so that the outcome doesn't depend on how late.
        for (int second = 0; second < 180; second++)
        {
            Tell("idle");
            Thread.Sleep(1000);
        }
    }
}
