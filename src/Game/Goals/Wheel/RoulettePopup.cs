/*
 * Runs one turn of the career wheel, from the offer to the reward. Offer checks the conditions,
 * fills the window and opens it. Spin draws and grants the reward at once, so the animation only
 * displays a result that is already settled. When the wheel stops, HandleWheelStopped reports the
 * reward, closes the window and shows what was won.
 */
using CheatsMenu.Attributes;

namespace Screens;

/// <summary>The wheel that a person may spin after work. It spins once and closes.</summary>
public sealed partial class RoulettePopup : AbstractScreen
{
    private const int FewestTurns = 5, MostTurns = 7;
    private const float FxDelay = 0.25f;

    private Roulette rouletteData = new();
    private string careerID = nameof(CareerType.none);
    private bool m_bSpinning;
    private Villager? _earner;

    /// <summary>Opens the wheel, unless it is switched off or open already.</summary>
    /// <param name="worker">Shown beside the wheel.</param>
    public static void Offer(CareerType career, Villager? worker)
    {
        if (GameSwrveBridge.Roulette().active == 0 || ScreenManager.Instance.ScreenIsOpen<RoulettePopup>())
            return;
        // Only the first wheel counts. A missing or empty list, or a first wheel without rewards,
        // ends the offer silently, so Draw always has something to choose from.
        if (GameSave.TitleFlagRoulette() is not [{ reward.Count: > 0 } wheel, ..])
            return;

        RoulettePopup popup = ScreenManager.Instance.GetScreenInstance<RoulettePopup>();
        popup.SetData(wheel, career);
        popup._earner = worker;
        popup.ShowWorker(worker);
        popup.Open();
    }

    [Cheat("Trigger A Roulette", "Roulette Wheel")]
    public static void CheatRoulette() => Offer(CareerType.office, null);

    /// <summary>
    /// The career only sets the icon and the reported id; it has no influence on the draw.
    /// </summary>
    public void SetData(Roulette roulette, CareerType careerType)
    {
        rouletteData = roulette;
        careerID = careerType.ToString();
        _careerIcon.Show(CareerIcons.Of(careerType));
        _wheelSpinner.SetData(roulette);
    }

    public override void Open()
    {
        base.Open();
        WindowEffect.Spawn("FW_Lavastone", _careerIcon, FxDelay);
    }

    public void Spin()
    {
        // The flag stays set, so further presses can't grant a second reward.
        if (m_bSpinning)
            return;
        m_bSpinning = true;
        _spinButton.Interactable = false;
        int piece = WheelRewards.Draw(rouletteData);
        // Before it turns: the game may be closed meanwhile.
        _earner?.status?.hasEarnedWheel = false;
        WheelRewards.Grant(rouletteData.reward[piece]);
        SaveController.ForceSave();
        _wheelSpinner.OnSpinDone += HandleWheelStopped;
        // The upper bound comes first and is exclusive, giving 5 to 7 turns. Piece 2 stops at
        // rotation 6; after 5 turns that is 46, which GetIndexForRotation maps back to 2.
        _wheelSpinner.SpinAt(PieceHolder.GetRotationForIndex(piece), RandomController.GetInt(MostTurns + 1, FewestTurns));
    }

    // It was earned, and would only come back.
    public override void OnBackPressed() => Kit.Sound("Denied");

    private void HandleWheelStopped(RoulettePiece piece)
    {
        Kit.Sound("congrats");
        // Not null here: Draw only returns indexes of pieces that SetData gave a reward.
        RouletteRewardItem reward = piece.rewardItem!;
        AnalyticSystem.ReportEvent("CAREER.CareerWheelRoulette", new()
        {
            ["CareerId"] = careerID,
            ["RewardType"] = reward.rewardType,
            ["RewardAmount"] = reward.rewardAmount,
        });
        Close();
        WheelRewards.Show(reward);
        EventManager.Game.OnRouletteSpinComplete(reward.rewardId, reward.rewardAmount, reward.rewardType, reward.rewardId);
    }
}
