using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Window;

/// <summary>
/// Tells which letter the player's keyboard layout has on a key. The window library names keys by their place on a US keyboard.
/// </summary>
internal static unsafe partial class KeyboardLayout
{
    // The rows of a US keyboard, and the X server's code of each first key.
    private static readonly (string Keys, int Code)[] s_rows = [("QWERTYUIOP[]", 24), ("ASDFGHJKL;'", 38), ("ZXCVBNM,./", 52)];

    /// <returns>None if the key has no Latin letter; null if the layout has another alphabet, or can't be read.</returns>
    public static Key? FindLetter(KeyboardKey place)
    {
        // The library's numbers for these keys are their characters.
        foreach ((string keys, int first) in s_rows)
            if (keys.IndexOf((char)place, StringComparison.Ordinal) is var index and >= 0)
                return ReadSymbol(first + index) switch
                {
                    >= 'a' and <= 'z' and var letter => Key.A + (int)(letter - 'a'),
                    > 0 and <= 0xFF => Key.None,
                    _ => null,
                };
        return null;
    }

    /// <summary>The character that a key types without Shift, as the X server numbers it; 0 if it can't be read.</summary>
    private static nuint ReadSymbol(int code)
    {
        const uint UsualKeyboard = 0x100;
        nint display = Display.Current;
        byte* state = stackalloc byte[64];
        if (display == 0 || ReadState(display, UsualKeyboard, state) != 0)
            return 0;
        ForgetSymbols(display);
        return SymbolOf(display, (byte)code, group: state[0], level: 0);
    }

    /// <summary>The connection keeps what it read before the player changed the layout, until it hears of that.</summary>
    private static void ForgetSymbols(nint display)
    {
        // An XMappingEvent: its kind, the connection, and that it is about the keyboard.
        nint* change = stackalloc nint[24];
        new Span<nint>(change, 24).Clear();
        (change[0], change[3], change[5]) = (34, display, 1);
        _ = Refresh(change);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XRefreshKeyboardMapping")]
    private static partial int Refresh(nint* change);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbGetState")]
    private static partial int ReadState(nint display, uint keyboard, byte* state);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nuint SymbolOf(nint display, byte code, int group, int level);
}
