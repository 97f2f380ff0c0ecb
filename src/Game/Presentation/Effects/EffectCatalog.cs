using Engine;
using Engine.Drawing;
using Newtonsoft.Json;

/// <summary>The effects defined in content, by name.</summary>
public static class EffectCatalog
{
    /// <summary>Lifetime in ticks of an effect with a single frame.</summary>
    private const int StillSteps = 18;
    private const float StepsPerSecond = 12;

    private sealed record EffectDesign(string Key, float FramesPerSecond, string[] Frames);

    public static IEnumerable<EffectType> Read(Transform parent)
    {
        if (AssetBundleManager.GetAsset("effects", typeof(string)) is not string json)
            return [];
        return JsonConvert.DeserializeObject<EffectDesign[]>(json)!.Select(design =>
            new EffectType(design.Key, "", new ObjectTemplate(design.Key, () => Make(design))) { Parent = parent });
    }

    private static SceneObject Make(EffectDesign design)
    {
        var owner = new SceneObject(design.Key);
        owner.Add<SpriteRenderer>();
        Sprite[] frames = [.. design.Frames.Select(SpriteCache.Find).OfType<Sprite>()];
        bool isFilm = design.FramesPerSecond > 0 || frames.Length == 0;
        owner.Add(new FloatingAnimControl
        {
            id = design.Key,
            frames = isFilm ? frames : [.. Enumerable.Repeat(frames[RandomController.GetInt(frames.Length, 0)], StillSteps)],
            framesPerSec = isFilm ? design.FramesPerSecond : StepsPerSecond,
        });
        return owner;
    }
}
