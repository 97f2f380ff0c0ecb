using Newtonsoft.Json;

namespace ContentBuilder.Building;

/// <summary>Writes "bundles.json", by which the game finds its bundles and the order to load them in.</summary>
internal static class BundleIndex
{
    public static void Write(string path, IReadOnlyList<IBuildStep> steps, IReadOnlyList<string> hashes)
    {
        IEnumerable<(BundleInfo Bundle, string Hash)> entries = steps.Select((step, i) => (step.Bundle, Hash: hashes[i]));
        var index = new
        {
            bundleGroups = entries.GroupBy(entry => entry.Bundle.LoadingMessage).Select(group => new
            {
                loadingMessage = group.Key,
                bundles = group.Select(entry => new
                {
                    name = entry.Bundle.Name,
                    isLocal = true,
                    hash = entry.Hash,
                    autoLoad = entry.Bundle.AutoLoad,
                }),
            }),
        };

        string text = JsonConvert.SerializeObject(index, Formatting.Indented);
        if (File.Exists(path) && File.ReadAllText(path) == text)
            return;

        // The game may be reading the old one.
        File.WriteAllText(path + ".part", text);
        File.Move(path + ".part", path, overwrite: true);
    }
}
