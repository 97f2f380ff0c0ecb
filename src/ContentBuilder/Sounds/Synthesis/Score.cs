using System.Globalization;
using ContentBuilder.Sounds.Recipes;

namespace ContentBuilder.Sounds.Synthesis;

/// <param name="Beat">From the start of the tune.</param>
/// <param name="Note">0 for a drum hit.</param>
internal readonly record struct ScoreNote(double Beat, string Player, int Note, double Beats, double Strength);

/// <summary>Expands a tune into individual notes.</summary>
internal sealed class Score
{
    private readonly TuneRecipe _tune;
    private readonly List<ScoreNote> _notes = [];

    private Score(TuneRecipe tune) => _tune = tune;

    /// <returns>All notes in the order in which they are played, and the length in beats.</returns>
    public static (IReadOnlyList<ScoreNote> Notes, double Beats) Of(TuneRecipe tune)
    {
        var score = new Score(tune);
        double start = 0;
        foreach (string name in tune.Form)
            start += score.AddPart(tune.Parts[name], start);
        return ([.. score._notes.OrderBy(n => n.Beat).ThenBy(n => n.Player, StringComparer.Ordinal)
            .ThenBy(n => n.Note).ThenBy(n => n.Beats).ThenBy(n => n.Strength)], start);
    }

    private double AddPart(TunePart part, double start)
    {
        if (part.Like is not null)
        {
            TunePart like = _tune.Parts[part.Like];
            part = part with
            {
                Chords = part.Chords ?? like.Chords,
                Tracks = [.. like.Tracks.Where(track => !part.Without.Contains(track.Play)), .. part.Add],
            };
        }

        string[][] bars = Bars(part.Chords ?? throw new FormatException("a part without \"chords\""));
        var chords = new List<(double Beat, string Name)>();
        for (int i = 0; i < bars.Length; i++)
            for (int j = 0; j < bars[i].Length; j++)
                chords.Add((start + _tune.Meter * (i + j / (double)bars[i].Length), bars[i][j]));

        foreach (Track track in part.Tracks)
            if (track.Notes is not null)
                AddMelody(track, start, bars.Length);
            else
                AddPattern(track, start, bars.Length, chords);
        return _tune.Meter * bars.Length;
    }

    private void AddMelody(Track track, double start, int bars)
    {
        double beat = start;
        foreach (string word in track.Notes!.Replace('|', ' ').Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = word.Split(':');
            double beats = parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : 1;
            foreach (string note in parts[0].Split('+'))
                if (note != "-")
                    _notes.Add(new ScoreNote(beat, track.Play, Pitch.Note(note), beats, track.Gain));
            beat += beats;
        }

        if (Math.Abs(beat - start - bars * _tune.Meter) > 0.001)
            throw new FormatException(
                $"the melody of \"{track.Play}\" has {beat - start} beats, its chords have {bars * _tune.Meter}: {track.Notes}");
    }

    private void AddPattern(Track track, double start, int bars, List<(double Beat, string Name)> chords)
    {
        string[][] cycle = Bars(track.Bar ?? throw new FormatException($"\"{track.Play}\" has neither \"notes\" nor \"bar\""));
        for (int k = 0; k < bars; k++)
        {
            string[] bar = cycle[k % cycle.Length];
            double step = _tune.Meter / (double)bar.Length;
            for (int i = 0; i < bar.Length; i++)
            {
                double beat = start + k * _tune.Meter + i * step;
                switch (bar[i])
                {
                    case "." or "-":
                        break;
                    case "x" or "o":
                        _notes.Add(new ScoreNote(beat, track.Play, 0, step, bar[i] == "x" ? 1 : 0.5));
                        break;
                    default:
                        int beats = bar.Skip(i + 1).TakeWhile(word => word == "-").Count() + 1;
                        string chord = chords.Last(c => c.Beat <= beat + 0.001).Name;
                        AddChord(track.Play, bar[i], chord, beat, beats * step, i == 0 ? 1 : 0.9);
                        break;
                }
            }
        }
    }

    private void AddChord(string name, string steps, string chord, double beat, double beats, double strength)
    {
        Player player = _tune.Players[name];
        (int[] tones, int bass) = Pitch.Chord(chord);
        if (chord.Contains("maj", StringComparison.Ordinal)) // leave the root to the bass: it clashes with the seventh
            tones = tones[1..];
        int low = Pitch.Note(player.Low);
        if (player.Bass)
        {
            tones = [.. tones, bass];
            low += ((bass - low) % 12 + 12) % 12;
        }

        int[] stack = Enumerable.Range(low, 40).Where(note => tones.Contains(note % 12)).ToArray();
        for (int j = 0; j < steps.Length; j++)
            _notes.Add(new ScoreNote(beat + j * 0.03, name, stack[steps[j] - '1'], beats, strength));
    }

    private static string[][] Bars(string text) =>
        [.. text.Split('|').Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
}
