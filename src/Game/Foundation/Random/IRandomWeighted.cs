namespace Tessel.Extensions;

/// <summary>Something that is drawn more often the heavier it is.</summary>
public interface IRandomWeighted
{
    int Weight { get; }
}
