using System.Collections;
using Engine;
using Engine.Audio;

/// <summary>A sound at run time: its normalized ranges, and its clip while loaded.</summary>
public sealed class SoundInfo
{
    // A sound that was never played has no last use to count from.
    private const float NeverUsed = 24 * 24 * 3600;

    private string m_id = "", m_name = "", m_pathToFile = "", m_effectCollection = "";
    private bool m_music, m_useWWW, m_waitForLoad = true, m_loop;
    private AudioClip? m_audioFile;
    private SoundCollections m_collection = SoundCollections.SC_NORMAL;
    private (float Min, float Max) m_volume = (1, 1), m_pitch = (1, 1), m_pan;
    private int m_priority;
    private float m_dropoffVolume = 1, m_dropatVolume, m_dropoffPitch, m_dropatPitch;
    private float m_dropoffCutoff = 1, m_dropatCutoff, m_dropoffPanning = 1, m_dropatPanning = 0.1f;

    /// <summary>How many sources play it.</summary>
    public int References;

    /// <summary>Seconds since the start of the app at which its last source had finished.</summary>
    public float lastUsedAt;

    public string ID => m_id;
    public string Name => m_name;
    public string PathToFile => m_pathToFile;
    public bool Music => m_music;
    public bool UseWWW => m_useWWW;
    public AudioClip? AudioFile => m_audioFile;
    public SoundCollections Collection => m_collection;
    public bool WaitForLoad => m_waitForLoad;
    public (float Min, float Max) Volume => m_volume;
    public (float Min, float Max) Pitch => m_pitch;
    public (float Min, float Max) Pan => m_pan;
    public bool Loop => m_loop;
    public int Priority => m_priority;
    public string EffectCollection => m_effectCollection;
    public float DropoffVolume => m_dropoffVolume;
    public float DropatVolume => m_dropatVolume;
    public float DropoffPitch => m_dropoffPitch;
    public float DropatPitch => m_dropatPitch;
    public float DropoffCutoff => m_dropoffCutoff;
    public float DropatCutoff => m_dropatCutoff;
    public float DropoffPanning => m_dropoffPanning;
    public float DropatPanning => m_dropatPanning;

    /// <summary>Setting it to false unloads the clip.</summary>
    public bool LoadedInMemory
    {
        get => m_audioFile is { IsLoaded: true };
        set
        {
            if (!value)
                Unload();
        }
    }

    /// <param name="source">Runs the loading routines.</param>
    /// <returns>What <see cref="LoadIntoMemory"/> returned, or -1 when nothing was to be loaded yet.</returns>
    public int LoadFromDef(SoundDefinition? def, Component source)
    {
        if (def is null)
            return -1;
        m_id = def.id;
        m_name = def.name;
        m_pathToFile = def.FilePath;
        m_effectCollection = def.EffectCollection;
        m_music = def.Music;
        m_useWWW = def.useWWW;
        m_waitForLoad = def.WaitForLoad;
        m_loop = def.Loop;
        m_collection = (SoundCollections)def.Collection;
        m_priority = def.Priority;
        m_volume = InOrder(def.MinimumVolume, def.MaximumVolume);
        m_pitch = InOrder(def.MinimumPitch, def.MaximumPitch);
        m_pan = InOrder(def.MinimumPan, def.MaximumPan);
        m_dropoffVolume = def.DropoffVolume;
        m_dropatVolume = def.DropatVolume;
        m_dropoffPitch = def.DropoffPitch;
        m_dropatPitch = def.DropatPitch;
        m_dropoffCutoff = def.DropoffCutoff;
        m_dropatCutoff = def.DropatCutoff;
        m_dropoffPanning = def.DropoffPanning;
        m_dropatPanning = def.DropatPanning;
        References = 0;
        lastUsedAt = (float)Clock.SinceStart + NeverUsed;
        return def.ForcePreLoad ? LoadIntoMemory(overrideOld: true, source) : -1;
    }

    /// <returns>-2: nothing to load. -1: failed. 0: loaded or loading. 1: already loaded.</returns>
    public int LoadIntoMemory(bool overrideOld, Component source)
    {
        if (m_pathToFile.Length == 0)
        {
            DebugTool.LogError("Nothing to load.", source);
            return -2;
        }

        if (m_audioFile is not null && !overrideOld)
            return 1;

        if (m_useWWW)
            source.StartRoutine(LoadFile());
        else
            m_audioFile = AssetLoader.GetAsset<AudioClip>(m_pathToFile, source);
        // The loader keeps clips that were unloaded to save memory.
        m_audioFile?.Reload();
        if (m_audioFile is not null || m_useWWW)
            return 0;
        DebugTool.LogError($"Couldn't load file at: {m_pathToFile}", source);
        return -1;
    }

    /// <returns>1 when there was no clip.</returns>
    public int Unload()
    {
        if (m_audioFile is null)
            return 1;
        m_audioFile.Unload();
        m_audioFile = null;
        return 0;
    }

    private IEnumerator LoadFile()
    {
        AudioClip clip = m_audioFile = AudioClip.FromFile(m_pathToFile);
        while (clip is { IsLoaded: false, Error: null })
            yield return null;
        if (clip.Error is not { } error)
            yield break;

        // A source that waits for the clip gives up when it is gone.
        m_audioFile = null;
        string message = Utils.Localize("AP_Audio_CantLoad_Msg").Replace("[0]", error, StringComparison.Ordinal);
        AlertPop.ShowAlert("sound", "AP_Audio_CantLoad_Title", message);
    }

    private static (float, float) InOrder(float a, float b) => (MathF.Min(a, b), MathF.Max(a, b));
}
