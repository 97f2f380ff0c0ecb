using System.Numerics;
using Engine;

public sealed partial class SoundController
{
    public static SoundSource? Play(string id) => Play(id, out _);

    public static SoundSource? Play(string id, out SoundInfo? info) => Play(id, 1, 0, 1, out info);

    /// <param name="volume">From 0 to 1; scaled by the player's effects volume.</param>
    /// <param name="panning">From -1, left, to 1, right.</param>
    /// <returns>The source that plays the sound, or null.</returns>
    public static SoundSource? Play(string id, float volume, float panning, float pitch, out SoundInfo? info)
    {
        SoundSource? source = Choose(id, out info);
        source?.Play(info!, volume, panning, pitch);
        return source;
    }

    /// <param name="position">Where in the world the sound comes from.</param>
    /// <param name="listener">The listener; null for the main camera.</param>
    /// <param name="keep_updated">Follows the listener and the camera while it plays.</param>
    /// <param name="ignoreLoc">Ignores distance.</param>
    public static SoundSource? Play(
        string id,
        Vector3 position,
        SceneObject? listener,
        bool keep_updated,
        bool ignoreLoc,
        float volume,
        float panning,
        float pitch,
        out SoundInfo? info)
    {
        SoundSource? source = Choose(id, out info);
        source?.Play(info!, position, listener, volume, keep_updated, ignoreLoc, panning, pitch);
        return source;
    }

    public static SoundSource? PlayEffect(string effect) => PlayEffect(effect, 1, 0, 1);

    public static SoundSource? PlayEffect(string effect, float volume, float panning, float pitch) =>
        PlayEffect(effect, volume, panning, pitch, out _);

    /// <summary>Plays a random sound from an effect collection.</summary>
    public static SoundSource? PlayEffect(string effect, float volume, float panning, float pitch, out SoundInfo? info)
    {
        info = null;
        return Draw(effect) is { } id ? Play(id, volume, panning, pitch, out info) : null;
    }

    public static SoundSource? PlayEffect(string effect, Vector3 position, SceneObject? listener, bool keep_updated, bool ignoreLoc) =>
        PlayEffect(effect, position, listener, keep_updated, ignoreLoc, 1, 0, 1);

    public static SoundSource? PlayEffect(
        string effect,
        Vector3 position,
        SceneObject? listener,
        bool keep_updated,
        bool ignoreLoc,
        float volume,
        float panning,
        float pitch) =>
        PlayEffect(effect, position, listener, keep_updated, ignoreLoc, volume, panning, pitch, out _);

    /// <inheritdoc cref="Play(string, Vector3, SceneObject, bool, bool, float, float, float, out SoundInfo)"/>
    public static SoundSource? PlayEffect(
        string effect,
        Vector3 position,
        SceneObject? listener,
        bool keep_updated,
        bool ignoreLoc,
        float volume,
        float panning,
        float pitch,
        out SoundInfo? info)
    {
        info = null;
        return Draw(effect) is { } id ? Play(id, position, listener, keep_updated, ignoreLoc, volume, panning, pitch, out info) : null;
    }

    /// <summary>Stops everything but music.</summary>
    public static void StopAllSFX()
    {
        if (!IsReady)
            return;
        foreach (SoundCollections collection in s_effects)
            foreach (SoundSource source in Instance!.Busy(collection))
                source.Stop();
    }

    /// <summary>A random id from the effect collection; null while effects are off.</summary>
    internal static string? Draw(string effect)
    {
        if (!IsReady)
            DebugTool.LogError("SoundController isn't ready.");
        else if (GetSFXVolume() > 0 && Instance!.m_effectCollection.TryGetValue(effect, out List<string>? ids))
            return ids[RandomSource.Looks.Next(0, ids.Count)];
        return null;
    }

    private static SoundSource? Choose(string id, out SoundInfo? info)
    {
        info = null;
        if (IsReady)
            return Instance!.PlayInternal(id, out info);
        DebugTool.LogError("SoundController isn't ready.");
        return null;
    }

    /// <summary>Finds the sound and a source for it: a free one, else the interruptible one that ends soonest.</summary>
    private SoundSource? PlayInternal(string id, out SoundInfo? info)
    {
        SoundInfo? sound = info = m_audioInfoList.FindLast(i => i.ID == id);
        if (sound is null)
        {
            DebugTool.LogError($"{id} is not a valid SoundInfo.");
            return null;
        }

        List<SoundSource> pool = m_audioSources[(int)sound.Collection];
        SoundSource? source = pool.Find(s => !s.Playing)
            ?? Enumerable.Reverse(pool).Where(s => MayTake(sound, s.soundInfo!)).MinBy(s => s.SecondsLeft);
        if (source is null)
        {
            DebugTool.LogWarning("Couldn't find any lower priority SoundSource!");
            info = null;
        }

        return source;
    }

    private static bool MayTake(SoundInfo sound, SoundInfo playing) =>
        playing.Priority <= sound.Priority && (playing.Music || !playing.Loop);
}
