namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Notes and chords by their names.</summary>
internal static class Pitch
{
    private static readonly Dictionary<string, int[]> s_chords = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7"] = [0, 3, 7, 10],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["add9"] = [0, 2, 4, 7],
        ["maj9"] = [0, 2, 4, 7, 11],
        ["m9"] = [0, 2, 3, 7, 10],
        ["9"] = [0, 2, 4, 7, 10],
        ["dim"] = [0, 3, 6],
    };

    /// <summary>Semitones above the lowest C: "C4" is 60, "F#5" is 78.</summary>
    public static int Note(string name)
    {
        int step = name.Length > 1 ? "C D EF G A B".IndexOf(name[0], StringComparison.Ordinal) : -1;
        if (step < 0 || name[0] == ' ' || !char.IsAsciiDigit(name[^1]) || name[1..^1].Any(c => c is not ('#' or 'b')))
            throw new FormatException($"\"{name}\" is no note; write it like C4, F#5 or Bb3");
        return 12 * (name[^1] - '0') + 12 + step + name.Count(c => c == '#') - name.Count(c => c == 'b');
    }

    public static double Hertz(int note) => 440 * Math.Pow(2, (note - 69) / 12.0);

    /// <summary>The pitch classes of "Am7" or "D/F#", from 0 for C to 11, and the bass note.</summary>
    public static (int[] Tones, int Bass) Chord(string text)
    {
        string[] parts = text.Split('/');
        int cut = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
        if (parts[0].Length < cut || !s_chords.TryGetValue(parts[0][cut..], out int[]? steps))
            throw new FormatException($"\"{text}\" is no known chord");
        int root = Note(parts[0][..cut] + "0") % 12;
        return ([.. steps.Select(step => (root + step) % 12)], parts.Length > 1 ? Note(parts[1] + "0") % 12 : root);
    }
}
