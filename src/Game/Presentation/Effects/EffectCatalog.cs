using Engine;
using Engine.Drawing;

/// <summary>The effects defined in content, by name.</summary>
public static class EffectCatalog
{
    /// <summary>Lifetime in ticks of an effect with a single frame.</summary>
    private const int StillSteps = 18;
    private const float StepsPerSecond = 12;
    private const string Films = "effectFilms";

    private sealed record EffectDesign(string Key, float FramesPerSecond, bool Shines, string[] Frames);

    public static IEnumerable<EffectType> Read(Transform parent) =>
        ReadDesigns().Select(design =>
            new EffectType(design.Key, "", new ObjectTemplate(design.Key, () => Make(design))) { Parent = parent });

    public static EffectFilm? FindFilm(string key) =>
        Array.Find(ReadDesigns(), one => one.Key == key) is { } design ? FilmOf(design) : null;

    private static EffectDesign[] ReadDesigns() => AssetBundleManager.ReadJson<EffectDesign[]>(Films) ?? [];

    private static EffectFilm FilmOf(EffectDesign design)
    {
        Sprite[] frames = [.. design.Frames.Select(SpriteCache.Find).OfType<Sprite>()];
        // A frame that only began to load when it is drawn would be over before it can be seen.
        TexturePages.Load(frames);
        return design.FramesPerSecond > 0 || frames.Length == 0
            ? new EffectFilm(frames, design.FramesPerSecond)
            : new EffectFilm([.. Enumerable.Repeat(frames[RandomController.GetInt(frames.Length, 0)], StillSteps)], StepsPerSecond);
    }

    private static SceneObject Make(EffectDesign design)
    {
        var owner = new SceneObject(design.Key);
        owner.Add<SpriteRenderer>().IsSelfLit = design.Shines;
        EffectFilm film = FilmOf(design);
        owner.Add(new FloatingAnimControl { id = design.Key, frames = film.Frames, framesPerSec = film.FramesPerSecond });
        return owner;
    }
}
