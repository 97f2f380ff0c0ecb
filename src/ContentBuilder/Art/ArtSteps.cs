using ContentBuilder.Building;
using ContentBuilder.Scenes;

namespace ContentBuilder.Art;

/// <summary>The bundles with drawings of things, places and the interface.</summary>
internal static class ArtSteps
{
    public static readonly IReadOnlyList<IBuildStep> All =
    [
        new TitleStep(),
        new IconStep(),
        new FurnitureStep(),
        new LookalikeStep(),
        new SceneStep(),
        new GoodsStep(),
        new EffectStep("effects", "effect"),
        new EffectStep("weather", "weather", hasInk: false),
        new StageStep(),
        new InterfaceStep(),
    ];
}
