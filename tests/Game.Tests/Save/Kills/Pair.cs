namespace Game.Tests.Save.Kills;

/// <summary>Two things that must be stored together or not at all.</summary>
/// <param name="Play">Brings both about.</param>
/// <param name="First">Whether the one is on the disk.</param>
/// <param name="Second">Whether the other is.</param>
internal sealed record Pair(string Name, Action<Player> Play, Func<StoredChange, bool> First, Func<StoredChange, bool> Second)
{
    /// <summary>Long enough for both halves to be stored, and too short for a wage that would hide a payment.</summary>
    public const int SecondsWatched = 7;

    /// <summary>Starts the game and plays up to the moment before. Unless replaced: a founder with plenty of coins.</summary>
    public Action<Player> Prepare { get; init; } = StartRich;

    public GameSetup Setup { get; init; } = new();

    public static void StartRich(Player player)
    {
        player.StartNewGame();
        GameSave.SetCurrency(Currency.Coins, 50_000);

        // Interest would hide a payment.
        GameSave.InterestTimer = GameSystem.GetRealServerDateTime().AddDays(1);
    }

    /// <returns>What is on the disk before the pair is played.</returns>
    public StoredState GetReady(Player player)
    {
        Prepare(player);
        GameSave.SockPileCount++;
        SaveController.ForceSave();
        player.Wait(1);
        return StoredState.Read(player.Game.Folder);
    }

    public void Check(StoredChange change) =>
        Assert.True(
            First(change) == Second(change),
            $"Of {Name}, only the {(First(change) ? "first" : "second")} half is stored; the coins changed by {change.Coins}");
}
