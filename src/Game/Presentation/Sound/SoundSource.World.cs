using System.Numerics;
using Engine;
using Engine.Drawing;

/// <remarks>Positional sounds, which change with their distance from the listener.</remarks>
public sealed partial class SoundSource
{
    /// <summary>However far away, a sound keeps this share of its volume.</summary>
    public const float MaxDistanceVolume = 0.25f;

    private bool m_worldpos, m_updatepos;
    private SceneObject? m_listener;

    public bool IsWorldSound => m_worldpos;

    /// <summary>The listener; null for the main camera.</summary>
    public SceneObject? Listener
    {
        get => m_listener.Ref();
        set => m_listener = value;
    }

    private SceneObject? Hearer => Listener ?? Camera.Main?.Owner;

    /// <param name="keep_updated">Tracks the listener and the camera while it plays.</param>
    /// <param name="ignoreLoc">Ignores distance.</param>
    public void Play(
        SoundInfo info,
        Vector3 position,
        SceneObject? listener,
        float volume,
        bool keep_updated,
        bool ignoreLoc,
        float panning,
        float pitch)
    {
        if (info.Music)
        {
            Play(info, volume, 0, pitch);
            return;
        }

        Take(info, volume);
        m_music = false;
        m_updatepos = keep_updated;
        m_worldpos = !ignoreLoc;
        m_listener = listener;
        Transform.Position = position;
        Start(info, panning, pitch);
    }

    public static float CalculateVolume(float v, SoundSource source)
    {
        if (!source.TryGetDistance(out float distance))
            return v;
        SoundInfo info = source.soundInfo!;
        return Math.Clamp(Share(distance, info.DropatVolume, info.DropoffVolume), MaxDistanceVolume, 1) * v;
    }

    public static float CalculatePitch(float v, SoundSource source)
    {
        if (!source.TryGetDistance(out float distance))
            return v;
        SoundInfo info = source.soundInfo!;
        float lowered = Math.Clamp(Share(distance, info.DropatPitch, info.DropoffPitch), 0, 1) * v;
        // Distance never lowers the pitch below the sound's range, but a deep voice may start below it.
        return MathF.Max(MathF.Max(lowered, 0.001f), MathF.Min(v, info.Pitch.Min));
    }

    public static float CalculatePanning(float v, SoundSource source)
    {
        if (!source.m_worldpos || source.Hearer is not { } hearer || Camera.Main is not { } camera)
            return v;
        SoundInfo info = source.soundInfo!;
        float beside = (source.Transform.Position.X - hearer.Transform.Position.X) / (camera.OrthographicSize * camera.Aspect * 2);
        float middle = MathF.Max(0, info.DropatPanning + SoundController.GlobalDropat);
        float beyond = MathF.CopySign(MathF.Max(0, MathF.Abs(beside) - middle), beside);
        return Math.Clamp(beyond * info.DropoffPanning * SoundController.GlobalDropoff + v, -1, 1);
    }

    protected override void OnLateFrame()
    {
        if (!_paused && m_worldpos && m_updatepos && Playing && !m_playWhenReady)
            ApplyPlace();
    }

    private void ApplyPlace()
    {
        audioSource.Volume = CalculateVolume(m_volume * Setting, this);
        audioSource.Pitch = CalculatePitch(m_pitch, this);
        audioSource.Pan = CalculatePanning(m_panning, this);
    }

    private static float Share(float distance, float dropat, float dropoff) =>
        1 - (distance - (dropat + SoundController.GlobalDropat)) * (dropoff * SoundController.GlobalDropoff);

    private bool TryGetDistance(out float distance)
    {
        distance = 0;
        if (!m_worldpos || Hearer is not { } hearer)
            return false;
        Vector3 way = Transform.Position - hearer.Transform.Position;
        distance = new Vector2(way.X, way.Y).Length();
        return true;
    }
}
