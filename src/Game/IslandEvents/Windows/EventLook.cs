using Engine;

namespace Screens;

/// <summary>The colours of an event's popup.</summary>
public sealed record EventLook(Colour Frame, Colour Ribbon, Colour Page, Colour FirstAnswer, Colour SecondAnswer)
{
    public static EventLook Island { get; } = new(Theme.Paper, Theme.Coral, Theme.Paper, Theme.Teal, Theme.Sand);

    public static EventLook Resort { get; } = Island with { Ribbon = Theme.Teal };

    public static EventLook Ghost { get; } =
        new(Colour.Parse("#2E2A5C"), Colour.Parse("#7168B8"), Colour.Parse("#F1EEFF"), Colour.Parse("#8570D6"), Colour.Parse("#4A4488"))
        {
            IsHaunted = true,
        };

    /// <summary>Whether the ghost girl is in the picture.</summary>
    public bool IsHaunted { get; private init; }
}
