namespace Game.Tests.Save.Kills;

/// <summary>Something that the player pays, teaches, accepts or answers, and then leaves the game.</summary>
/// <param name="Play">Does it, and returns what the player may expect from then on.</param>
internal sealed record Deed(string Name, Func<HeadlessGame, Deed.Promise> Play)
{
    /// <summary>The effect passes by itself, as rain does. So it may be over after the next start.</summary>
    public bool Passes { get; init; }

    /// <summary>Either must be true at any time: nothing may be used up without its effect.</summary>
    /// <param name="IsOwed">The thing is still there, or comes again.</param>
    /// <param name="HasCome">The effect is there.</param>
    internal sealed record Promise(Func<bool> IsOwed, Func<bool> HasCome);
}
