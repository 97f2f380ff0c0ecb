using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>
/// What is heard of a thing for as long as it runs. All things share a few sources, the nearest first, and each sounds quieter than its
/// nearer equals: a dozen torches are hardly louder than one, and steps and voices always find a source.
/// </summary>
internal sealed class LastingSound : Component
{
    private const int MostOfAKind = 3, MostInAll = 12;

    /// <summary>Seconds from silence to full volume when a thing has become the nearest.</summary>
    private const float FadeTime = 0.5f;

    /// <summary>What is heard already counts as nearer by this factor, or things at the same distance would take turns.</summary>
    private const float Advantage = 0.8f;

    private static readonly List<LastingSound> s_all = [];

    private string? _id;
    private SoundSource? _source;
    private float _volume, _wantedVolume, _distance;

    public required string EffectCollection { get; init; }

    private bool IsHeard => _source.Ref() is { Playing: true, soundInfo: { } sound } && sound.ID == _id;

    /// <summary>Called once a frame.</summary>
    public static void UpdateAll()
    {
        Vector3 ear = Camera.Main?.Owner.Transform.Position ?? default;
        foreach (LastingSound sound in s_all)
            sound.Measure(ear);
        s_all.Sort(static (a, b) => a._distance.CompareTo(b._distance));
        for (int i = 0; i < s_all.Count; i++)
            s_all[i]._wantedVolume = ChooseVolume(i);
        foreach (LastingSound sound in s_all)
            sound.Fade();
    }

    protected override void OnEnabled()
    {
        s_all.Add(this);
        // Each run may sound different; while it lasts, it stays the same also for whoever goes away and comes back.
        _id = null;
    }

    protected override void OnDisabled()
    {
        s_all.Remove(this);
        Stop();
    }

    private static float ChooseVolume(int index)
    {
        int ofItsKind = 0, inAll = 0;
        for (int i = 0; i < index; i++)
            if (s_all[i]._wantedVolume > 0)
            {
                inAll++;
                if (s_all[i].EffectCollection == s_all[index].EffectCollection)
                    ofItsKind++;
            }

        return ofItsKind < MostOfAKind && inAll < MostInAll ? 1f / (1 + ofItsKind) : 0;
    }

    private void Measure(Vector3 ear)
    {
        // A source that was stopped may go to another thing with the same sound.
        if (!IsHeard)
            _source = null;
        Vector3 way = Transform.Position - ear;
        _distance = new Vector2(way.X, way.Y).Length() * (_wantedVolume > 0 ? Advantage : 1);
    }

    private void Fade()
    {
        float step = Clock.UnscaledDelta / FadeTime;
        _volume += Math.Clamp(_wantedVolume - _volume, -step, step);
        if (_volume <= 0)
            Stop();
        else if (_source is not null)
            _source.UpdateVolume(_volume);
        else if (SoundController.GetSFXVolume() > 0 && (_id ??= SoundController.Draw(EffectCollection)) is { } id)
            _source = SoundController.Play(id, Transform.Position, null, keep_updated: true, ignoreLoc: false, _volume, 0, 1, out _);
    }

    private void Stop()
    {
        if (IsHeard)
            _source!.Stop();
        _source = null;
        _volume = 0;
    }
}
