using Backend;

/// <summary>An offer of the catalogue.</summary>
public class SalesInfoDefinition
{
    public string id = "";
    public SalesInfoCustomData saleData = new();

    public SalesInfoDefinition()
    {
    }

    public SalesInfoDefinition(CatalogItem item)
    {
        id = item.ItemId;
        if (item.CustomData is { } text && TolerantJson.Read<SalesInfoCustomData>(id, text) is { } data)
            saleData = data;
    }

    public class SalesInfoCustomData
    {
        public string sku = "";

        /// <summary>What the offer grants.</summary>
        public string bundleId = "";

        /// <summary>The item that the offer replaces in the stores.</summary>
        public string replacesSku = "";
        public bool oneTime;
        public bool isToast;
        public string eventTrigger = "";
        public string tabOverride = "";
        public string imageId = "";

        /// <summary>Minutes.</summary>
        public int length;
        public int minVersion;
        public string headerLoc = "";
    }
}
