using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Window;

/// <summary>The native window: presents frames and forwards input.</summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>What title bar and panels take of a monitor, before its own scale is applied.</summary>
    private static readonly Vector2 s_desktop = new(0, 96);

    private readonly GlDevice _device;
    private readonly Dictionary<KeyboardKey, Key> _held = [];
    private readonly HashSet<int> _heldButtons = [];
    private readonly Queue<int> _typed = [];
    private readonly InputMethod _inputMethod = new();
    private readonly bool _hearsMouse = MouseQueue.Listen();
    private Vector2 _pointer;
    private bool _hasPicture;

    private GameWindow() => _device = new GlDevice();

    public bool IsClosing { get; private set; }

    public bool IsMinimised => Raylib.IsWindowMinimized();

    internal static float MonitorScale => Math.Max(Raylib.GetWindowScaleDPI().X, 1);

    /// <param name="problem">The message for the player if the window could not be opened.</param>
    public static GameWindow? Open(GameOptions options, out string problem)
    {
        problem = Display.FindProblem() ?? "";
        if (problem.Length > 0)
            return null;

        // A minimised window must keep processing events, or it would never notice being restored.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        WindowFailure.Watch(options.Title, () => Raylib.InitWindow(options.Width, options.Height, options.Title));
        if (!Raylib.IsWindowReady())
        {
            problem = "The window could not be opened.";
            return null;
        }

        SetIcon(options.Icon);
        FitMonitor(options);
        Raylib.SetExitKey(KeyboardKey.Null);
        // Null if nothing has been copied, or something else than text.
        Clipboard.Read = static () => Raylib.GetClipboardText_() ?? "";
        Clipboard.Write = static text => Raylib.SetClipboardText(text);
        var window = new GameWindow();
        GraphicsDevice.Current = window._device;
        window.Poll();
        return window;
    }

    /// <summary>Draws the game and shows it.</summary>
    /// <param name="blend">The fraction of the tick interval that has elapsed, 0 to 1.</param>
    public void Draw(float blend)
    {
        // Not before the first picture, which would come later by a fifth of a second.
        if (_hasPicture)
            _device.MakeUsualPages();
        SceneRenderer.Draw(blend);
        Raylib.SwapScreenBuffer();
        _hasPicture = true;
    }

    /// <summary>Draws a frame and returns its pixels (premultiplied, top row first) instead of presenting it.</summary>
    public byte[] Capture()
    {
        SceneRenderer.Draw(1);
        return _device.Read(null, (int)Screen.Width, (int)Screen.Height);
    }

    /// <summary>Resizes the window synchronously, as far as the window manager allows. The size is in pixels.</summary>
    public void Resize(int width, int height)
    {
        Raylib.SetWindowSize(width, height);
        for (int tries = 0; tries < 50 && ((int)Screen.Width != width || (int)Screen.Height != height); tries++)
        {
            Thread.Sleep(2);
            Poll();
        }

        // The picture only takes the new size once a frame has been shown.
        Raylib.SwapScreenBuffer();
    }

    /// <summary>Turns down the request to close, and brings the window back so that the player sees why.</summary>
    public void StayOpen()
    {
        IsClosing = false;
        if (IsMinimised)
            Raylib.RestoreWindow();
    }

    /// <summary>Forwards the input events since the last call.</summary>
    public void Poll()
    {
        bool hadFocus = Screen.HasFocus;
        Raylib.PollInputEvents();
        IsClosing |= Raylib.WindowShouldClose();
        Screen.HasFocus = Raylib.IsWindowFocused();
        if (!IsMinimised)
            Screen.Size = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        PollMouse();
        if (IsMinimised || (hadFocus && !Screen.HasFocus))
            LoseButtons();
        PollKeys();
    }

    public void Dispose()
    {
        GraphicsDevice.Current = null;
        _device.Dispose();
        Raylib.CloseWindow();
    }

    private static void SetIcon(byte[] png)
    {
        if (png.Length == 0)
            return;
        Image icon = Raylib.LoadImageFromMemory(".png", png);
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    private static void FitMonitor(GameOptions options)
    {
        int monitor = Raylib.GetCurrentMonitor(), millimetres = Raylib.GetMonitorPhysicalWidth(monitor);
        Screen.Dpi = millimetres > 0 ? Raylib.GetMonitorWidth(monitor) * 25.4f / millimetres : 0;
        Vector2 wanted = new Vector2(options.Width, options.Height) * MonitorScale;
        var monitorSize = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        Vector2 size = monitorSize == default ? wanted : Vector2.Min(wanted, monitorSize - s_desktop * MonitorScale);
        if (size != new Vector2(options.Width, options.Height))
        {
            Vector2 place = Raylib.GetMonitorPosition(monitor) + Vector2.Max((monitorSize - size) / 2, Vector2.Zero);
            Raylib.SetWindowSize((int)size.X, (int)size.Y);
            Raylib.SetWindowPosition((int)place.X, (int)place.Y);
        }

        // A window manager enlarges the window to this at once, even beyond the edge of a small monitor.
        Raylib.SetWindowMinSize(Math.Min(options.SmallestWidth, (int)size.X), Math.Min(options.SmallestHeight, (int)size.Y));
    }

    private void PollMouse()
    {
        Vector2 position = Raylib.GetMousePosition();
        position.Y = Screen.Height - position.Y;
        if (_hearsMouse)
            while (MouseQueue.TryTake(out MouseQueue.Change change))
                Push(change);
        if (position != _pointer)
            Input.Push(InputEvent.Moved(position));
        _pointer = position;
        if (!_hearsMouse)
            PollButtons();
    }

    // The window may never hear that they are up.
    private void LoseButtons()
    {
        foreach (int button in _heldButtons)
            Input.Push(InputEvent.Lose(_pointer, button));
        _heldButtons.Clear();
    }

    private void Push(MouseQueue.Change change)
    {
        var position = new Vector2(change.Place.X, Screen.Height - change.Place.Y);
        if (change.Button is 4 or 5)
        {
            if (change.IsPress)
                Input.Push(InputEvent.Wheel(change.Button == 4 ? 1 : -1));
        }
        else if (change.Button is 1 or 2 or 3)
        {
            int button = change.Button switch { 1 => 0, 2 => 2, _ => 1 };
            if (change.IsPress)
                _heldButtons.Add(button);
            else
                _heldButtons.Remove(button);
            Input.Push(change.IsPress
                ? InputEvent.Press(position, button)
                : InputEvent.Release(position, button) with { Speed = change.Speed * new Vector2(1, -1) });
        }
    }

    private void PollButtons()
    {
        // The library numbers buttons as the engine does: main, second, middle.
        for (int button = 0; button < 3; button++)
        {
            if (Raylib.IsMouseButtonPressed((MouseButton)button))
                Input.Push(InputEvent.Press(_pointer, button));
            if (Raylib.IsMouseButtonReleased((MouseButton)button))
                Input.Push(InputEvent.Release(_pointer, button));
        }

        if (Raylib.GetMouseWheelMove() is var notches and not 0)
            Input.Push(InputEvent.Wheel(notches));
    }

    private void PollKeys()
    {
        while (Raylib.GetCharPressed() is var character and > 0)
            _typed.Enqueue(character);
        bool hasTyped = _typed.Count > 0;
        while ((KeyboardKey)Raylib.GetKeyPressed() is var key and not KeyboardKey.Null)
        {
            // Pressed again before its release was polled.
            if (_held.Remove(key, out Key held))
                Input.Push(InputEvent.Up(held));
            Key known = KeyMap.Translate(key);
            bool isCommand = _held.ContainsValue(Key.Control) || _held.ContainsValue(Key.Alt);
            bool isTaken = known == Key.None || _inputMethod.Takes(known, hasTyped || isCommand);
            // The library reports keys and characters apart, but a letter counts before the Enter or Backspace that follows it.
            if (known.Types() && !_held.ContainsValue(Key.Control) && _typed.Count > 0)
                PushTyped();
            if (isTaken)
                continue;
            _held[key] = known;
            Input.Push(InputEvent.Down(known));
        }

        foreach ((KeyboardKey key, Key known) in _held)
            if (Raylib.IsKeyUp(key))
            {
                _held.Remove(key);
                Input.Push(InputEvent.Up(known));
            }

        // The rest is a word of the input method.
        while (_typed.Count > 0)
            PushTyped();
    }

    private void PushTyped()
    {
        int character = _typed.Dequeue();
        _inputMethod.Hear(character);
        Input.Push(InputEvent.Typed(character));
    }
}
