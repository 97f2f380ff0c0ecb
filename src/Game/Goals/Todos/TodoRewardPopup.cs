using Engine.Interface;
using Screens;

/// <summary>Shows what a finished to-do list has paid.</summary>
public sealed class TodoRewardPopup : BasicRewardPopup
{
    private Label _title = null!;
    private Image _peepImage = null!;

    /// <param name="itemId">An item, or the code of coins.</param>
    /// <param name="quantity">Below 1, no count is shown.</param>
    public void SetData(string itemId, string todoListID, int quantity)
    {
        if (itemId == Currency.Coins)
        {
            _caption.Text = Utils.Localize("Coins");
            _picture.Show("coin");
            ShowCount(quantity);
        }
        else
        {
            SetData(itemId, quantity);
        }

        var list = new TodoList { id = todoListID };
        _title.Text = Utils.Localize(list.title);
        _note.Text = Utils.Localize(list.conclusion);
        _peepImage.Sprite = TodoMainPopup.RandomAdultPicture();
    }

    protected override void Layout()
    {
        base.Layout();
        this.With(Kit.Sheet(
            (_title = Kit.Title("", 32)).Outlined().At(240, 44, 800, 48),
            (_peepImage = Kit.Picture()).At(200, 190, 200, 270)));
    }
}
