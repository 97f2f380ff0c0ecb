using Engine;
using Engine.Interface;
using UI.Store;

namespace Screens.PhoneScreenComponents;

/// <summary>One service in the phone book. Pressing it asks whether to call.</summary>
public sealed partial class PhoneScreenItem : Component
{
    private const string Alert = "CallRepair";
    private const int AlertWidth = 700;

    private string _itemId = "";
    private int cost;
    private Button _button = null!;
    private Label _text = null!, _title = null!;

    private bool IsAffordable => GameSave.GetCurrency(Currency.Coins) >= cost;

    public void BtnHandler()
    {
        if (!RepairCalls.IsNeeded(_itemId))
            Refuse("NoNeedOfRepairServices", "eOK");
        else if (IsAffordable)
            Ask(WithValue(_itemId + "RepairServices", Utils.NumberFormat(cost)), HandleAnswer, "eSayBuy", "eCancel");
        else
            Refuse("YouCantAffordThis", "eCancel");
    }

    protected override void OnStart()
    {
        int? price = RepairCalls.PriceOf(_itemId);
        cost = price ?? 0;
        _button.Interactable = price is not null;
        _text.Text = price is null ? "" : WithValue("eRepairCost", Utils.NumberFormat(cost));
    }

    private void HandleAnswer(string id, int button)
    {
        if (id != Alert || button != 0 || !IsAffordable)
            return;
        // The family may have repaired it while the question was open.
        if (!RepairCalls.IsNeeded(_itemId))
        {
            Refuse("NoNeedOfRepairServices", "eOK");
            return;
        }

        GameSave.UseCurrency(Currency.Coins, cost, Alert, _itemId);
        RepairCalls.SpawnRepairPerson(_itemId);
        // Whoever has more to report doesn't have to walk to the phone again.
        if (RepairCalls.Services.Any(RepairCalls.IsNeeded) && ScreenManager.Instance.TopScreen is PhoneServiceScreen list)
            Receipt.Show(list, Utils.Localize("uiPhoneCalled"));
        else
            ScreenManager.Instance.CloseScreensOfType<PhoneServiceScreen>();
    }

    private void Refuse(string reason, string button) => Ask(Utils.Localize(reason), null, button);

    private void Ask(string question, Action<string, int>? answered, params string[] buttons) =>
        AlertPop.Show(
            Alert, _title.Text, question, [.. buttons.Select(key => Utils.Localize(key))], answered, priority: false, AlertWidth);

    private static string WithValue(string key, string value) => Utils.Localize(key).Replace("[value]", value, StringComparison.Ordinal);
}
