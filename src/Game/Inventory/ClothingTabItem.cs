namespace UI;

/// <summary>An outfit on the inventory bar.</summary>
public sealed class ClothingTabItem : ClickableItem
{
    protected override string Message => ItemPictures.NameOf(itemID).ReplaceLineEndings(" ");

    /// <summary>Dresses a person in it. What they wore before goes into the bar.</summary>
    public void Apply(Villager person)
    {
        ClothingStoreItemDefinition outfit = DataStorage.GetClothingItem(itemID)!;
        if (person.Gender != outfit.customData.Gender)
        {
            string reason = Utils.Localize(outfit.customData.Gender == VillagerGender.male ? "OutfitForBoy" : "OutfitForGirl");
            EventManager.Game.OnDealerSay(new StatusReport("ClothingResponse", reason, person));
            return;
        }

        person.ApplyNewOutfit(outfit, triggerBehaviour: true);
        AnalyticSystem.ReportEvent("CLOTHES.CHANGE", new Dictionary<string, object>
        {
            ["ItemId"] = itemID,
            ["PeepInformation"] = new PeepInformationPackage(person.status!).ToJson(),
        });
        InventoryBar.SelectedClickable = null;
        InventoryBar.Instance.HandleServerInventoryUpdated();
    }
}
