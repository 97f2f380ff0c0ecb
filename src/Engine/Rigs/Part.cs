namespace Engine.Rigs;

/// <summary>A position on a skeleton that holds one attachment.</summary>
/// <param name="Slot">Parts of one slot fade together and are swapped together.</param>
/// <param name="Bone">The bone that moves it; -1 stays on the ground.</param>
public sealed record Part(string Name, int Slot, int Bone, Paint Paint = Paint.Plain);

/// <summary>Which of a figure's own colours a sprite is tinted with.</summary>
public enum Paint : byte
{
    /// <summary>Drawn as it is.</summary>
    Plain,

    /// <summary>Greys turn into the colours of the skin, or of an animal's body.</summary>
    Skin,

    /// <summary>Turns grey with age.</summary>
    Hair,

    /// <summary>Greys turn into the second colour of an animal's coat.</summary>
    Coat,
}
