using Engine;
using Engine.Drawing;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Plays a character's animation sounds while it is on screen.</summary>
internal sealed class FigureSounds : Component
{
    private readonly Dictionary<ClipSound, (SoundSource Source, SoundInfo Info, AnimationClip Clip)> _playing = [];

    public required FigureRenderer Figure { get; init; }

    public required AbstractVillager Character { get; init; }

    private bool IsSeen => Camera.Main is { } camera && Figure.IsActiveAndEnabled && camera.Visible.Overlaps(Figure.Area);

    private bool Snores => Character is Villager { status: { } status } person && person.IsAdult() && status.audioTone % 2 == 0;

    protected override void OnWake() => Figure.Figure.ClipEventRaised += HandleHappened;

    protected override void OnFrame()
    {
        foreach ((ClipSound sound, (SoundSource source, SoundInfo info, AnimationClip clip)) in _playing)
            if (!IsHeard(source, info) || (clip != Figure.Figure.Clip && EndsWithClip(sound, info)) || (info.Loop && !IsSeen))
                Stop(sound, source, info);
    }

    protected override void OnDisabled()
    {
        foreach ((ClipSound sound, (SoundSource source, SoundInfo info, _)) in _playing)
            if (EndsWithClip(sound, info))
                Stop(sound, source, info);
    }

    protected override void OnRemoved() => Figure.Figure.ClipEventRaised -= HandleHappened;

    private void HandleHappened(string happening)
    {
        Figure figure = Figure.Figure;
        bool isPerson = Character is Villager;
        string kind = isPerson ? Character.planObject?.ObjectType ?? "" : figure.Rig.Name;
        if (ClipSound.Find(happening, isPerson, kind, figure.Clip!.Name) is not { Sounds.Length: > 0 } sound
            || (sound.IsOfSomeAdults && !Snores)
            || !IsSeen)
            return;
        // A source is reused as soon as it stops playing.
        if (_playing.TryGetValue(sound, out (SoundSource Source, SoundInfo Info, AnimationClip Clip) before)
            && (sound.IsSingle || before.Info.Loop)
            && IsHeard(before.Source, before.Info))
            return;
        Floor floor = Floors.Of(Character.CurrentNode);
        if (sound.NeedsHardFloor && !floor.IsHard())
            return;
        // People's steps go on, as a quiet background.
        float volume = sound.IsByFloor ? 1 : Repetition.NextVolume(sound, figure.Clip.Events.Count(one => one.Name == happening));
        if (volume == 0)
            return;
        int choice = sound.IsByFloor ? (int)floor : sound.Sounds.Length > 1 ? Voice : 0;
        if (SoundController.PlayEffect(
            sound.Sounds[choice],
            Transform.Position,
            null,
            keep_updated: false,
            ignoreLoc: false,
            volume,
            0,
            1,
            out SoundInfo? info) is { } source)
            _playing[sound] = (source, info!, figure.Clip);
    }

    /// <summary>Hands and tools fall silent when the animation ends; voices finish their word.</summary>
    private bool EndsWithClip(ClipSound sound, SoundInfo info) =>
        info.Loop || (Character is Villager && sound is { IsSingle: true, Sounds.Length: 1 });

    private void Stop(ClipSound sound, SoundSource source, SoundInfo info)
    {
        if (IsHeard(source, info))
            source.Stop();
        _playing.Remove(sound);
    }

    private static bool IsHeard(SoundSource source, SoundInfo info) => source.Ref() is { Playing: true } && source.soundInfo == info;

    /// <summary>Index into the sound lists for men, women and children.</summary>
    private int Voice => Character is not Villager person ? 0 : !person.IsAdult() ? 2 : person.Gender == VillagerGender.male ? 0 : 1;
}
