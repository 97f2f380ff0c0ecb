using ContentBuilder.Building;

namespace ContentBuilder.Sounds;

/// <summary>The bundles with sounds and music.</summary>
internal static class SoundSteps
{
    public static readonly IReadOnlyList<IBuildStep> All = [new SoundStep()];
}
