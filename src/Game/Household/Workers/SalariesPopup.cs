/*
 * Lets the player pay or dismiss the hired workers whose salary has run out. Open chooses them and
 * keeps them in _workers, which the texts, the purchase and the dismissal read. Renew only opens
 * the purchase; the SalaryRenewed event then extends the contracts and closes the popup. Cancel
 * dismisses the workers after a confirmation, and the back button merely puts the question off.
 */
using Engine;
using Screens;
using UI.Store;

/// <summary>Asks for the salaries that are due. Whoever isn't paid is dismissed.</summary>
public sealed partial class SalariesPopup : AbstractScreen
{
    /// <summary>How long the player may go on without an answer.</summary>
    private static readonly TimeSpan s_grace = TimeSpan.FromMinutes(5);

    private static DateTime s_asksAgainAt;

    private HiredHelp[] _workers = [];

    static SalariesPopup() => Statics.OnReset(static () => s_asksAgainAt = default);

    /// <summary>Whether it may open by itself.</summary>
    public static bool MayAsk => GameSystem.GetGameDateTime() >= s_asksAgainAt;

    private string SalaryItem => (_workers is [var only] ? only.Name : "Employee") + "Salary";

    public override void Open()
    {
        if (_workers.Length > 0)
            return;
        // With salaries of 30 and 50, a player with 60 coins is asked for the 30 alone, and one
        // with 80 for both. The cheaper one is kept even if the coins don't cover it; the other
        // stays due.
        HiredHelp[] due = [.. new[] { HiredHelp.Maid, HiredHelp.Gardener }.Where(worker => worker.IsSalaryDue)];
        // Who can't pay both may keep one of them.
        SetData(due.Sum(SalaryOf) <= GameSave.GetCurrency(Currency.Coins) ? due : [.. due.OrderBy(SalaryOf).Take(1)]);
        base.Open();
        if (_workers.Length == 0)
            CloseImmediately();
    }

    public override void Close()
    {
        // Open returns early while this is filled, so it must be emptied before the popup can open
        // again.
        _workers = [];
        base.Close();
    }

    public override void OnBackPressed()
    {
        s_asksAgainAt = GameSystem.GetGameDateTime() + s_grace;
        base.OnBackPressed();
    }

    public void Renew()
    {
        if (_workers.Length > 0 && DataStorage.GetStoreItem(SalaryItem) is { } salary)
            StoreBuyPopup.Show(salary, ItemPictures.Of(salary.Id), panel: null, storeMenu: null);
    }

    /// <summary>Hiring them again costs many salaries, so it asks first.</summary>
    public void Cancel()
    {
        string question = _workers is [var only] ? HiredHelp.AskToFire(only.Name) : Utils.Localize("AskFireAll");
        AlertPop.AskToDestroy("FireMaid", question, "", "uiDeedDismiss", "uiKeepWorker", HandleAnswer, 1200);

        void HandleAnswer(string id, int button)
        {
            if (button != 0)
                return;
            // Must come before Close, which empties the list.
            Array.ForEach(_workers, worker => worker.Fire());
            Close();
        }
    }

    protected override void OnEnabled() => EventManager.Game.SalaryRenewed += HandleSalaryRenewed;

    protected override void OnDisabled() => EventManager.Game.SalaryRenewed -= HandleSalaryRenewed;

    private static int SalaryOf(HiredHelp worker) => WorkerContracts.Salary(worker.Name);

    private void HandleSalaryRenewed()
    {
        // The new period counts from now, not from when the old one ended. This too must come
        // before Close.
        Array.ForEach(_workers, worker => worker.Renew());
        SoundController.Play("Coin");
        Close();
    }

    private void SetData(HiredHelp[] workers)
    {
        // Set first, because SalaryItem reads it to choose between one worker's texts and those
        // for both.
        _workers = workers;
        if (workers.Length == 0)
            return;
        _titleText.Text = Utils.Localize(SalaryItem + "ShortDesc");
        _descText.Text = Utils.Localize(SalaryItem + "LongDesc");
        _periodText.Text = Utils.Localize("uiSalaryPeriod", [$"{workers.Min(worker => WorkerContracts.Hours(worker.Name))}"]);
        _payButton.Face().ShowPrice(workers.Sum(SalaryOf));
        _figures.Refill(workers, Figure);
        _envelopes.Refill(workers, Envelope);
    }
}
