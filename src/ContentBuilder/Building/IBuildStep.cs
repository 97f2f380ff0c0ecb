namespace ContentBuilder.Building;

/// <summary>
/// Builds one bundle. A step runs only when its inputs or the builder have changed, in parallel with other steps, so it must keep no state
/// and read nothing but its declared inputs.
/// </summary>
public interface IBuildStep
{
    /// <summary>The bundle this step fills; its folder has the same name.</summary>
    BundleInfo Bundle { get; }

    /// <summary>What the result depends on: files, folders with everything in them, or "folder/*.json".</summary>
    IReadOnlyList<string> Inputs { get; }

    /// <summary>Whether the step checks content against the game's code, and so must run again whenever that changes.</summary>
    bool DependsOnGameCode => false;

    /// <exception cref="ContentException">The content is invalid.</exception>
    void Build(BuildContext context);
}

/// <param name="LoadingMessage">Text key of the loading screen's line while the bundle's group loads.</param>
/// <param name="AutoLoad">Loaded at the start of the game; others only on demand.</param>
public sealed record BundleInfo(string Name, string LoadingMessage = "", bool AutoLoad = true);
