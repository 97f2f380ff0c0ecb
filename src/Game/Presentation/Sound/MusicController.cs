using Engine;

/// <summary>Background music. In the houses the tracks play in turn; on a trip one track repeats.</summary>
public sealed class MusicController : Singleton<MusicController>
{
    /// <summary>When a track was last chosen, by <see cref="Clock.SinceStart"/>.</summary>
    private double _chosenAt = double.NegativeInfinity;

    /// <summary>In the order in which the settings list them.</summary>
    public List<string> musicToPlay { get; } = ["MusicMorning", "MusicAfternoon", "MusicEvening", "MusicResort"];

    /// <param name="id">Empty for silence, until a house starts its playlist.</param>
    public void PlayMusicById(string id)
    {
        SoundController.StopAllMusic();
        if (id.Length > 0)
            SoundController.PlayMusic(id);
    }

    public void PlayMusicByIndex(int index) => PlayMusicById(musicToPlay[index]);

    /// <param name="lastId">The track that just ended.</param>
    public void PlayMusic(string lastId)
    {
        _chosenAt = Clock.SinceStart;
        if (GameController.IsOwnedHouse())
            lastId = musicToPlay.GetRandomNot([lastId]) ?? "";
        if (lastId.Length > 0)
            PlayMusicById(lastId);
        else
            SoundController.StopAllMusic();
    }

    /// <summary>Starts each track once to preload it.</summary>
    public void LoadAllMusic()
    {
        foreach (string id in musicToPlay)
            PlayMusicById(id);
        PlayMusicByIndex(0);
    }

    public static string GetCurrentTrackId() => SoundController.GetCurrentMusicID();

    /// <returns>-1 if the track isn't in the list.</returns>
    public int GetCurrentTrackIndex() => musicToPlay.IndexOf(GetCurrentTrackId());

    protected override void OnWake()
    {
        EventManager.Load.GameLoaded += LoadAllMusic;
        EventManager.Audio.MusicFinished += PlayMusic;
        EventManager.Audio.MusicToggled += HandleMusicToggled;
    }

    protected override void OnRemoved()
    {
        EventManager.Load.GameLoaded -= LoadAllMusic;
        EventManager.Audio.MusicFinished -= PlayMusic;
        EventManager.Audio.MusicToggled -= HandleMusicToggled;
    }

    private void HandleMusicToggled(float volume)
    {
        // On the way home from a trip, the end of its track has started one a moment ago.
        if (volume > 0 && GameController.IsOwnedHouse() && Clock.SinceStart - _chosenAt > 1)
            PlayMusic("");
    }
}
