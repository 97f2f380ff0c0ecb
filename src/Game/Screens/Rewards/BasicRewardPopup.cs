namespace Screens;

/// <summary>Shows an item that the household has just got. One that arrives while another is on show follows it.</summary>
public class BasicRewardPopup : RewardScreen
{
    private const float _fxDelay = 0.25f;

    private readonly Queue<Action> _waiting = [];
    private bool _isOnShow;

    /// <param name="quantity">Below 1, no count is shown.</param>
    public void SetData(string itemId, int quantity) => ShowInTurn(() => ShowItem(itemId, quantity));

    public override void Open()
    {
        if (_isOnShow)
            return;
        _isOnShow = true;
        base.Open();
        Celebrate();
    }

    public override void Close()
    {
        if (_waiting.TryDequeue(out Action? show))
        {
            show();
            Celebrate();
            LetRead();
            return;
        }

        _isOnShow = false;
        base.Close();
    }

    protected internal override void OnLeftStack() => _isOnShow = false;

    protected void ShowInTurn(Action show)
    {
        if (_isOnShow)
            _waiting.Enqueue(show);
        else
            show();
    }

    protected virtual void ShowItem(string itemId, int quantity)
    {
        _caption.Text = ItemPictures.NameOf(itemId);
        _note.Text = DataStorage.GetClothingItem(itemId)?.DescriptionText ?? DataStorage.GetStoreItem(itemId)?.DescriptionText ?? "";
        _picture.Sprite = ItemPictures.Of(itemId);
        ShowCount(quantity);
    }

    protected void ShowCount(int quantity)
    {
        _count.Count = quantity;
        _count.Label.Text = $"x{Utils.NumberFormat(quantity)}";
    }

    private void Celebrate() => WindowEffect.Spawn("FW_Lavastone", _picture, _fxDelay);
}
