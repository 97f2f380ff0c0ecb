using Raylib_cs;

namespace Engine.Window;

/// <summary>Maps the window library's key codes to the engine's.</summary>
internal static class KeyMap
{
    private static readonly Dictionary<KeyboardKey, Key> s_keys = Make();

    public static Key Translate(KeyboardKey key) => KeyboardLayout.FindLetter(key) ?? s_keys.GetValueOrDefault(key);

    private static Dictionary<KeyboardKey, Key> Make()
    {
        var keys = new Dictionary<KeyboardKey, Key>
        {
            [KeyboardKey.LeftShift] = Key.Shift,
            [KeyboardKey.RightShift] = Key.Shift,
            [KeyboardKey.LeftControl] = Key.Control,
            [KeyboardKey.RightControl] = Key.Control,
            [KeyboardKey.LeftAlt] = Key.Alt,
            [KeyboardKey.RightAlt] = Key.Alt,
            [KeyboardKey.Grave] = Key.Backquote,
            [KeyboardKey.KpEnter] = Key.Enter,
            [KeyboardKey.KpSubtract] = Key.Minus,
        };
        for (int i = 0; i < 10; i++)
            keys[KeyboardKey.Zero + i] = keys[KeyboardKey.Kp0 + i] = Key.Digit0 + i;
        // The others have the same names on both sides.
        foreach (KeyboardKey key in Enum.GetValues<KeyboardKey>())
            if (Enum.TryParse(key.ToString(), out Key same) && same != Key.None)
                keys.TryAdd(key, same);
        return keys;
    }
}
