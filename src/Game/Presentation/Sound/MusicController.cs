/// <summary>Background music. In the houses the tracks play in turn; on a trip one track repeats.</summary>
public sealed class MusicController : Singleton<MusicController>
{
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
        EventManager.Audio.MusicFinished += HandleMusicFinished;
        EventManager.Audio.MusicToggled += HandleMusicToggled;
    }

    protected override void OnRemoved()
    {
        EventManager.Load.GameLoaded -= LoadAllMusic;
        EventManager.Audio.MusicFinished -= HandleMusicFinished;
        EventManager.Audio.MusicToggled -= HandleMusicToggled;
    }

    private void HandleMusicFinished(string id)
    {
        // Behind the overlay that would only be the start of a track: the place that comes next brings its own.
        if (!SceneLoadControl.IsActive())
            PlayMusic(id);
    }

    private void HandleMusicToggled(float volume)
    {
        if (volume > 0 && GameController.IsOwnedHouse())
            PlayMusic("");
    }
}
