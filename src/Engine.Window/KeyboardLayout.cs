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
        _ = ReadCodes(display, out int first, out int last);
        // The server ends the program for a key code that it doesn't have.
        var change = new Change { Kind = 34, Display = display, Request = 1, FirstCode = first, Count = last - first + 1 };
        _ = Refresh(&change);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XDisplayKeycodes")]
    private static partial int ReadCodes(nint display, out int first, out int last);

    [LibraryImport("libX11.so.6", EntryPoint = "XRefreshKeyboardMapping")]
    private static partial int Refresh(Change* change);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbGetState")]
    private static partial int ReadState(nint display, uint keyboard, byte* state);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nuint SymbolOf(nint display, byte code, int group, int level);

    /// <summary>An XMappingEvent. The library takes it for any event, which is larger.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Change
    {
        public int Kind;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window;
        public int Request, FirstCode, Count;
    }
}
