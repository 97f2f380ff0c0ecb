using ContentBuilder.Building;

namespace ContentBuilder.Tables;

/// <summary>The bundles with texts, plans and tables.</summary>
internal static class TableSteps
{
    public static readonly IReadOnlyList<IBuildStep> All = [new TablesStep(), new TextsStep()];
}
