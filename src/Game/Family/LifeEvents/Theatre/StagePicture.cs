using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

namespace Screens;

/// <summary>A widget that shows a scene with its actors.</summary>
internal sealed class StagePicture : Component
{
    /// <summary>Pixels per unit of the layout, so that it stays sharp in a large window.</summary>
    private const int PixelsPerUnit = 2;

    private int _width, _height;
    private RenderTarget? _target;
    private StagePlay? _play;

    public static StagePicture Create(int width, int height)
    {
        StagePicture picture = Kit.Picture(keepsAspect: false).Named("Stage").Owner.Add<StagePicture>();
        picture._width = width;
        picture._height = height;
        return picture;
    }

    /// <summary>Replaces the current scene.</summary>
    public void Play(string scene, StageCast cast) => Play(scene, StagePlay.FindDesign(scene), cast);

    /// <summary>Replaces the current scene by a single person in front of whatever is behind this widget.</summary>
    /// <param name="headroom">The space above the head, for a hat.</param>
    /// <param name="height">From the feet to the top of the head; the feet may be out of view.</param>
    public void ShowAlone(StageLook person, float headroom, float height, string clip)
    {
        const float HeightOnStage = 375;
        var feet = new Vector2(_width / 2f, headroom + height);
        var design = new StageDesign
        {
            Size = new Vector2(_width, _height),
            People = [new StagePerson("person", feet, height / HeightOnStage, clip, IsMirrored: true)],
        };
        Play("person", design, StageCast.Of(person));
        _play!.Camera.Background = Colour.Clear;
    }

    protected override void OnRemoved()
    {
        EndPlay();
        _target?.Dispose();
    }

    private void Play(string name, StageDesign? design, StageCast cast)
    {
        EndPlay();
        _target ??= new RenderTarget("stage_" + name, _width * PixelsPerUnit, _height * PixelsPerUnit, PixelsPerUnit);
        Owner.Get<Image>()!.Sprite = _target.Picture;
        _play = StagePlay.Begin(name, design, cast);
        _play.Camera.Target = _target;
    }

    private void EndPlay()
    {
        if (_play == null)
            return;
        _play.Camera.Target = null;
        Destroy(_play.Owner);
        _play = null;
    }
}
