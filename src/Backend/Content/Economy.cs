using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Backend;

/// <summary>
/// The read-only tables beside the player data: catalogue.json, stores.json, new-game.json and title-data/*.json in one
/// folder. Each is read when first asked for; a broken one is reported and left out.
/// </summary>
public sealed class Economy
{
    /// <summary>What must be in the folder.</summary>
    public static readonly IReadOnlyList<string> Files = ["catalogue.json", "stores.json", "new-game.json", "title-data"];

    private readonly string _folder;
    private readonly Action<string> _report;
    private readonly Lazy<CatalogFile> _catalog;
    private readonly Lazy<Dictionary<string, CatalogItem>> _items;
    private readonly Lazy<Dictionary<string, StoreListing>?> _stores;
    private readonly Lazy<NewGameGrant> _newGame;
    private readonly Lazy<Dictionary<string, string>> _titleData;

    /// <param name="report">Receives one line for each broken table.</param>
    public Economy(string folder, Action<string> report)
    {
        _folder = folder;
        _report = report;
        _catalog = new(() => Read("catalogue.json", new CatalogFile("", [])));
        _items = new(() => _catalog.Value.Items.ToDictionary(item => item.ItemId, StringComparer.Ordinal));
        _stores = new(() => Read("stores.json", new StoresFile(null)).Stores?.ToDictionary(store => store.Id, StringComparer.Ordinal));
        _newGame = new(() => Read("new-game.json", new NewGameGrant()));
        _titleData = new(ReadTitleData);
    }

    public string CatalogVersion => _catalog.Value.Version;

    public IReadOnlyList<CatalogItem> Catalog => _catalog.Value.Items;

    public NewGameGrant NewGame => _newGame.Value;

    /// <summary>Title-data key to text.</summary>
    public IReadOnlyDictionary<string, string> TitleData => _titleData.Value;

    public CatalogItem? FindItem(string? itemId) => itemId is null ? null : _items.Value.GetValueOrDefault(itemId);

    /// <summary>If the store table is missing, every store is empty.</summary>
    public StoreListing? FindStore(string? storeId) =>
        storeId is null ? null : _stores.Value is { } stores ? stores.GetValueOrDefault(storeId) : new StoreListing { Id = storeId };

    /// <summary>A title-data record, under its plain key or else the plan's own.</summary>
    public T? FindTitleData<T>(string key, string? planId = null) where T : class =>
        TitleData.TryGetValue(key, out string? text) || TitleData.TryGetValue($"{planId}:{key}", out text)
            ? JsonConvert.DeserializeObject<T>(text)
            : null;

    /// <summary>A number of the title data, of the plan that every account has.</summary>
    public float TitleNumber(string key, float defaultValue) => NumberIn(FindTitleData<JToken>(key, "PlanA"), defaultValue);

    /// <summary>What is no number counts as the default, because the stores show that price.</summary>
    internal static float NumberIn(JToken? value, float defaultValue) =>
        value is JValue && float.TryParse((string?)value, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : defaultValue;

    private T Read<T>(string file, T nothing) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(File.ReadAllText(Path.Combine(_folder, file))) ?? nothing;
        }
        catch (JsonException error)
        {
            Report(file, error);
            return nothing;
        }
    }

    private Dictionary<string, string> ReadTitleData()
    {
        var texts = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (string file in Directory.EnumerateFiles(Path.Combine(_folder, "title-data"), "*.json").Order(StringComparer.Ordinal))
        {
            string text = File.ReadAllText(file).Trim();
            if (IsSound(file, text))
                texts.Add(Path.GetFileNameWithoutExtension(file), text);
        }

        return texts;
    }

    /// <summary>Many records are first read in the middle of play; syntax errors in them should be reported at startup.</summary>
    private bool IsSound(string file, string text)
    {
        if (text.Length == 0 || text[0] is not ('{' or '['))
            return true;
        try
        {
            // Scanning takes a third of the time of building the tree, and this runs at every start.
            using var reader = new JsonTextReader(new StringReader(text));
            while (reader.Read())
            {
            }

            return reader.Depth == 0 ? true : throw new JsonReaderException("the text ends too early.");
        }
        catch (JsonException error)
        {
            Report(Path.GetRelativePath(_folder, file), error);
            return false;
        }
    }

    private void Report(string file, JsonException fault) => _report($"{file} is not valid JSON and was left out: {fault.Message}");

    private sealed record CatalogFile(string Version, List<CatalogItem> Items);

    private sealed record StoresFile(List<StoreListing>? Stores);
}
