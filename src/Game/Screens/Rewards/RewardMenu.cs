using System.Collections;
using CheatsMenu.Attributes;
using Engine;

namespace Screens;

/// <summary>Shows coins or food that the household has just got.</summary>
public sealed class RewardMenu : RewardScreen
{
    private const float GrowSeconds = 1;

    private static readonly Dictionary<string, (string Icon, string Effect)> s_looks = new()
    {
        [Currency.Coins] = ("coin", "FW_Lavastone"),
        [Currency.Food] = ("food", "FW_Food"),
    };

    private string? _effect;

    [Cheat("Show Reward Menu", "ScreenManager")]
    public static void CheatReward()
    {
        RewardMenu menu = ScreenManager.Instance.GetScreenInstance<RewardMenu>();
        menu.SetData(Currency.Coins, 200);
        menu.Open();
    }

    /// <summary>Does nothing during the catch-up.</summary>
    public void SetData(string currency, int amount)
    {
        if (GameSave.IsSimulating)
            return;
        bool isKnown = s_looks.TryGetValue(currency, out (string Icon, string Effect) look);
        _effect = look.Effect;
        _picture.Owner.SetActive(isKnown);
        _caption.Text = Utils.Localize("Reward_User_Intro");
        if (!isKnown)
        {
            Log.Info($"<color=orange>Unrecognized reward type: {currency}</color>");
            return;
        }

        _picture.Show(look.Icon).Middle(220, 220);
        string unit = Utils.Localize(currency + (amount < 2 ? "_Single" : "_Multiple"));
        _caption.Text += $" {Utils.NumberFormat(amount)} {unit.ToUpperInvariant()}";
    }

    public override void Open()
    {
        base.Open();
        if (_effect is { } effect)
            StartRoutine(Grow(effect));
    }

    private IEnumerator Grow(string effect)
    {
        for (float passed = 0; passed < GrowSeconds; passed += Clock.Delta)
        {
            _picture.Scaled(Math.Clamp(Utils.Smooth01(passed / GrowSeconds), 0, 1));
            yield return null;
        }

        _picture.Scaled(1);
        WindowEffect.Spawn(effect, _picture);
    }
}
