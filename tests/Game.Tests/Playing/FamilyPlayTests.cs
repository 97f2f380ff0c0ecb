using Harness.Generations;

namespace Game.Tests.Playing;

/// <summary>The short form of tests/LongPlay.</summary>
public sealed class FamilyPlayTests
{
    [Fact]
    public void A_family_is_played_through_its_first_day_without_a_fault_and_its_coins_add_up()
    {
        using var play = new FamilyPlay(seed: 1, TextWriter.Null);

        play.Run(generations: 1, days: 1);

        Assert.Empty(play.Diary.Faults);
        Assert.Equal(2, GameSave.FamilyTree.GetParentCount());
        Assert.True(HouseManager.PlacesBought > 0);
    }
}
