using Engine.Interface;
using Screens;

/// <summary>Shows what a finished to-do list has paid.</summary>
public sealed class TodoRewardPopup : BasicRewardPopup
{
    private RectTransform _list = null!;
    private Label _title = null!;
    private Image _peepImage = null!;

    /// <summary>Raised once, when the player has closed it.</summary>
    public event Action? Taken;

    /// <param name="quantity">Below 1, no count is shown.</param>
    public void SetData(string itemId, string todoListID, int quantity) => ShowInTurn(() =>
    {
        ShowItem(itemId, quantity);
        ShowList(todoListID);
    });

    /// <param name="isInstead">Whether they stand for something that the family owns already.</param>
    public void SetCoins(int coins, string todoListID, bool isInstead) => ShowInTurn(() =>
    {
        _caption.Text = Utils.Localize("Coins");
        _picture.Show("coin");
        ShowCount(coins);
        ShowList(todoListID);
        if (isInstead)
            _note.Text = Utils.Localize("uiRewardOwned");
    });

    protected internal override void OnLeftStack()
    {
        base.OnLeftStack();
        Action? taken = Taken;
        Taken = null;
        taken?.Invoke();
    }

    // Also shows prizes that have nothing to do with a list.
    protected override void ShowItem(string itemId, int quantity)
    {
        base.ShowItem(itemId, quantity);
        _list.Owner.SetActive(false);
    }

    private void ShowList(string todoListID)
    {
        var list = new TodoList { id = todoListID };
        _title.Text = Utils.Localize(list.title);
        _note.Text = Utils.Localize(list.conclusion);
        _peepImage.Sprite = TodoMainPopup.RandomAdultPicture();
        _list.Owner.SetActive(true);
    }

    protected override void Layout()
    {
        base.Layout();
        this.With(_list = Kit.Sheet(
            TextPlate.Behind((_title = Kit.Title("", 32)).Outlined()).At(240, 44, 800, 48),
            (_peepImage = Kit.Picture()).At(200, 190, 200, 270)));
    }
}
