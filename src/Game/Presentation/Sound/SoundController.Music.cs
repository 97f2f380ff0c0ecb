public sealed partial class SoundController
{
    private string m_musicPlaying = "";

    public static SoundSource? PlayMusic(string id) => PlayMusic(id, out _);

    public static SoundSource? PlayMusic(string id, out SoundInfo? info)
    {
        info = null;
        if (!IsReady)
            DebugTool.Log("SoundController isn't ready.");
        // Null if the sound engine isn't ready, music is off, the id is unknown or no source may
        // be taken. PlayInternal leaves info set whenever it returns a source, which the call to
        // Play relies on.
        if (!IsReady || GetMusicVolume() <= 0 || Instance!.PlayInternal(id, out info) is not { } source)
            return null;
        Instance.m_musicPlaying = id;
        source.Play(info!, 1, 0, 1);
        return source;
    }

    public static void StopAllMusic()
    {
        if (!IsReady)
            return;
        foreach (SoundSource source in Instance!.m_audioSources[(int)SoundCollections.SC_MUSIC])
            source.Stop();
    }

    public static bool IsPlayingMusic() => IsReady && Instance!.Busy(SoundCollections.SC_MUSIC).Any();

    /// <summary>The music last started, also after its end; empty while music is off.</summary>
    public static string GetCurrentMusicID() => GetMusicVolume() > 0 ? Instance!.m_musicPlaying : "";

    /// <summary>
    /// A new list, or null without an instance; it includes the player's own files, whose
    /// definitions also set Music.
    /// </summary>
    public static List<SoundDefinition>? GetMusicDefs() => Instance?.m_soundDefinitions.FindAll(definition => definition.Music);

    public static SoundDefinition? GetRandomMusicDef() => GetMusicDefs().GetRandom();

    /// <summary>
    /// The first definition with this id; null if there is none or no instance.
    /// </summary>
    public static SoundDefinition? GetDef(string id) => Instance?.m_soundDefinitions.Find(definition => definition.id == id);
}
