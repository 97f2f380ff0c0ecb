using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Hearthvale.Character;

/// <summary>Renders a figure to a texture, once or every frame for a live view.</summary>
public sealed class CapturePeepToTexture : Component
{
    /// <summary>Resolution multiplier for live views, which are shown large.</summary>
    private const int LiveSupersampling = 3;

    /// <summary>The largest share of the picture's width that a figure takes when its head is framed.</summary>
    private const float WidestFigure = 0.76f;

    private readonly float _paddingPercentage = 0.05f;
    private Camera? _camera;
    private RenderTarget? _renderTexture;

    /// <summary>The renderer to capture. Set before the component wakes.</summary>
    public Renderer? _target;

    /// <summary>Whether the figure hangs from the top of the picture, so that the top square shows the whole head at any age.</summary>
    public bool IsHeadAtTop { get; set; }

    /// <summary>Upright, for a person. Set before the first capture.</summary>
    public (int Width, int Height) TextureSize { get; set; } = (128, 256);

    public Camera? Camera => _camera == null ? _camera = Owner.Get<Camera>() : _camera;

    /// <summary>The live texture; null when only taking single captures.</summary>
    public Sprite? RenderTexture => _renderTexture?.Picture;

    /// <summary>Whether it renders every frame.</summary>
    public bool IsRealTime
    {
        get => Camera != null && Camera.Enabled;
        set
        {
            if (Camera == null)
                return;
            Camera.Enabled = value;
            if (value && _renderTexture is null)
                SetupRt();
            else if (!value)
                DestroyRt();
        }
    }

    /// <summary>Captures into a new sprite and writes it to the file.</summary>
    public Sprite DumpTexture(string filePath)
    {
        Sprite picture = PortraitCapture.Empty("avatar_" + Path.GetFileNameWithoutExtension(filePath), TextureSize);
        DumpTextureInPlace(filePath, picture);
        return picture;
    }

    /// <summary>
    /// Captures into a sprite of the capture size and writes the file in the background; see <see cref="PortraitCapture.WhenWritten"/>.
    /// </summary>
    /// <param name="filePath">Null for a picture that isn't kept.</param>
    public void DumpTextureInPlace(string? filePath, Sprite? outTex)
    {
        if (outTex is null || Camera == null)
            return;
        using var still = new RenderTarget("avatar_still", TextureSize.Width, TextureSize.Height) { IsShown = false };
        _camera!.Target = still;
        FitToTarget();
        _camera.Render();
        _camera.Target = _renderTexture;
        PortraitCapture.Take(still, outTex, filePath);
    }

    public void FitToTarget()
    {
        if (_target == null || Camera == null || _target!.Area is not { Width: > 0, Height: > 0 })
            return;
        (float size, Vector2 centre) = BoundsToOrthoSize(_target.Bounds, (float)TextureSize.Width / TextureSize.Height);
        if (IsHeadAtTop)
            (size, centre) = FrameHead(_target.Bounds, size);
        _camera!.OrthographicSize = size;
        Transform.Position = new Vector3(centre, Transform.Position.Z);
    }

    /// <param name="ratio">The texture's aspect ratio (width / height).</param>
    public (float Size, Vector2 Centre) BoundsToOrthoSize(Bounds bounds, float ratio)
    {
        float half = bounds.Extents.Y, aspect = bounds.Extents.X / bounds.Extents.Y;
        float size = aspect <= ratio ? half : half * aspect / ratio;
        return (size + size * _paddingPercentage, new Vector2(bounds.Centre.X, bounds.Centre.Y));
    }

    public void SetupRt()
    {
        DestroyRt();
        _renderTexture = new RenderTarget(
            "avatar_rt_" + Transform.Parent?.Owner.Name,
            TextureSize.Width * LiveSupersampling,
            TextureSize.Height * LiveSupersampling,
            LiveSupersampling);
        _camera!.Target = _renderTexture;
    }

    public void DestroyRt()
    {
        if (_camera != null)
            _camera!.Target = null;
        _renderTexture?.Dispose();
        _renderTexture = null;
    }

    protected override void OnEnabled()
    {
        if (IsRealTime)
            SetupRt();
    }

    protected override void OnLateFrame()
    {
        if (IsRealTime)
            FitToTarget();
    }

    protected override void OnDisabled() => DestroyRt();

    // A small child is mostly head, which would fill the square from edge to edge.
    private (float Size, Vector2 Centre) FrameHead(Bounds bounds, float size)
    {
        size = MathF.Max(size, bounds.Extents.X / WidestFigure * TextureSize.Height / TextureSize.Width);
        float top = bounds.Centre.Y + bounds.Extents.Y + size * _paddingPercentage;
        return (size, new Vector2(bounds.Centre.X, top - size));
    }
}
