using Engine;

namespace UI;

/// <summary>An outfit on the inventory bar.</summary>
public sealed class ClothingTabItem : ClickableItem
{
    static ClothingTabItem() => Statics.OnReset(() => OnClothingApplied = null);

    /// <summary>The inventory's instance id of an outfit that was just put on.</summary>
    public static event Action<string>? OnClothingApplied;

    private ClothingStoreItemDefinition Outfit => DataStorage.GetClothingItem(itemID)!;

    public override bool IsForSomebody => true;

    protected override string Message => $"{Utils.Localize("ClothesForSomebody")} {ItemPictures.NameOf(itemID).ReplaceLineEndings(" ")}";

    /// <summary>Dresses a person in it. What they wore before goes into the bar.</summary>
    public void Apply(Villager person)
    {
        if (IsOutfitTargetNotValid(person, out string reason))
        {
            EventManager.Game.OnDealerSay(new StatusReport("ClothingResponse", reason, person));
            return;
        }

        person.ApplyNewOutfit(Outfit, triggerBehaviour: true);
        AnalyticSystem.ReportEvent("CLOTHES.CHANGE", new Dictionary<string, object>
        {
            ["ItemId"] = itemID,
            ["PeepInformation"] = new PeepInformationPackage(person.status!).ToJson(),
        });
        OnClothingApplied?.Invoke(GameSave.GetServerInventoryItem(itemID)?.ItemInstanceId ?? "");
        InventoryBar.SelectedClickable = null;
        InventoryBar.Instance.UpdateClothingTab();
    }

    protected override void OnEnabled() => OnClothingApplied += HandleClothingApplied;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        OnClothingApplied -= HandleClothingApplied;
    }

    /// <summary>Dressing somebody renders figures anew, so the other outfits take their pictures again.</summary>
    private void HandleClothingApplied(string itemInstanceId)
    {
        if (GameSave.GetServerInventoryItem(itemID)?.ItemInstanceId != itemInstanceId)
            item?.Sprite = ItemPictures.Of(itemID);
    }

    private bool IsOutfitTargetNotValid(Villager person, out string reason)
    {
        VillagerGender wearer = Outfit.customData.Gender;
        reason = person.Gender == wearer ? "" : Utils.Localize(wearer == VillagerGender.male ? "OutfitForBoy" : "OutfitForGirl");
        return person.Gender != wearer;
    }
}
