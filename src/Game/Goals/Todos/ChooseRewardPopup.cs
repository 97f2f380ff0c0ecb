using Screens;

/// <summary>Lets the player pick one of a to-do list's two rewards. It can't be left without choosing.</summary>
public sealed partial class ChooseRewardPopup : AbstractScreen
{
    private const float FxDelay = 0.25f;

    private string _listId = "", _itemId = "", _itemIdAlt = "";

    /// <summary>Asks before a won room takes the place of another. After a no, the store builds it whenever the player likes.</summary>
    public static void AskToBuild(string roomId, string question, Action build)
    {
        string message = $"{Utils.Localize(question)}\n\n({Utils.Localize("HomeImprove_FurnitureWarn")})";
        string[] buttons = [Utils.Localize("uiBuildNow"), Utils.Localize("uiBuildLater")];
        AlertPop.Show(question, ItemPictures.NameOf(roomId), message, buttons, Answer, priority: false, width: 700, wayOut: 1);

        void Answer(string id, int button)
        {
            if (id == question && button == 0)
                build();
        }
    }

    public void SetData(string itemId, string itemId2, int quantity, int quantity2, string todoListId)
    {
        _listId = todoListId;
        _itemId = itemId;
        _itemIdAlt = itemId2;
        var list = new TodoList { id = todoListId };
        _titleText.Text = Utils.Localize(list.title);
        _conclusionText.Text = Utils.Localize(list.conclusion);
        _peepImage.Sprite = TodoMainPopup.RandomAdultPicture();
        _first.Show(itemId, quantity);
        _second.Show(itemId2, quantity2);
    }

    public override void Open()
    {
        base.Open();
        WindowEffect.Spawn("FW_Lavastone", _titleText, FxDelay);
    }

    // Closing would leave the reward unclaimed.
    public override void OnBackPressed() => Kit.Sound("Denied");

    public void Choice() => Choose(_itemId);

    public void ChoiceAlt() => Choose(_itemIdAlt);

    private void Choose(string itemId)
    {
        if (IsClosing)
            return;
        TodoRewards.Grant(_listId, itemId);
        Close();
    }
}
