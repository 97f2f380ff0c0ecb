namespace ContentBuilder.Building;

/// <summary>An error in authored content, described so that its author can fix it.</summary>
/// <param name="file">The file, relative to the content folder.</param>
/// <param name="place">Line, group or entry inside the file; empty for the file as a whole.</param>
/// <param name="problem">What is wrong, including the offending name.</param>
public sealed class ContentException(string file, string place, string problem)
    : Exception(place.Length == 0 ? $"{file}: {problem}" : $"{file}, {place}: {problem}")
{
    public string File { get; } = file;

    public string Place { get; } = place;
}
