using Engine;

/// <summary>Something to pick up from the edge of the screen and use on a person or thing.</summary>
public partial class ClickableItem : Component
{
    public string itemID = "";

    /// <summary>Takes one of what the household owns.</summary>
    public void Consume()
    {
        if (GameSave.GetServerInventoryItemExcludeConsuming(itemID) is not { } owned)
            return;
        GameSave.ConsumingInstance(owned.ItemInstanceId, owned.RemainingUses);
        EventManager.Cloud.ConsumeItem?.Invoke(owned);
    }

    /// <summary>Asks the player, then throws one away.</summary>
    public void ThrowAway()
    {
    }

    /// <summary>Asks the player, then gives one to the needy.</summary>
    public void DonateItem()
    {
    }
}
