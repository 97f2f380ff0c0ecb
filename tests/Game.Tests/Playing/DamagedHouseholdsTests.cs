using Harness.Damage;

namespace Game.Tests.Playing;

/// <summary>The short form of "dotnet run --project tests/LongPlay -- damage".</summary>
public sealed class DamagedHouseholdsTests
{
    [Fact]
    public void Whatever_field_is_damaged_everybody_lives_on_or_a_copy_is_offered()
    {
        using var households = new DamagedHouseholds();
        foreach (int seed in Enumerable.Range(1, 6))
        {
            (string damage, string? fault) = households.Play(seed);
            Assert.True(fault is null, $"{damage}\n{fault}");
        }
    }
}
