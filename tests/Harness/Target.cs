using System.Numerics;
using Engine;

namespace Harness;

/// <summary>
/// What a player aims at. A string is a widget's text, text key, tooltip or object name; a component is a widget, or a
/// person, pet or thing in the world; a vector is a point in the world.
/// </summary>
public sealed record Target
{
    private Target()
    {
    }

    internal string? Text { get; private init; }

    internal string? Neighbour { get; private init; }

    internal Component? Part { get; private init; }

    internal Vector2? WorldPoint { get; private init; }

    internal Vector2? ScreenPoint { get; private init; }

    internal bool IsWidget => Text is not null || Part?.Transform is Engine.Interface.RectTransform;

    public static implicit operator Target(string text) => new() { Text = text };

    public static implicit operator Target(Component part) => new() { Part = part ?? throw new ArgumentNullException(nameof(part)) };

    public static implicit operator Target(Vector2 worldPoint) => new() { WorldPoint = worldPoint };

    /// <summary>Pixels from the window's lower left corner, whatever lies there.</summary>
    public static Target OnScreen(Vector2 point) => new() { ScreenPoint = point };

    /// <summary>Of several widgets with one text, the one on the same card or row as another text: Near("Buy", "Pine bed").</summary>
    public static Target Near(string text, string neighbour) => new() { Text = text, Neighbour = neighbour };

    public override string ToString() => this switch
    {
        { Neighbour: not null } => $"\"{Text}\" near \"{Neighbour}\"",
        { Text: not null } => $"\"{Text}\"",
        { Part: not null } => $"{Part.GetType().Name} \"{Part.Name}\"",
        { WorldPoint: not null } => $"the world at {WorldPoint}",
        _ => $"the screen at {ScreenPoint}",
    };
}
