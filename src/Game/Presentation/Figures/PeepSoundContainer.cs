using Newtonsoft.Json;
using Tessel.Extensions;

namespace Hearthvale.Character;

/// <summary>Sounds by key, several to choose from for each.</summary>
public sealed class PeepSoundContainer
{
    public sealed record Pair(string Key, string[] ClipNames);

    private Dictionary<string, string[]> _soundsMap = [];

    /// <summary>The serialized form. Keys must be unique.</summary>
    [JsonProperty("Sounds", ObjectCreationHandling = ObjectCreationHandling.Replace)]
    private List<Pair> _soundContainers
    {
        get => [.. _soundsMap.Select(entry => new Pair(entry.Key, entry.Value))];
        set => _soundsMap = value.ToDictionary(pair => pair.Key, pair => pair.ClipNames);
    }

    public string? GetRandomClipForKey(string key) => _soundsMap[key].Random();

    public bool TryGetRandomClipForKey(string key, out string? clip)
    {
        bool found = _soundsMap.TryGetValue(key, out string[]? clips);
        clip = found ? clips!.Random() : "";
        return found;
    }

    public string[] GetClipsForKey(string key) => _soundsMap[key];

    public bool TryGetClipsForKey(string key, out string[]? clips) => _soundsMap.TryGetValue(key, out clips);
}
