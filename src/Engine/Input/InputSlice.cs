namespace Engine;

/// <summary>The part of the player's input that a tick takes in.</summary>
/// <param name="Until">Events that happened later wait for the next tick.</param>
/// <param name="Slowdown">How many times as long as the tick the player took for it: above 1 if the computer can't keep up.</param>
/// <param name="SeenFrame">The last frame that the player had seen by then.</param>
public readonly record struct InputSlice(double Until, float Slowdown, int SeenFrame)
{
    /// <summary>All that has happened, by a player who sees every frame.</summary>
    public static InputSlice Everything { get; } = new(double.MaxValue, Slowdown: 1, int.MaxValue);
}
