namespace Tessel.Extensions;

/// <summary>An item with a weight for random selection.</summary>
public interface IRandomWeighted
{
    int Weight { get; }
}
