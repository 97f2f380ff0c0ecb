using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>Gives a second camera a viewport with its own aspect ratio, and scales a canvas to fit it.</summary>
public abstract class FittedViewport : Component
{
    /// <summary>The camera that defines the size of a world unit.</summary>
    public Camera? mainCamera;
    public Camera? cameraToControl;

    /// <summary>Optional; its canvas is scaled as if the viewport were <see cref="heightScaleFor"/> high.</summary>
    public CanvasScaler? uiScaler;
    public float heightScaleFor = 720;

    /// <summary>Width divided by height; 0 fills the available area.</summary>
    public float aspectRatio = 4 / 3f;

    private float lastHeight, lastWidth;

    /// <summary>Raised after each change.</summary>
    public event Action? ScreenSizeUpdated;

    public Camera? MainCamera
    {
        get => mainCamera;
        set => Refit(ref mainCamera, value);
    }

    public CanvasScaler? UIScaler
    {
        get => uiScaler;
        set => Refit(ref uiScaler, value);
    }

    public float HeightScaleFor
    {
        get => heightScaleFor;
        set => Refit(ref heightScaleFor, value);
    }

    /// <summary>World units that the main camera sees.</summary>
    public int ScreenWidth => (int)MathF.Ceiling(Screen.Width / Screen.Height * mainCamera!.OrthographicSize * 2);

    /// <inheritdoc cref="ScreenWidth"/>
    public int ScreenHeight => (int)MathF.Ceiling(2 * mainCamera!.OrthographicSize);

    public float ScreenAspect => mainCamera!.Aspect;

    /// <summary>The viewport's size in world units of the main camera.</summary>
    public int PreviewWidth =>
        (int)MathF.Ceiling(Screen.Width / Screen.Height * mainCamera!.OrthographicSize * 2 * cameraToControl!.Viewport.Width);

    /// <inheritdoc cref="PreviewWidth"/>
    public int PreviewHeight => (int)MathF.Ceiling(2 * mainCamera!.OrthographicSize * cameraToControl!.Viewport.Height);

    public void SetAspectRatio(int width, int height) => Refit(ref aspectRatio, (float)width / height);

    /// <returns>The available area in pixels; null while a reference is missing.</returns>
    protected abstract Rect? FindRoom();

    protected void Refit<T>(ref T setting, T value)
    {
        setting = value;
        // While the component is off nothing is fitted: the first frame after it does.
        lastHeight = 0;
        Fit();
    }

    protected void Fit()
    {
        if (mainCamera == null || !IsActiveAndEnabled || cameraToControl == null || FindRoom() is not { } room)
            return;
        Rect part = Centre(room, aspectRatio);
        if (uiScaler.Ref() is { } scaler)
            scaler.ScaleFactor = part.Height / heightScaleFor;
        cameraToControl!.PixelRect = part;
        lastHeight = Screen.Height;
        lastWidth = Screen.Width;
        ScreenSizeUpdated?.Invoke();
    }

    protected override void OnStart() => Fit();

    protected override void OnFrame()
    {
        if (lastWidth != Screen.Width || lastHeight != Screen.Height)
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
