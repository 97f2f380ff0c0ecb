using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Hearthvale.Character;

/// <summary>Renders baby portraits with one figure and its own camera, recoloured before each capture.</summary>
public sealed class CaptureBabyToTexture : Component
{
    private const int _textureWidth = 384, _textureHeight = 384;

    private GradientMapBlendedAssign _skinToneController = null!;
    private Camera _camera = null!;
    private RenderTarget? _renderTexture;

    public static CaptureBabyToTexture Create(Transform parent) => World.Compose(() =>
    {
        var rig = new SceneObject("BabyPreview", parent);
        rig.Transform.LocalPosition = new Vector3(-1000, 0, 0);
        Camera camera = rig.Add<Camera>();
        camera.Enabled = false;
        camera.Background = Colour.Clear;
        camera.Subject = rig.Transform;
        CaptureBabyToTexture capture = rig.Add<CaptureBabyToTexture>();
        capture._skinToneController = CharacterFigures.AddNewborn(rig.Transform);
        return capture;
    });

    /// <param name="uniqueId">The child's, which decides on the blanket.</param>
    public Sprite CreateTexture(string filePath, float skinTone, int uniqueId)
    {
        CharacterFigures.DressNewborn(_skinToneController, uniqueId, skinTone);
        Fit();
        _camera.Render();
        Sprite picture = PortraitCapture.Empty("baby_tex_" + Path.GetFileNameWithoutExtension(filePath), (_textureWidth, _textureHeight));
        PortraitCapture.Take(_renderTexture!, picture, filePath);
        return picture;
    }

    protected override void OnWake() => _camera = Owner.Get<Camera>()!;

    protected override void OnEnabled()
    {
        _renderTexture?.Dispose();
        _camera.Target = _renderTexture = new RenderTarget("BabyPreview", _textureWidth, _textureHeight) { IsShown = false };
    }

    protected override void OnRemoved() => _renderTexture?.Dispose();

    private void Fit()
    {
        Rect baby = _skinToneController.Owner.Get<Renderer>()!.Area;
        Vector2 away = baby.Centre - new Vector2(Transform.Position.X, Transform.Position.Y);
        _skinToneController.Transform.LocalPosition -= new Vector3(away, 0);
        _camera.OrthographicSize = MathF.Max(baby.Width, baby.Height) / 2 * 1.05f;
    }
}
