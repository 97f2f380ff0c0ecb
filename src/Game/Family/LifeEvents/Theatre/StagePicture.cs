using Engine;
using Engine.Drawing;
using Engine.Interface;

namespace Screens;

/// <summary>A widget that shows a scene with its actors.</summary>
internal sealed class StagePicture : Component
{
    /// <summary>Pixels per unit of the layout, so that it stays sharp in a large window.</summary>
    private const int Fineness = 2;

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
    public void Play(string scene, StageCast cast)
    {
        EndPlay();
        _target ??= new RenderTarget("stage_" + scene, _width * Fineness, _height * Fineness, Fineness);
        Owner.Get<Image>()!.Sprite = _target.Picture;
        _play = StagePlay.Begin(scene, cast);
        _play.Camera.Target = _target;
    }

    protected override void OnRemoved()
    {
        EndPlay();
        _target?.Dispose();
    }

    private void EndPlay()
    {
        if (_play == null)
            return;
        _play!.Camera.Target = null;
        Destroy(_play.Owner);
        _play = null;
    }
}
