namespace ContentBuilder.Building;

/// <summary>
/// One bundle and how it is made. A step runs only when its inputs or the builder have changed, beside other steps,
/// so it keeps no state and reads nothing that its inputs don't name.
/// </summary>
public interface IBuildStep
{
    /// <summary>The bundle this step fills; its folder has the same name.</summary>
    BundleInfo Bundle { get; }

    /// <summary>What the result depends on: files, folders with everything in them, or "folder/*.json".</summary>
    IReadOnlyList<string> Inputs { get; }

    /// <exception cref="ContentException">Something in the content doesn't fit together.</exception>
    void Build(BuildContext context);
}

/// <param name="LoadingMessage">Text key of the loading screen's line while the bundle's group loads.</param>
/// <param name="AutoLoad">Loaded at the start of the game; others only when somebody asks for them.</param>
public sealed record BundleInfo(string Name, string LoadingMessage = "", bool AutoLoad = true);
