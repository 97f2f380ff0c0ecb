using Engine;

/// <content>Turns what happens in the game into progress.</content>
public sealed partial class TodoManager
{
    private const string Place = "Place", AnyFurniture = "PlaceFurniture", AnyTrash = "GarbageIncrease", Weeds = "WeedsIncrease";
    private const double RewardDelay = 2;

    private static readonly (string Currency, string Total, string Increase)[] s_currencyTasks =
    [
        (Currency.Food, "GroceriesTotal", "GroceriesIncrease"),
        (Currency.Coins, "CoinsTotal", "CoinsIncrease"),
        (Currency.PetFood, "PetFoodTotal", "PetFoodIncrease"),
    ];

    private static readonly (TrashKind Kind, string Task)[] s_trashTasks =
    [
        (TrashKind.Sock, "LaundryIncrease"),
        (TrashKind.Wrapper, "CandyWrapperIncrease"),
        (TrashKind.Weed, Weeds),
        (TrashKind.Smudge, "SpotCleanIncrease"),
    ];

    private readonly WorkerCredit maidUse = new(static () => VillagerManager.Instance.CheckForMaidOnMap());
    private readonly WorkerCredit gardenerUse = new(static () => VillagerManager.Instance.CheckForGardenerOnMap());
    private double _nextCount, _rewardsFrom = double.MaxValue;

    /// <summary>A maid has been sent to the house.</summary>
    public static void MaidTracking() => Instance?.maidUse.Grant();

    public static void GardenerTracking() => Instance?.gardenerUse.Grant();

    /// <summary>Recounts the household's furniture.</summary>
    public static void HandleFurnitureChanged()
    {
        if (!Exists() || GameSave.TodoProgress is not { } tasks)
            return;

        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        UpdateTodo(AnyFurniture, furniture.NumberOfItemsPlaced(), set: true);
        foreach (string task in tasks.Keys.Where(static id => id != AnyFurniture && id.StartsWith(Place, StringComparison.Ordinal)))
        {
            string wanted = task[Place.Length..];
            UpdateTodo(task, furniture.HasFurniture(wanted) ? furniture.AmountFurniture(wanted) : furniture.CountObjectType(wanted),
                set: true);
        }
    }

    /// <summary>Compares the totals with the balances in the next frame, and every second from then on.</summary>
    public static void StartTracking() => Instance?._nextCount = 0;

    protected override void OnWake()
    {
        s_instance.Set(this);
        EventManager.Cloud.ItemsPurchased += HandleItemsPurchased;
        EventManager.System.CurrencyGained += HandleCurrencyGained;
        EventManager.Game.CollectibleUpdated += HandleCollectibleUpdated;
        EventManager.Game.TrashUpdated += HandleTrashUpdated;
        EventManager.Game.PraiseUpdated += HandlePraiseUpdated;
        EventManager.Game.CareerUpdated += HandleCareerUpdated;
        EventManager.Game.FurnitureUpdated += HandleFurnitureUpdated;
        FurnitureOnMapManager.OnFurnitureOnMapLoaded += HandleFurnitureChanged;
        EventManager.Game.VillagersReady += HandleVillagersReady;
    }

    protected override void OnRemoved()
    {
        EventManager.Cloud.ItemsPurchased -= HandleItemsPurchased;
        EventManager.System.CurrencyGained -= HandleCurrencyGained;
        EventManager.Game.CollectibleUpdated -= HandleCollectibleUpdated;
        EventManager.Game.TrashUpdated -= HandleTrashUpdated;
        EventManager.Game.PraiseUpdated -= HandlePraiseUpdated;
        EventManager.Game.CareerUpdated -= HandleCareerUpdated;
        EventManager.Game.FurnitureUpdated -= HandleFurnitureUpdated;
        FurnitureOnMapManager.OnFurnitureOnMapLoaded -= HandleFurnitureChanged;
        EventManager.Game.VillagersReady -= HandleVillagersReady;
    }

    protected override void OnFrame()
    {
        maidUse.Update();
        gardenerUse.Update();
        CheckRewardQueue();
        if (Clock.SinceStart < _nextCount)
            return;
        _nextCount = Clock.SinceStart + 1;
        UpdateCounts();
    }

    private static void UpdateCounts()
    {
        foreach ((string currency, string total, _) in s_currencyTasks)
            UpdateTodo(total, GameSave.GetCurrency(currency), set: true);
        if (VillagerManager.IsReady && VillagerManager.Instance.Pets.Count is > 0 and var pets)
            UpdateTodo("PetCount", pets, set: true);
        foreach ((string id, TodoProgress task) in GameSave.TodoProgress ?? [])
        {
            if (task is { completed: false } && (IsNothingLeftToFind(id) || IsNothingLeftToClean(id)))
                UpdateTodo(id, task.max, set: true);
        }
    }

    // Only new finds count, so a keen collector could otherwise never finish the list.
    private static bool IsNothingLeftToFind(string task) =>
        CollectiblesManager.AreAllFound((collection, item) => TasksOf(collection.name, item).Contains(task));

    // Where paid help works, no litter falls, and the list could never be finished either.
    private static bool IsNothingLeftToClean(string task)
    {
        // On a trip, and before the house has loaded, its litter isn't there to be counted.
        if (!GameController.IsMainHouse() || !CollectiblesManager.HasLoaded)
            return false;
        TrashKind[] kinds = [.. s_trashTasks.Where(one => task == AnyTrash || task == one.Task).Select(static one => one.Kind)];
        return kinds.Length > 0 && Array.TrueForAll(kinds, static kind =>
            CollectiblesManager.Count(kind) == 0 && (kind == TrashKind.Weed ? HiredHelp.Gardener : HiredHelp.Maid).IsPaid);
    }

    private static string[] TasksOf(string collection, Collectible find) =>
        ["Collection" + collection, "CollectibleIncrease", "Collection" + find.name, "Collection" + find.rarity];

    private static void HandleItemsPurchased(List<ServerInventoryItem> items)
    {
        foreach (ServerInventoryItem bought in items)
        {
            // The goals report an unknown item.
            if (DataStorage.GetStoreItem(bought.ItemId)?.GetStoreItem() is not { } item)
                continue;
            GoodsKind kind = Goods.KindOf(item);
            if (kind == GoodsKind.Groceries)
                UpdateTodo("GroceriesTotal", item.cost);
            else if (kind == GoodsKind.Pool)
                UpdateTodo("CoolPool", 1);
        }
    }

    private static void HandleCurrencyGained(string currency, int amount, string reason, string id)
    {
        foreach ((string code, _, string increase) in s_currencyTasks)
        {
            if (code == currency && GameSave.IsEarned(reason))
                UpdateTodo(increase, amount);
        }
    }

    private static void HandleCollectibleUpdated(string name, int num, Collectible collectible)
    {
        foreach (string task in TasksOf(name, collectible))
            UpdateTodo(task, 1);
    }

    private static void HandlePraiseUpdated(string name, int num)
    {
        UpdateTodo("PraiseAction", num);
        UpdateTodo("PraiseAction" + name, num);
    }

    private static void HandleCareerUpdated(string name, int num)
    {
        UpdateTodo("CareerIncrease", num);
        UpdateTodo("CareerIncrease" + name, num);
    }

    private static void HandleFurnitureUpdated(string name, int num, PlaceableInteractiveObject furniture)
    {
        // While the house opens, its pieces are counted once, when all are there.
        if (FurnitureOnMapManager.Instance.Loaded)
            HandleFurnitureChanged();
    }

    private void HandleTrashUpdated(string type, int num, bool fromMaidOrGardener)
    {
        bool isWeed = type.StartsWith("Weed", StringComparison.Ordinal);
        if (fromMaidOrGardener && !(isWeed ? gardenerUse : maidUse).TryUse())
            return;

        // What a maid removes counts as every kind of litter.
        foreach ((TrashKind kind, string task) in s_trashTasks)
        {
            if (fromMaidOrGardener && !isWeed ? task != Weeds : kind == TrashKind.Of(type))
                UpdateTodo(task, num);
        }

        UpdateTodo(AnyTrash, num);
    }

    private void HandleVillagersReady()
    {
        _rewardsFrom = Clock.SinceStart + RewardDelay;
        AdoptGoals();
    }

    // The tables may ask for more or less than when the list began.
    private static void AdoptGoals()
    {
        foreach (TodoItem listed in GameSave.CurrentTitleFlagTodoList().todoList)
            if (Find(listed.id) is { completed: false } task && task.max != listed.progressCap)
            {
                task.max = listed.progressCap;
                UpdateTodo(listed.id, 0);
            }
    }

    private void CheckRewardQueue()
    {
        if (Clock.SinceStart >= _rewardsFrom && GameSave.TodoRewardQueue.Count > 0 && GameController.IsMainHouse()
            && GameController.CanCelebrate)
            TodoRewards.PayNext();
    }
}
