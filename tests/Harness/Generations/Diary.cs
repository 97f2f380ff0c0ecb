using System.Globalization;
using Engine;

namespace Harness.Generations;

/// <summary>One line for each happening, with the day, the hour, the coins and who is at home.</summary>
public sealed class Diary(TextWriter output, DateTime start)
{
    private const int LongestLine = 900;

    /// <summary>What the game did wrong.</summary>
    public List<string> Faults { get; } = [];

    public double Day => (Clock.UtcNow - start).TotalDays;

    public void Note(string happening)
    {
        TimeSpan passed = Clock.UtcNow - start;
        string line = happening.ReplaceLineEndings(" ");
        output.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{passed.Days + 1,3} {passed:hh\\:mm} {Money.Balance,7}  {line[..Math.Min(line.Length, LongestLine)]} [{Residents()}]"));
        output.Flush();
    }

    public void Blame(string fault)
    {
        Faults.Add(fault);
        output.WriteLine("FAULT " + fault);
        Note("FAULT");
    }

    private static string Residents() => VillagerManager.IsReady
        ? string.Join(' ', FamilyPlay.Family.Select(one => $"{one.FirstName} {one.DisplayAge()}"))
        : "";
}
