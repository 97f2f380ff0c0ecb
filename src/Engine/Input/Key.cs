namespace Engine;

public enum Key
{
    None,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Space, Escape, Enter, Tab, Backspace, Delete, Insert,
    Left, Right, Up, Down, Home, End, PageUp, PageDown,
    Shift, Control, Alt, Backquote, Minus, Equal,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

public static class KeyKinds
{
    /// <summary>Whether it changes a text, ends it or moves in it, but types no character.</summary>
    public static bool Edits(this Key key) => key is >= Key.Enter and <= Key.PageDown;

    /// <summary>Whether it may type a character. <see cref="Key.None"/> stands for keys without a name here, such as the comma.</summary>
    public static bool Types(this Key key) => key is < Key.Escape or (> Key.Alt and < Key.F1);
}
