using System.Globalization;

namespace Harness.Generations;

/// <summary>How a family stood when its head handed over.</summary>
/// <param name="Day">Since the beginning of the game.</param>
/// <param name="Earned">Coins since then.</param>
/// <param name="Level">The best that anybody of this generation has reached in a career, from 1.</param>
public sealed record Chapter(int Generation, double Day, int Earned, int Rooms, int Level, int Children)
{
    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"generation {Generation} ends after {Day} days: {Earned} coins earned, {Rooms} rooms, career level {Level}, {Children} children");
}
