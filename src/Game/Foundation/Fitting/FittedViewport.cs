using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>Gives a second camera a part of the window with a shape of its own, and a canvas the scale that fits into it.</summary>
public abstract class FittedViewport : Component
{
    /// <summary>The camera that says how large a world unit is.</summary>
    public Camera? mainCamera;
    public Camera? cameraToControl;

    /// <summary>Its canvas is drawn as if the part were <see cref="heightScaleFor"/> high; none is left alone.</summary>
    public CanvasScaler? uiScaler;
    public float heightScaleFor = 720;

    /// <summary>Width by height; 0 fills the whole part.</summary>
    public float aspectRatio = 4 / 3f;

    private System.Numerics.Vector2 _lastScreen;

    /// <summary>Raised after each change.</summary>
    public event Action? ScreenSizeUpdated;

    /// <summary>World units that the main camera sees.</summary>
    public int ScreenWidth => (int)MathF.Ceiling(Screen.Width / Screen.Height * mainCamera!.OrthographicSize * 2);

    /// <inheritdoc cref="ScreenWidth"/>
    public int ScreenHeight => (int)MathF.Ceiling(2 * mainCamera!.OrthographicSize);

    public float ScreenAspect => mainCamera!.Aspect;

    /// <summary>World units that would lie under the part.</summary>
    public int PreviewWidth => (int)MathF.Ceiling(Screen.Width / Screen.Height * mainCamera!.OrthographicSize * 2 * cameraToControl!.Viewport.Width);

    /// <inheritdoc cref="PreviewWidth"/>
    public int PreviewHeight => (int)MathF.Ceiling(2 * mainCamera!.OrthographicSize * cameraToControl!.Viewport.Height);

    public void SetAspectRatio(int width, int height)
    {
        aspectRatio = (float)width / height;
        Fit();
    }

    /// <returns>The pixels that the part may take; none while something is missing.</returns>
    protected abstract Rect? FindRoom();

    protected void Fit()
    {
        if (mainCamera == null || cameraToControl == null || FindRoom() is not { } room)
            return;
        Rect part = Centre(room, aspectRatio);
        if (uiScaler.Ref() is { } scaler)
            scaler.ScaleFactor = part.Height / heightScaleFor;
        cameraToControl!.PixelRect = part;
        _lastScreen = Screen.Size;
        ScreenSizeUpdated?.Invoke();
    }

    protected override void OnStart() => Fit();

    protected override void OnFrame()
    {
        if (Screen.Size != _lastScreen)
            Fit();
    }

    private static Rect Centre(Rect room, float aspect)
    {
        if (MathF.Abs(aspect) < 1e-6f)
            return room;
        float width = MathF.Min(room.Width, room.Height * aspect), height = width / aspect;
        return new Rect(room.X + (room.Width - width) / 2, room.Y + (room.Height - height) / 2, width, height);
    }
}
