using Engine;
using Engine.Drawing;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Makes heard what a character does, as long as it is in the picture.</summary>
internal sealed class FigureSounds : Component
{
    private readonly Dictionary<ClipSound, (SoundSource Source, SoundInfo? Info)> _playing = [];

    public required FigureRenderer Figure { get; init; }

    public required AbstractVillager Character { get; init; }

    private bool IsSeen => Camera.Main is { } camera && Figure.IsActiveAndEnabled && camera.Visible.Overlaps(Figure.Area);

    protected override void OnWake() => Figure.Figure.Happened += HandleHappened;

    protected override void OnRemoved() => Figure.Figure.Happened -= HandleHappened;

    private void HandleHappened(string happening)
    {
        Figure figure = Figure.Figure;
        if (ClipSound.Find(happening, Character is Villager, figure.Rig.Name, figure.Clip!.Name) is not { Sounds.Length: > 0 } sound || !IsSeen)
            return;
        // Sources are lent out again as soon as they are silent.
        if (sound.IsSingle && _playing.TryGetValue(sound, out var before) && before.Source.Playing && before.Source.soundInfo == before.Info)
            return;
        Floor floor = Floors.Of(Character.CurrentNode);
        if (sound.NeedsHardFloor && !floor.IsHard())
            return;
        int choice = sound.IsByFloor ? (int)floor : sound.Sounds.Length > 1 ? Voice : 0;
        if (SoundController.PlayEffect(sound.Sounds[choice], Transform.Position, null, false, false, 1, 0, 1, out SoundInfo? info) is { } source)
            _playing[sound] = (source, info);
    }

    /// <summary>Its place in lists that have sounds for men, women and children.</summary>
    private int Voice => Character is not Villager person ? 0 : !person.IsAdult() ? 2 : person.Gender == VillagerGender.male ? 0 : 1;
}
