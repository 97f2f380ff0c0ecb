using Harness.Careless;

namespace Game.Tests.Playing;

/// <summary>The short form of "dotnet run --project tests/LongPlay -- careless".</summary>
public sealed class CarelessPlayerTests
{
    [Theory]
    [InlineData(4, 100, true)]
    [InlineData(5, 200, false)]
    public void A_careless_player_breaks_nothing(int seed, int steps, bool isDrawn)
    {
        using var player = new CarelessPlayer(seed, isDrawn);
        player.Play(steps);
        Assert.Equal("", string.Join('\n', player.Faults));
    }
}
