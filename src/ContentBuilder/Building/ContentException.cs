namespace ContentBuilder.Building;

/// <summary>A fault in authored content, told so that its author can mend it.</summary>
/// <param name="file">The file, seen from the content folder.</param>
/// <param name="place">Line, group or entry inside the file; empty for the file as a whole.</param>
/// <param name="problem">What is wrong, with the wrong name in it.</param>
public sealed class ContentException(string file, string place, string problem)
    : Exception(place.Length == 0 ? $"{file}: {problem}" : $"{file}, {place}: {problem}")
{
    public string File { get; } = file;

    public string Place { get; } = place;
}
