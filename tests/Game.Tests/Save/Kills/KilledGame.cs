using System.Diagnostics;
using System.Text;
using Newtonsoft.Json;

namespace Game.Tests.Save.Kills;

/// <summary>A game in a process of its own, which tells on its output what it does and is killed in the middle of it.</summary>
internal static class KilledGame
{
    private static readonly TimeSpan s_longestSilence = TimeSpan.FromMinutes(3);

    /// <summary>For the game's side.</summary>
    public static void Tell(string what, object? details = null) => Console.WriteLine($"{what}\t{JsonConvert.SerializeObject(details)}");

    /// <param name="arguments">See <see cref="Program"/>.</param>
    /// <param name="lines">The kill comes a moment after the line that follows these.</param>
    /// <returns>All that the game told, with the details as JSON.</returns>
    public static List<(string What, string Details)> Play(string[] arguments, int lines)
    {
        using Process game = Process.Start(new ProcessStartInfo("dotnet", [typeof(KilledGame).Assembly.Location, .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        using var patience = new Timer(_ => game.Kill(), null, s_longestSilence, Timeout.InfiniteTimeSpan);

        // Read meanwhile, since a full pipe would stop the game.
        Task<string> errors = game.StandardError.ReadToEndAsync();
        List<(string, string)> told = [];
        foreach (string[] parts in CompleteLines(game.StandardOutput).Select(line => line.Split('\t', 2)))
        {
            patience.Change(s_longestSilence, Timeout.InfiniteTimeSpan);
            told.Add((parts[0], parts[^1]));
            if (told.Count == lines + 1)
            {
                Thread.SpinWait(new Random(lines).Next(200_000));
                game.Kill();
            }
        }

        game.WaitForExit();
        Assert.True(told.Count > lines, $"The game ended or stood still by itself: {errors.Result}");
        return told;
    }

    /// <summary>
    /// The kill can cut the last line short. It is dropped: the game prints a request before sending it and an answer after
    /// receiving it, so the account is the same as if the kill had come just before that line.
    /// </summary>
    private static IEnumerable<string> CompleteLines(StreamReader output)
    {
        var line = new StringBuilder();
        for (int next = output.Read(); next >= 0; next = output.Read())
        {
            if (next != '\n')
            {
                line.Append((char)next);
                continue;
            }

            yield return line.ToString();
            line.Clear();
        }
    }
}
