using Engine.Drawing;
using Hearthvale.Character;
using Screens;

/// <summary>The whole to-do list, with a hint for each task and the reward.</summary>
public sealed partial class TodoMainPopup : AbstractScreen
{
    public void SetData(TodoList list)
    {
        _titleList.Text = Utils.Localize(list.title);
        _description.Text = Utils.Localize(list.description);
        _storeIcon.Sprite = list.imageIcon.Length > 0 ? ItemPictures.Of(list.imageIcon) : RandomAdultPicture();
        _container.Refill(TodoLine.Of(list), TodoItemPanel);

        bool paysCoins = list.rewardItemId.Length == 0;
        _rewardPicture.Sprite = paysCoins ? Kit.FindPicture("coin") : ItemPictures.Of(list.rewardItemId);
        _rewardName.Text = paysCoins ? Utils.NumberFormat(list.rewardAmount) : ItemPictures.NameOf(list.rewardItemId);
        if (list.rewardItemIdAlt.Length > 0)
            _rewardName.Text += $" {Utils.Localize("uiRewardChooseOr")} {ItemPictures.NameOf(list.rewardItemIdAlt)}";
    }

    /// <summary>The whole figure; null if no adult is at home.</summary>
    internal static Sprite? RandomAdultPicture() =>
        StaticAvatarManager.GetPeepTextureByGuid(VillagerManager.Instance.GetRandomAdultVillagerBusyOrNot()?.status?.textureGuid);
}
