public partial class StoreItemDefinition
{
    /// <summary>The game's own properties of a catalogue item.</summary>
    public class StoreItemCustomData
    {
        public int Benefit = 1;
        public int GenerationLock;
        public int AvailableCount = -1;
        public int UseCount = -1;
        public bool HideInInventory;
        public int Fame;
        public int Popularity;
        public int Approval;
        public string HouseMap = "";
        public string CollectionLock = "";
        public string? tab;
        public bool consumable = true;

        /// <summary>Granted in place of the item itself.</summary>
        public string awardItem = "";
        public DateTime startTime;
        public DateTime endTime;
        public int sort;
        public string? prereq;

        /// <summary>A sprite to show instead of the item's own.</summary>
        public string? icon;
        public string extra1 = "";
        public string locExtra1 = "";
        public string extra2 = "";
        public string locExtra2 = "";
        public List<string> bonus = [];

        /// <summary>Fired once, when the item is first bought.</summary>
        public string triggerOnPurchase = "";
        public int minVersion;

        /// <summary>Text keys that replace the item's own.</summary>
        public string? locName;
        public string? locDesc;

        /// <summary>The raffle to draw, by the raffle that the player chose.</summary>
        public Dictionary<string, string>? RaffleIds;
        public string? InventoryTab;
        public List<string> StoreTabs = [];
        public Dictionary<string, int> TabOrder = [];
        public int approvalLock;
        public float approvalBonus;
        public float popularityBonus;
        public string reqRoom = "";
        public string reqFurn = "";
        public string reqHouse = "";
        public string reqEvent = "";

        public StoreItemCustomData()
        {
        }

        /// <summary>Copies the data that a sale copy keeps; the sale sets its own award and tabs.</summary>
        public StoreItemCustomData(StoreItemCustomData other)
        {
            Benefit = other.Benefit;
            GenerationLock = other.GenerationLock;
            AvailableCount = other.AvailableCount;
            UseCount = other.UseCount;
            HideInInventory = other.HideInInventory;
            Fame = other.Fame;
            tab = other.tab;
            consumable = other.consumable;
            startTime = other.startTime;
            endTime = other.endTime;
            sort = other.sort;
            prereq = other.prereq;
            icon = other.icon;
            minVersion = other.minVersion;
            locName = other.locName;
            locDesc = other.locDesc;
            RaffleIds = other.RaffleIds;
            InventoryTab = other.InventoryTab;
            approvalLock = other.approvalLock;
            approvalBonus = other.approvalBonus;
            popularityBonus = other.popularityBonus;
            reqRoom = other.reqRoom;
            reqFurn = other.reqFurn;
            reqHouse = other.reqHouse;
            reqEvent = other.reqEvent;
        }
    }
}
