/*
 * Owns the pools of sources, the sound lists and the ready state that the playing, music and
 * volume methods work on. OnWake registers the instance; Initialize then runs HandleDefsLoaded, at
 * once or when the definitions arrive, which fills pools and lists and sets m_isReady. The saved
 * volumes are applied once both the definitions and the game have loaded, in whichever order.
 * OnFrame updates the lasting sounds and from time to time unloads idle clips.
 */
using Engine;

/// <summary>
/// The sound engine: fixed pools of sources, sounds by id and by effect collection, and the volumes. Sounds are played through its static
/// methods, which do nothing until an instance exists.
/// </summary>
public sealed partial class SoundController : Component
{
    private const float CleanUpInterval = 30;

    /// <summary>
    /// In the order of SoundCollections, as are the counts in HandleDefsLoaded: the enum value is
    /// the index of the pool.
    /// </summary>
    private static readonly string[] s_poolNames = ["Sound_Music", "Sound_UI", "Sound_Alert", "Sound_Normal", "Sound_Ambient"];
    /// <summary>
    /// Every pool but music. Pausing, stopping effects and changing their volume go through this
    /// list and would miss a pool left out of it.
    /// </summary>
    private static readonly SoundCollections[] s_effects =
        [SoundCollections.SC_ALERT, SoundCollections.SC_AMBIANT, SoundCollections.SC_NORMAL, SoundCollections.SC_UI];

    private static readonly SceneInstance<SoundController> s_instance = new();

    private static SoundController? Instance => s_instance.Value;

    private readonly List<List<SoundSource>> m_audioSources = [];
    private readonly List<SoundInfo> m_audioInfoList = [];
    /// <summary>
    /// Ids by effect collection. A list is made only when it gets its first id, so Draw never picks
    /// from an empty one.
    /// </summary>
    private readonly Dictionary<string, List<string>> m_effectCollection = [];
    private List<SoundDefinition> m_soundDefinitions = [];
    private float m_lastCleanUp;
    private bool m_isReady, m_triggerWhenReady;

    public static bool IsReady => Instance?.m_isReady == true;

    public static bool Exists() => Instance != null;

    /// <summary>Builds pools and sounds as soon as the design data is there.</summary>
    public static void Initialize()
    {
        if (Instance is not { } controller)
        {
            DebugTool.LogError("SoundController instance not found!");
            return;
        }

        if (DataStorage.Loaded)
            controller.HandleDefsLoaded();
        else
            EventManager.Load.DefinitionLoaded += controller.HandleDefsLoaded;
    }

    /// <summary>Unloads the clips of a collection.</summary>
    public void Unload(SoundCollections collection)
    {
        foreach (SoundInfo info in m_audioInfoList)
            if (info.Collection == collection)
                info.Unload();
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        World.Keep(Owner);
        EventManager.Load.GameLoaded += HandleGameLoaded;
        m_lastCleanUp = (float)Clock.SinceStart;
    }

    protected override void OnEnabled()
    {
        EventManager.Audio.MusicToggled += HandleMusicToggled;
        EventManager.Audio.SoundToggled += HandleSoundToggled;
    }

    protected override void OnDisabled()
    {
        EventManager.Audio.MusicToggled -= HandleMusicToggled;
        EventManager.Audio.SoundToggled -= HandleSoundToggled;
    }

    protected override void OnRemoved()
    {
        // The mixer outlives a restart, but whoever asked for silence doesn't.
        while (m_mute_request > 0)
            UnMute();
        EventManager.Load.DefinitionLoaded -= HandleDefsLoaded;
        EventManager.Load.GameLoaded -= HandleGameLoaded;
    }

    protected override void OnFrame()
    {
        // Must stay above the early return, or lasting sounds would fade only once per interval.
        LastingSound.UpdateAll();
        float now = (float)Clock.SinceStart;
        if (now - m_lastCleanUp < CleanUpInterval)
            return;
        m_lastCleanUp = now;
        // Clips are checked about every 30 seconds and must have been idle that long: one last
        // used a second after a check survives the next, at 29 seconds, and goes at the one after,
        // at 59.
        foreach (SoundInfo info in m_audioInfoList)
            if (info is { Music: false, Collection: SoundCollections.SC_NORMAL, References: <= 0 }
                && now - info.lastUsedAt >= CleanUpInterval)
                info.Unload();
    }

    protected override void OnPaused(bool paused)
    {
        if (!m_isReady)
            return;
        foreach (SoundCollections collection in (ReadOnlySpan<SoundCollections>)[SoundCollections.SC_MUSIC, .. s_effects])
            foreach (SoundSource source in Busy(collection))
                if (paused)
                    source.Pause();
                else
                    source.Resume();
    }

    private void HandleDefsLoaded()
    {
        // Pools are appended below, so this must run only once per instance.
        EventManager.Load.DefinitionLoaded -= HandleDefsLoaded;
        AudioDefinitions table = DataStorage.Audios ?? new AudioDefinitions();
        // Music has a single source, so two tracks can't overlap. Without a table the defaults
        // make 1 + 4 + 2 + 25 + 5 = 37 sources and no sounds.
        int[] counts = [1, table.UI_Count, table.Alert_Count, table.Normal_Count, table.Ambient_Count];
        for (int i = 0; i < counts.Length; i++)
            m_audioSources.Add([.. Enumerable.Range(0, counts[i]).Select(_ => MakeSource(s_poolNames[i]))]);
        m_soundDefinitions = table.def;
        UpdateSoundInfos();
        // Set only once pools and lists are filled, and before the event, so that its handlers can
        // already play sounds.
        m_isReady = true;
        EventManager.Audio.OnSoundControllerReady();
        if (m_triggerWhenReady)
            HandleGameLoaded();
    }

    private SoundSource MakeSource(string name)
    {
        SoundSource source = new SceneObject(name, Transform).Add<SoundSource>();
        source.ForceStart();
        return source;
    }

    private void UpdateSoundInfos()
    {
        m_audioInfoList.Clear();
        m_effectCollection.Clear();
        foreach (SoundDefinition definition in m_soundDefinitions)
        {
            var info = new SoundInfo();
            info.LoadFromDef(definition, this);
            m_audioInfoList.Add(info);
            if (definition.EffectCollection.Length == 0)
                continue;
            if (!m_effectCollection.TryGetValue(definition.EffectCollection, out List<string>? ids))
                m_effectCollection[definition.EffectCollection] = ids = [];
            ids.Add(definition.id);
        }
    }

    /// <summary>Applies the saved volumes the same way as any later change.</summary>
    private void HandleGameLoaded()
    {
        // If the game loads before the sounds are ready, this only leaves a note, and
        // HandleDefsLoaded calls the method again.
        m_triggerWhenReady = !m_isReady;
        if (m_triggerWhenReady || GameSave.Settings is not { } settings)
            return;
        EventManager.Audio.OnMusicToggled(settings.music);
        EventManager.Audio.OnSoundToggled(settings.sfx);
    }

    /// <summary>
    /// Empty until the pools exist. Evaluated as the caller loops, so Playing is tested when each
    /// source's turn comes.
    /// </summary>
    private IEnumerable<SoundSource> Busy(SoundCollections collection) =>
        m_audioSources.Count > (int)collection ? m_audioSources[(int)collection].Where(source => source.Playing) : [];
}
