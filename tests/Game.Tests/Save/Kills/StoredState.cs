using Backend;

namespace Game.Tests.Save.Kills;

/// <summary>What is on the disk at one moment.</summary>
internal sealed record StoredState(PlayerData Account, long PrizesDrawn)
{
    public static StoredState Read(string gameFolder) => new(StoredAccount.Read(gameFolder), StoredAccount.CountPrizesDrawn(gameFolder));
}
