using CheatsMenu.Attributes;
using Engine;
using Newtonsoft.Json;

/// <summary>Sets of furniture that bring a reward once all pieces stand in one house.</summary>
public sealed partial class FurnitureSetsManager : Singleton<FurnitureSetsManager>
{
    public const string CheatGroup = "Furniture Sets";

    private const string FurnitureSetsDataTitleKey = "FurnitureSets", FurnitureSetsProgressUserKey = "FurnitureSetsProgress";

    private List<UserSetProgress> _userSetsProgress = [];

    static FurnitureSetsManager() => Statics.OnReset(() =>
    {
        OnFurnitureSetsLoaded = null;
        OnFurnitureSetProgressChanged = null;
    });

    /// <summary>Raised with the active sets whenever a house's furniture has been read.</summary>
    public static event Action<List<UserSetProgress>>? OnFurnitureSetsLoaded;

    public static event Action<UserSetProgress>? OnFurnitureSetProgressChanged;

    /// <summary>The item ids of the current house's placed furniture.</summary>
    public static HashSet<string> PlacedItems => [.. GameSave.GetFurnitureIdsOnMap() ?? []];

    /// <summary>Whether the gift for a complete set waits to be taken.</summary>
    public static bool HasGift => Present?._userSetsProgress.Exists(static set => set.Progress == SetProgress.Completed) == true;

    /// <summary>The sets that are on show now.</summary>
    public List<UserSetProgress> GetActiveFurnitureSets() => _userSetsProgress.FindAll(set => set.IsActive);

    public UserSetProgress? GetSetById(string setId) => _userSetsProgress.Find(set => set.Id == setId);

    public bool IsItemIdPartOfActiveSet(string itemId) =>
        _userSetsProgress.Exists(set => set.SetData.ItemsInSet.Contains(itemId) && set.IsActive);

    public static void UpdateUserSetProgress(UserSetProgress record) => OnFurnitureSetProgressChanged?.Invoke(record);

    [Cheat("Reset Set", CheatGroup)]
    public static void CheatResetFurnitureSet(string setID)
    {
        if (FindForCheat(setID) is not { } set)
            return;
        foreach (NewCondensedItem piece in GameSave.FurnitureSaveNew.Where(piece => set.SetData.ItemsInSet.Contains(piece.ObjId)).ToList())
            FurnitureOnMapManager.Instance.PickUpFurniture(piece.ObjId, piece.Location);
        set.ForceUpdateProgress(SetProgress.InProgress);
    }

    [Cheat("Force Complete Set", CheatGroup)]
    public static void CheatForceCompleteFurnitureSet(string setID) => FindForCheat(setID)?.ForceUpdateProgress(SetProgress.Completed);

    [Cheat("Claim Set", CheatGroup)]
    public static void CheatClaimSet(string setID) => FindForCheat(setID)?.Claim();

    protected override void OnWake()
    {
        FurnitureOnMapManager.OnFurnitureOnMapLoaded += LoadFurnitureSetsData;
        FurnitureOnMapManager.OnPlacedFurnitureChanged += HandlePlacedFurnitureChanged;
        // On a trip there is no furniture to wait for. The sets are then those of the main house.
        if (!GameController.IsOwnedHouse())
            LoadFurnitureSetsData();
    }

    protected override void OnRemoved()
    {
        FurnitureOnMapManager.OnFurnitureOnMapLoaded -= LoadFurnitureSetsData;
        FurnitureOnMapManager.OnPlacedFurnitureChanged -= HandlePlacedFurnitureChanged;
    }

    private static UserSetProgress? FindForCheat(string setID)
    {
        UserSetProgress? set = Present?.GetSetById(setID);
        if (set is null)
            Log.Error($"Force Complete Set: Set Id: {setID} not found");
        return set;
    }

    private void LoadFurnitureSetsData()
    {
        // The newest text: the one from the login would offer a claimed set again after each change of house.
        List<UserSetProgress> saved = new SaveValue(GameSave.GetNewestStringFromSave(FurnitureSetsProgressUserKey))
            .GetValue<List<UserSetProgress>>(FurnitureSetsProgressUserKey, []);

        _userSetsProgress = [];
        foreach (SetData definition in GameSave.TitleFlagObject<SetData[]>(FurnitureSetsDataTitleKey, [])
            .Where(set => set is { ItemsInSet.Count: > 0 }))
        {
            SetProgress progress = saved.Find(set => set.Id == definition.Id)?.Progress ?? SetProgress.InProgress;
            _userSetsProgress.Add(new UserSetProgress(definition.Id, progress) { SetData = definition });
        }

        if (_userSetsProgress.Exists(set => !saved.Exists(known => known.Id == set.Id)))
            Save();
        OnFurnitureSetsLoaded?.Invoke(GetActiveFurnitureSets());
    }

    private void HandlePlacedFurnitureChanged()
    {
        foreach (UserSetProgress set in GetActiveFurnitureSets())
            set.UpdateProgress();
    }

    private void Save() => GameSave.SendStringToSave(FurnitureSetsProgressUserKey, JsonConvert.SerializeObject(_userSetsProgress));
}
