using Hearthvale.Character;
using Tessel.TextureTools;

/// <summary>A breed's coats, colours and voice.</summary>
public sealed class PetBreedDataObject
{
    private readonly List<int> _aloudCoatIds = [];

    public PetType Type { get; init; }

    public string BreedName { get; init; } = "";

    /// <summary>The template of a pet of this breed.</summary>
    public string PrefabName { get; init; } = "";

    public PeepSoundContainer? SoundContainer { get; init; }

    public PetCoatContainer? CoatContainer { get; init; }

    public GradientSet? CoatColorSet { get; init; }

    /// <summary>The colours that pets of this breed are born with; all of its colours unless some are named.</summary>
    public List<int> AloudCoatIds
    {
        get => _aloudCoatIds.Count > 0 ? _aloudCoatIds : CoatColorSet is { } colours ? [.. colours.GradientIds] : [];
        init => _aloudCoatIds = value;
    }
}
