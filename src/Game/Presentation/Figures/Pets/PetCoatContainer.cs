using Engine.Rigs;

/// <summary>The coat patterns of a breed, three on each sheet.</summary>
/// <param name="coatTextures">Sheets of <see cref="ChannelCount"/> coats each.</param>
/// <param name="tailPadding">The number of unused channels in the last sheet.</param>
public sealed class PetCoatContainer(IReadOnlyList<Skin[]> coatTextures, int tailPadding)
{
    public const int ChannelCount = 3;

    private readonly IReadOnlyList<Skin[]> _coatTextures = coatTextures;
    private readonly int _tailPadding = tailPadding;

    public int Count => _coatTextures.Count * ChannelCount - _tailPadding;

    public (Skin[] Texture, int Channel) GetCoatTexAndChannel(int coatIndex)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(coatIndex);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(coatIndex, Count);
        return (_coatTextures[coatIndex / ChannelCount], coatIndex % ChannelCount);
    }
}
