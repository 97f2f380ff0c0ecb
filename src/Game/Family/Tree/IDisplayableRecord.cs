/// <summary>What the tree shows of a person or pet.</summary>
public interface IDisplayableRecord
{
    string Name { get; }

    /// <summary>In age slices.</summary>
    int Age { get; }

    /// <summary>In years.</summary>
    int DisplayAge { get; }

    string? ImageGuid { get; }
}
