using Engine;
using Engine.Audio;
using PluginIntegration.AdNetworks;

namespace Game.Tests.Services;

public sealed class AdsTests : IDisposable
{
    private readonly Player _player = new();

    public AdsTests() => _player.StartNewGame();

    private static int Coins => GameSave.GetCurrency(Currency.Coins);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_film_pays_once_a_day_and_only_if_watched_to_its_end()
    {
        int coins = Coins;
        Assert.True(_player.Sees("+100"));
        _player.Click("VideoAd");
        _player.Wait(4);
        Assert.Equal(0, AudioMixer.Volume);
        _player.CloseWindow();
        Assert.Equal((coins, 1f), (Coins, AudioMixer.Volume));

        _player.Click("VideoAd");
        _player.Wait(5);
        _player.Click("uiRewardTake");
        Assert.Equal((coins + 100, 1f, 1), (Coins, AudioMixer.Volume, GameSave.NumAdsViewedLifetime));

        _player.ComeBackAfter(TimeSpan.FromHours(1));
        Assert.False(AdNetworkController.Instance.CanShowRewardedVideo());
        _player.ComeBackAfter(TimeSpan.FromHours(23));
        Assert.True(AdNetworkController.Instance.CanShowRewardedVideo());
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(21, false)]
    public void A_film_outlasts_a_short_absence_and_a_restart_gives_the_sound_back(int minutes, bool isStillPlaying)
    {
        _player.Click("VideoAd");
        _player.Wait(1);
        World.Pause(paused: true);
        _player.Game.Time.Advance(minutes * 60);
        World.Pause(paused: false);
        _player.Game.Play(2);
        Assert.Equal(isStillPlaying, World.Find<TipFilm>() != null);

        _player.Game.Play(10);
        Assert.Equal((1f, isStillPlaying ? 1 : 0), (AudioMixer.Volume, GameSave.NumAdsViewedLifetime));
    }

    [Fact]
    public void A_film_in_a_browser_gives_the_sound_back_at_its_end_and_a_blocker_is_explained()
    {
        var film = new Film();
        var video = new WebGlVideo { _tex = film, _wall = new SceneObject("wall") };
        new SceneObject("video").Add(video);
        AdNetworkController.Mute();
        _player.Wait(1);
        Assert.Equal((true, 1f), (film.IsPaused, AudioMixer.Volume));

        video.Owner.Add<WebGlAdBlockWarning>().AdblockDetectedHandler();
        _player.Game.Play(1);
        Assert.True(AlertPop.IsShowing("isadblock"));
    }

    [Fact]
    public void Interstitials_are_off_and_follow_their_pacing_when_on()
    {
        Assert.False(AdNetworkController.TryShowInterstitial());
        InterstitialSettings settings = GameSwrveBridge.InterstitialControl()!;
        settings.Enabled = true;
        settings.MaxPerDay = 2;
        settings.MaxPerSession = -1;
        settings.SecondsBetweenPlays = 8;

        foreach ((double wait, bool isShown) in ((double, bool)[])[(0, true), (6, false), (3, true), (9, false)])
        {
            _player.Wait(wait);
            Assert.Equal(isShown, AdNetworkController.TryShowInterstitial());
        }

        Assert.Null(_player.TopWindow);
        DateTime now = GameSystem.GetRealServerDateTime();
        Assert.True(GameSave.InterstitialData!.CanWatchAd(0, now.AddYears(1), now, settings));
    }

    [Fact]
    public void Failed_loads_are_retried_after_twice_as_long_up_to_a_minute()
    {
        var service = new EmptyService();
        new ApplovinNetworkProvider(service, AdNetworkController.Instance).Init();
        for (int i = 0; i < 800; i++)
            _player.Game.Tick(0.25);

        Assert.Equal([2, 4, 8, 16, 32, 64, 64], service.Loads.Zip(service.Loads.Skip(1), (a, b) => (int)Math.Round(b - a)).Take(7));
    }

    private sealed class Film : IMovieTexture
    {
        private int _frames;

        public bool IsAtEnd => _frames >= 5;

        public bool IsPaused { get; private set; }

        public void Update() => _frames++;

        public void Pause() => IsPaused = true;
    }

    private sealed class EmptyService : IAdService
    {
        private IAdListener? _listener;

        public string Name => "Empty";

        public List<double> Loads { get; } = [];

        public void Start(AdAccount account, string userId, IAdListener listener) => (_listener = listener).HandleInitialized();

        public void Shutdown() => _listener = null;

        public void Load(AdFormat format)
        {
            if (format == AdFormat.Rewarded)
                Loads.Add(Clock.UnscaledNow);
            _listener?.HandleLoadFailed(format);
        }

        public bool IsReady(AdFormat format) => false;

        public void Show(AdFormat format) => throw new InvalidOperationException("Nothing is ready.");
    }
}
