namespace Game.Tests.Stores;

public sealed class StoreSetupTests
{
    [Fact]
    public void A_new_game_starts_the_store_timers_and_indexes_the_catalogue()
    {
        using var player = new Player();
        player.StartNewGame();

        Assert.Contains("CouchTwoSeatBlue", DataStorage.StoreItemsDictionary.Keys);
        Assert.All([GameSave.FleaMarketStartTimer, GameSave.ClothingStoreStartTimer],
            start => Assert.InRange(GameSystem.GetGameDateTime() - start, TimeSpan.Zero, TimeSpan.FromMinutes(10)));
        Assert.Equal(GameSystem.GetRealServerDateTime().Date.AddDays(1), GameSave.InterestTimer);
    }
}
