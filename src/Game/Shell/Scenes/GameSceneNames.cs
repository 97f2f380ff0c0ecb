/// <summary>Scenes of the shell by name.</summary>
public static class GameSceneNames
{
    public const string Loading = "Loading";
    public const string Reset = "Reset";
    public const string Transition = "Transition";

    /// <summary>What the screens of the same names load.</summary>
    public const string House = "House";
    public const string Resort = "Resort";
}
