extern alias Game;

using Engine;
using Engine.Assets;
using Newtonsoft.Json;
using SkiaSharp;
using ObjectDesign = Game::ObjectDesign;
using RoomConstructionInfo = Game::RoomConstructionInfo;
using SceneDesign = Game::SceneDesign;

namespace ContentBuilder.Scenes;

/// <summary>Renders a preview image of a built scene for content authors.</summary>
internal static class Preview
{
    private sealed class Bundles(string content) : ISceneAssets, IDisposable
    {
        private readonly Bundle[] _bundles =
            [.. new[] { "scenes", "furniture" }.Select(name => Bundle.Open(name, Path.Combine(content, name)))];

        public T? Read<T>(string name) where T : class =>
            _bundles.Select(bundle => bundle.ReadText(name)).FirstOrDefault(text => text is not null) is { } json
                ? JsonConvert.DeserializeObject<T>(json)
                : null;

        public ObjectDesign? Object(string name) => Read<ObjectDesign>(name);

        public (SpriteInfo Info, byte[] Pixels)? Sprite(string name)
        {
            foreach (Bundle bundle in _bundles)
                if (bundle.TryGetSprite(name, out SpriteInfo info) && bundle.TryRead(AssetTypes.Sprite, name, out byte[]? pixels))
                    return (info, pixels);
            return null;
        }

        public void Dispose() => Array.ForEach(_bundles, bundle => bundle.Dispose());
    }

    /// <param name="rooms">The rooms built in addition to the starting ones.</param>
    /// <returns>False when there is no such scene.</returns>
    public static bool Save(string content, string scene, string path, string[] rooms)
    {
        using var bundles = new Bundles(content);
        if (bundles.Read<SceneDesign>("scene_" + scene) is not { } design)
            return false;
        Dictionary<string, Game::RoomConstructionInfo> relations = bundles.Read<RoomConstructionInfo[]>("H1RoomData")!
            .ToDictionary(room => room.roomID);
        using SKImage image = new SceneView(design, relations, bundles, rooms).Paint(Rect.FromCorners(design.ViewMin, design.ViewMax), 1);
        using SKData png = image.Encode(SKEncodedImageFormat.Png, 90);
        using FileStream file = File.Create(path);
        png.SaveTo(file);
        return true;
    }
}
