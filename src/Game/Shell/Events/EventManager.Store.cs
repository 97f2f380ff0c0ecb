public static partial class EventManager
{
    /// <summary>Sales that start and end.</summary>
    public static class Store
    {
        public static event StringDelegate? StartSaleDeepLink;
        public static void OnStartSaleDeepLink(string id) => StartSaleDeepLink?.Invoke(id);

        public static event StringDelegate? SaleFinished;
        public static void OnSaleFinished(string id) => SaleFinished?.Invoke(id);
    }
}
