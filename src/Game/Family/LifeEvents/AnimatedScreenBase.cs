using PluginIntegration.AdNetworks;
using Engine.Drawing;
using Engine.Interface;

namespace Screens;

/// <summary>A big moment of the family, played on a little stage. A click goes on.</summary>
public abstract partial class AnimatedScreenBase : AbstractScreen
{
    /// <summary>Pixels to each unit of the picture, which is shown larger than it is.</summary>
    private const int Fineness = 2;

    protected readonly (int Width, int Height) _textureSize = (640, 360);

    /// <summary>Films the scene; none while nothing is shown.</summary>
    protected Camera? _camera;

    /// <summary>Shows what the camera films.</summary>
    protected Image _targetImage = null!;

    private RenderTarget? _renderTexture;
    private StagePlay? _play;
    private bool _isSeen;

    /// <summary>The scene that is played when the curtain opens.</summary>
    protected abstract string SceneName { get; }

    /// <summary>Who plays in it. Asked when the window opens, so its data is known.</summary>
    private protected virtual StageCast Cast => CastOf();

    public override void Close()
    {
        _curtain.IsOpen = false;
        base.Close();
    }

    public override void OnBackPressed()
    {
        AdNetworkController.TryShowInterstitial();
        base.OnBackPressed();
    }

    protected override void OnEnabled()
    {
        if (_renderTexture is not null)
            OnDisabled();
        _renderTexture = new RenderTarget("animatedScreen_" + Name, _textureSize.Width * Fineness, _textureSize.Height * Fineness, Fineness);
        _targetImage.Sprite = _renderTexture.Picture;
        Perform(SceneName, Cast);
    }

    protected override void OnDisabled()
    {
        EndPlay();
        _targetImage.Sprite = null;
        _renderTexture?.Dispose();
        _renderTexture = null;
    }

    protected static string TitleFor(string key, string name) => Utils.Localize(key)!.Replace("[name]", name);

    /// <param name="leads">Names of those whom the play is about.</param>
    private protected static StageCast CastOf(params ReadOnlySpan<string> leads) =>
        VillagerManager.IsNotNull() ? new StageCast(VillagerManager.Instance, leads) : new StageCast();

    /// <summary>Plays a scene in place of the present one.</summary>
    private protected void Perform(string scene, StageCast cast)
    {
        EndPlay();
        _play = StagePlay.Begin(scene, cast);
        _camera = _play.Camera;
        _camera.Target = _renderTexture;
    }

    protected override void OnFadedIn() => _isSeen = true;

    /// <summary>The player has seen it.</summary>
    protected virtual void GoOn() => Close();

    // Whoever was just clicking in the house shouldn't click the scene away before it is there.
    private void HandleClick()
    {
        if (_isSeen)
            GoOn();
    }

    private void EndPlay()
    {
        if (_camera != null)
            _camera!.Target = null;
        _camera = null;
        if (_play != null)
            Destroy(_play!.Owner);
        _play = null;
    }
}
