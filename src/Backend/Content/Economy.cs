using Newtonsoft.Json;

namespace Backend;

/// <summary>
/// The read-only tables beside the player data: catalogue.json, stores.json, new-game.json and title-data/*.json in one
/// folder. Each is read when first asked for.
/// </summary>
public sealed class Economy
{
    private readonly string _folder;
    private readonly Lazy<CatalogFile> _catalog;
    private readonly Lazy<Dictionary<string, CatalogItem>> _items;
    private readonly Lazy<Dictionary<string, StoreListing>> _stores;
    private readonly Lazy<NewGameGrant> _newGame;
    private readonly Lazy<Dictionary<string, string>> _titleData;

    public Economy(string folder)
    {
        _folder = folder;
        _catalog = new(() => Read<CatalogFile>("catalogue.json"));
        _items = new(() => _catalog.Value.Items.ToDictionary(item => item.ItemId, StringComparer.Ordinal));
        _stores = new(() => Read<StoresFile>("stores.json").Stores.ToDictionary(store => store.Id, StringComparer.Ordinal));
        _newGame = new(() => Read<NewGameGrant>("new-game.json"));
        _titleData = new(ReadTitleData);
    }

    public string CatalogVersion => _catalog.Value.Version;

    public IReadOnlyList<CatalogItem> Catalog => _catalog.Value.Items;

    public NewGameGrant NewGame => _newGame.Value;

    /// <summary>Title-data key to text.</summary>
    public IReadOnlyDictionary<string, string> TitleData => _titleData.Value;

    public CatalogItem? FindItem(string? itemId) => itemId is null ? null : _items.Value.GetValueOrDefault(itemId);

    public StoreListing? FindStore(string? storeId) => storeId is null ? null : _stores.Value.GetValueOrDefault(storeId);

    /// <summary>A title-data record, under its plain key or else the plan's own.</summary>
    public T? FindTitleData<T>(string key, string? planId = null) where T : class =>
        TitleData.TryGetValue(key, out string? text) || TitleData.TryGetValue($"{planId}:{key}", out text)
            ? JsonConvert.DeserializeObject<T>(text)
            : null;

    private T Read<T>(string file) =>
        JsonConvert.DeserializeObject<T>(File.ReadAllText(Path.Combine(_folder, file)))
        ?? throw new InvalidDataException($"{file} is empty");

    private Dictionary<string, string> ReadTitleData() =>
        Directory.EnumerateFiles(Path.Combine(_folder, "title-data"), "*.json")
            .Order(StringComparer.Ordinal)
            .ToDictionary(file => Path.GetFileNameWithoutExtension(file), file => File.ReadAllText(file).Trim(), StringComparer.Ordinal);

    private sealed record CatalogFile(string Version, List<CatalogItem> Items);

    private sealed record StoresFile(List<StoreListing> Stores);
}
