/// <summary>What every store, popup and reward reads of an item.</summary>
public interface IStoreItem
{
    StoreItemDefinition GetStoreItem();

    string Id { get; }

    /// <summary>What every store shows and the backend charges.</summary>
    int Cost { get; }
    string Currency { get; }
    string Description { get; }

    /// <summary>The family generation from which the item is offered.</summary>
    int GenerationLock { get; }
    int Fame { get; }
    int Popularity { get; }

    /// <summary>The resort approval that the item needs.</summary>
    int Approval { get; }
    string HouseMap { get; }
    string CollectionLock { get; }

    /// <summary>How many a player can own; -1 for any number.</summary>
    int AvailableCount { get; }
    int UseCount { get; }
    bool HideInInventory { get; }
    string? InventoryTab { get; }

    /// <summary>The tabs that list the item; null until a listing includes it.</summary>
    List<string>? Tabs { get; }

    /// <summary>Its sort position in each of those tabs.</summary>
    List<int>? Sort { get; }
    int Benefit { get; }

    /// <summary>Whether it is a sale copy that replaces another item.</summary>
    bool Override { get; set; }
    int MinVersion { get; }

    /// <summary>Merges a listing's custom data into the item's.</summary>
    void DeserializeCustomData(string json);

    string RequiredFurn { get; }
    string RequiredEvent { get; }
    string RequiredHouse { get; }
    string NameText { get; }
    string DescriptionText { get; }
}
