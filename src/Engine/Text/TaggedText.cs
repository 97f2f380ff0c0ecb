namespace Engine.Text;

/// <summary>A text without its colour tags, and the colour of each character that had one.</summary>
internal sealed class TaggedText
{
    private static readonly Dictionary<string, Colour> s_names = new()
    {
        ["white"] = Colour.White,
        ["black"] = Colour.Black,
        ["grey"] = new(0.5f, 0.5f, 0.5f),
        ["red"] = new(1, 0, 0),
        ["green"] = new(0, 0.5f, 0),
        ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 0.92f, 0.02f),
        ["orange"] = new(1, 0.65f, 0),
    };

    public readonly List<int> Characters = [];
    public readonly List<Colour?> Colours = [];

    public TaggedText(string text, bool hasTags)
    {
        var open = new Stack<Colour?>();
        for (int i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] == '<' && ReadTag(text.AsSpan(i), open) is var length and > 0)
            {
                i += length - 1;
                continue;
            }

            if (text[i] == '\r')
                continue;
            bool isPair = char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1]);
            Characters.Add(isPair ? char.ConvertToUtf32(text[i], text[i + 1]) : char.IsSurrogate(text[i]) ? 0xFFFD : text[i]);
            Colours.Add(open.TryPeek(out Colour? colour) ? colour : null);
            if (isPair)
                i++;
        }
    }

    /// <returns>The length of the tag; 0 if this is not a tag and is shown as text.</returns>
    private static int ReadTag(ReadOnlySpan<char> text, Stack<Colour?> open)
    {
        const string Start = "<color=", End = "</color>";
        if (text.StartsWith(End, StringComparison.OrdinalIgnoreCase))
        {
            open.TryPop(out _);
            return End.Length;
        }

        int close = text.IndexOf('>');
        if (close < 0 || !text.StartsWith(Start, StringComparison.OrdinalIgnoreCase))
            return 0;
        ReadOnlySpan<char> value = text[Start.Length..close].Trim('"');
        if (Colour.TryParse(value, out Colour colour) || s_names.TryGetValue(value.ToString().ToLowerInvariant(), out colour))
            open.Push(colour);
        else
            open.Push(open.TryPeek(out Colour? before) ? before : null);
        return close + 1;
    }
}
