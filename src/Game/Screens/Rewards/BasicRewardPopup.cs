namespace Screens;

/// <summary>Shows an item that the household has just got.</summary>
public class BasicRewardPopup : RewardScreen
{
    private const float _fxDelay = 0.25f;

    /// <param name="quantity">Below 1, no count is shown.</param>
    public void SetData(string itemId, int quantity)
    {
        _caption.Text = ItemPictures.NameOf(itemId);
        _note.Text = DataStorage.GetClothingItem(itemId)?.DescriptionText ?? DataStorage.GetStoreItem(itemId)?.DescriptionText ?? "";
        _picture.Sprite = ItemPictures.Of(itemId);
        ShowCount(quantity);
    }

    public override void Open()
    {
        base.Open();
        WindowEffect.Spawn("FW_Lavastone", _picture, _fxDelay);
    }

    protected void ShowCount(int quantity)
    {
        _count.Count = quantity;
        _count.Label.Text = $"x{quantity}";
    }
}
