using ContentBuilder.Building;

namespace ContentBuilder.Figures;

/// <summary>The bundles with persons, pets and their clips.</summary>
internal static class FigureSteps
{
    public static readonly IReadOnlyList<IBuildStep> All = [new PersonsStep(), new PetsStep()];
}
