using PluginIntegration.AdNetworks;
using Engine.Drawing;
using Engine.Interface;

namespace Screens;

/// <summary>Plays a life event on a small stage. A click continues.</summary>
public abstract partial class AnimatedScreenBase : AbstractScreen, ILifeEventScene
{
    /// <summary>Render-texture pixels per stage unit; the stage is displayed enlarged.</summary>
    private const int PixelsPerUnit = 2;

    protected readonly (int Width, int Height) _textureSize = (640, 360);

    /// <summary>Renders the scene; null while nothing is shown.</summary>
    protected Camera? _camera;

    /// <summary>Displays the camera's render texture.</summary>
    protected Image _targetImage = null!;

    private RenderTarget? _renderTexture;
    private StagePlay? _play;

    /// <inheritdoc/>
    public int SubjectId { get; set; } = -1;

    /// <summary>Who is on stage right now.</summary>
    internal IReadOnlyList<StageActor> Actors => _play?.Owner.GetAllInChildren<StageActor>() ?? [];

    /// <summary>The scene that is played when the curtain opens.</summary>
    protected abstract string SceneName { get; }

    /// <summary>The picture of whoever has died, for scenes that show one.</summary>
    private protected virtual Sprite? Portrait => null;

    /// <summary>The family's mood where a clip leaves the face to them: the occasion counts before how each of them is.</summary>
    private protected virtual string Mood => Wellbeing.Usual;

    /// <summary>The babies in their parents' arms, for scenes that have some.</summary>
    private protected virtual List<VillagerSave> Newborns => [];

    /// <summary>The actors.</summary>
    private protected virtual StageCast Cast => VillagerManager.Present is { } household
        ? new StageCast(household, SubjectId, Newborns, Mood) { Portrait = Portrait }
        : new StageCast();

    public override void Open()
    {
        base.Open();
        Perform(SceneName, Cast);
    }

    public override void Close()
    {
        _curtain.IsOpen = false;
        base.Close();
    }

    /// <summary>When the scene above it ends, it comes up under the pointer.</summary>
    public override void SetEnabled(bool value)
    {
        base.SetEnabled(value);
        if (value && !IsClosing)
            LetRead();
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
        _renderTexture = new RenderTarget(
            "animatedScreen_" + Name,
            _textureSize.Width * PixelsPerUnit,
            _textureSize.Height * PixelsPerUnit,
            PixelsPerUnit);
        _targetImage.Sprite = _renderTexture.Picture;
    }

    protected override void OnFrame() => _curtain.IsOpen |= _play is { IsReady: true } && !IsClosing;

    // Else the stage would show through the curtain while the window fades.
    protected override void OnLateFrame() => _opening.Middle(_curtain.Gap, 720);

    protected override void OnDisabled()
    {
        EndPlay();
        _targetImage.Sprite = null;
        _renderTexture?.Dispose();
        _renderTexture = null;
    }

    protected static string TitleFor(string key, string name) => Utils.Localize(key)!.Replace("[name]", name);

    /// <summary>Replaces the current scene.</summary>
    private protected void Perform(string scene, StageCast cast)
    {
        EndPlay();
        _play = StagePlay.Begin(scene, StagePlay.FindDesign(scene), cast);
        _camera = _play.Camera;
        _camera.Target = _renderTexture;
    }

    /// <summary>Called when the player clicks to continue.</summary>
    protected virtual void GoOn() => Close();

    private void EndPlay()
    {
        if (_camera != null)
            _camera.Target = null;
        _camera = null;
        if (_play != null)
            Destroy(_play.Owner);
        _play = null;
    }
}
