/// <summary>Purchase and gift messages and their responses, with the keys that the backend scripts use.</summary>
public static partial class Rewards
{
    public class PurchaseItemRequest
    {
        public StoreItemDefinition? item;
        public string[] discounts = [];
        public string[] bonuses = [];
        public string bundleItem = "";
    }

    public class ConsumeItemRequest
    {
        public ServerInventoryItem? item;
    }

    public class PurchaseItemResponse
    {
        public List<ServerInventoryItem> items = [];
        public List<object> inventory = [];

        /// <summary>Balances after the purchase.</summary>
        public Dictionary<string, int> currencies = [];
        public Dictionary<string, int> bonuses = [];
        public float discount;

        /// <summary>The currency that was spent; empty for none.</summary>
        public string appliedcurrency = "";
        public int appliedcost;

        /// <summary>Non-empty if the purchase failed.</summary>
        public string error = "";
    }

    public class DeepLinkingResponse
    {
        public string deeplink = "";
        public bool itemgranted;
        public List<ServerInventoryItem> grantResults = [];
        public Dictionary<string, int> currencies = [];
    }
}
