using Screens;

namespace Raffles;

/// <summary>Shows the prize of a raffle.</summary>
public sealed class RaffleRewardPopup : RewardScreen
{
    private const float FxDelay = 0.25f;

    public void SetData(LottoDrawResult result)
    {
        _caption.Text = ItemPictures.NameOf(result.Reward.RewardItemId);
        _picture.Sprite = ItemPictures.Of(result.Reward.RewardItemId);
        _note.Text = $"{Utils.Localize("uiRaffleWon")}: {Raffle.ChanceText(1)}";
    }

    public override void Open()
    {
        base.Open();
        WindowEffect.Spawn("FW_Lavastone", _picture, FxDelay);
    }

    protected override void Layout()
    {
        this.With(Kit.Background(Close));
        base.Layout();
    }
}
