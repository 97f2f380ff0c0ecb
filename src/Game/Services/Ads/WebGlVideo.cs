using Engine;
using PluginIntegration.AdNetworks;

/// <summary>A film that its supplier draws into a texture.</summary>
public interface IMovieTexture
{
    bool IsAtEnd { get; }

    void Update();

    void Pause();
}

/// <summary>Plays a film for a player in a browser, until its end or a click.</summary>
public sealed class WebGlVideo : Component
{
    public IMovieTexture? _tex;

    /// <summary>The object that shows the film.</summary>
    public SceneObject _wall = null!;

    public void StartVideo()
    {
        // The supplier starts the film.
    }

    protected override void OnStart() => _wall.SetActive(false);

    protected override void OnFrame()
    {
        if (_tex is not { } film)
            return;
        film.Update();
        if (!film.IsAtEnd && !Input.ButtonWentDown(0))
            return;
        film.Pause();
        _tex = null;
        AdNetworkController.UnMute();
        _wall.SetActive(false);
    }
}
