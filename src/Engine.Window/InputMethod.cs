namespace Engine.Window;

/// <summary>
/// Guesses what the system's input method keeps, such as one for Japanese: letters until they are a word, and the Enter that ends it. The
/// window library reports its keys all the same.
/// </summary>
internal sealed class InputMethod
{
    /// <summary>From here on, characters come from an input method and not from a key: Chinese, Japanese and Korean ones.</summary>
    private const int FirstComposed = 0x2E80;

    // The last key since a letter typed nothing; none if the input method is done.
    private Key _kept;

    /// <param name="isUsed">Whether a letter has typed something or is a command.</param>
    /// <returns>Whether the key was meant for the input method alone.</returns>
    public bool Takes(Key key, bool isUsed)
    {
        bool isWriting = _kept != Key.None;
        if (isWriting && key is Key.Enter or Key.Escape)
        {
            _kept = Key.None;
            return true;
        }

        if (isWriting || (IsLetter(key) && !isUsed))
            _kept = key;
        return false;
    }

    /// <summary>After a letter, a word may have come because the next one has begun.</summary>
    public void Hear(int character)
    {
        if (character < FirstComposed || !IsLetter(_kept))
            _kept = Key.None;
    }

    private static bool IsLetter(Key key) => key is >= Key.A and <= Key.Z;
}
