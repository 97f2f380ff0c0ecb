using ContentBuilder.Building;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Sounds.Recipes;

/// <summary>All sound recipes of the content folder, with instruments expanded.</summary>
internal sealed class RecipeCatalog
{
    private const string Folder = "audio/recipes/";

    private static readonly JsonSerializer s_reader = JsonSerializer.Create(new JsonSerializerSettings
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    });

    private readonly JObject _instruments;

    public RecipeCatalog(ContentFolder content)
    {
        Classes = content.ReadJson<Dictionary<string, double>>("audio/classes.json");
        Speech = content.ReadJson<SpeechCatalog>(Folder + "speech.json");
        _instruments = content.ReadJson(Folder + "instruments.json");
        Instruments = _instruments.Properties().ToDictionary(p => p.Name, p => Read<Layer[]>(Folder + "instruments.json", p.Name, p.Value));
        foreach (string file in content.Files(Folder + "*.json"))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            if (name.StartsWith("tune-", StringComparison.Ordinal))
                Tunes.Add(name, Read<TuneRecipe>(file, "", content.ReadJson(file)));
            else if (name is not ("speech" or "instruments"))
                foreach (JProperty recipe in content.ReadJson(file).Properties())
                    AddSound(file, recipe);
        }
    }

    /// <summary>How loud the sounds of each class are, in LUFS.</summary>
    public Dictionary<string, double> Classes { get; }

    public SpeechCatalog Speech { get; }

    public Dictionary<string, Layer[]> Instruments { get; }

    public Dictionary<string, SoundRecipe> Sounds { get; } = [];

    public Dictionary<string, TuneRecipe> Tunes { get; } = [];

    private void AddSound(string file, JProperty recipe)
    {
        if (recipe.Value["layers"] is JArray layers)
            recipe.Value["layers"] = new JArray(layers.SelectMany(layer => WriteOut(file, recipe.Name, (JObject)layer)));
        SoundRecipe sound = Read<SoundRecipe>(file, recipe.Name, recipe.Value);
        if (!Classes.ContainsKey(sound.Class))
            throw new ContentException(file, recipe.Name, $"classes.json has no class \"{sound.Class}\"");
        if (sound.Loop != sound.Len is not null)
            throw new ContentException(file, recipe.Name, "\"loop\" and \"len\" go together");
        if (!Sounds.TryAdd(recipe.Name, sound))
            throw new ContentException(file, recipe.Name, "there are two recipes with this name");
    }

    /// <summary>"as" copies the layers of an instrument; the layer's own fields override theirs.</summary>
    private IEnumerable<JObject> WriteOut(string file, string name, JObject layer)
    {
        if ((string?)layer["as"] is not { } instrument)
            return [layer];
        if (_instruments[instrument] is not JArray parts)
            throw new ContentException(file, name, $"there is no instrument \"{instrument}\"");
        return parts.Select(part =>
        {
            var whole = (JObject)part.DeepClone();
            whole.Merge(layer, new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
            whole.Remove("as");
            whole["gain"] = ((double?)part["gain"] ?? 1) * ((double?)layer["gain"] ?? 1);
            return whole;
        });
    }

    private static T Read<T>(string file, string place, JToken token)
    {
        try
        {
            return token.ToObject<T>(s_reader)!;
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidCastException or ArgumentException)
        {
            throw new ContentException(file, place, error.Message);
        }
    }
}
