/*
 * Plays the part of an ad network with TipFilm as the ad. Load succeeds at once and answers before
 * it returns, so callers must be ready for HandleLoaded inside their own call. Show uses up the
 * loaded ad, and End reports the outcome when the film is over.
 */
using Screens;

namespace PluginIntegration.AdNetworks;

/// <summary>Shows the game's own tips as its ads. Nothing leaves the machine.</summary>
public sealed class LocalAdService : IAdService
{
    private readonly HashSet<AdFormat> _ready = [];
    private AdAccount _account = new();
    private IAdListener? _listener;

    public string Name => "Local";

    public void Start(AdAccount account, string userId, IAdListener listener)
    {
        _account = account;
        _listener = listener;
        listener.HandleInitialized();
    }

    public void Shutdown() => _listener = null;

    public void Load(AdFormat format)
    {
        _ready.Add(format);
        _listener?.HandleLoaded(InfoOf(format));
    }

    public bool IsReady(AdFormat format) => _ready.Contains(format);

    public void Show(AdFormat format)
    {
        // Removed first, so no second ad of this format counts as ready while the film plays.
        _ready.Remove(format);
        TipFilm film = ScreenManager.Instance.GetScreenInstance<TipFilm>();
        film.SetData(isRewarded: format == AdFormat.Rewarded, wasWatched => End(InfoOf(format), wasWatched));
        film.Open();
    }

    private AdInfo InfoOf(AdFormat format) =>
        new(format, Name, format == AdFormat.Rewarded ? _account.RewardedUnit : _account.InterstitialUnit);

    /// <summary>
    /// HandleHidden comes last and also after an early close, because it loads the next ad and
    /// gives the game back.
    /// </summary>
    private void End(AdInfo ad, bool wasWatched)
    {
        if (wasWatched)
            _listener?.HandleRevenuePaid(ad);
        if (wasWatched && ad.Format == AdFormat.Rewarded)
            _listener?.HandleRewardReceived();
        _listener?.HandleHidden(ad);
    }
}
