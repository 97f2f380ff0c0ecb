namespace Screens;

/// <summary>Shows the bonus that the wheel gave for the next piece of work.</summary>
public sealed class RouletteRewardPopup : RewardScreen
{
    private const float FxDelay = 0.25f;

    /// <param name="rewardType">"career" or "coin".</param>
    public void SetData(string rewardType, int multiplier)
    {
        _caption.Text = Utils.Localize("rewardRouletteTitle");
        _note.Text = Utils.Localize(rewardType + "RouletteShortDesc");
        _picture.Show(rewardType == "coin" ? "coin" : "star").Middle(220, 220);
        _count.Count = multiplier;
        _count.Label.Text = $"x{multiplier}";
    }

    public override void Open()
    {
        base.Open();
        WindowEffect.Spawn("FW_Lavastone", _picture, FxDelay);
    }
}
