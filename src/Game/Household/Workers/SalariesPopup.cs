using Screens;
using UI.Store;

/// <summary>Asks for the salaries that are due. Whoever isn't paid is dismissed.</summary>
public sealed partial class SalariesPopup : AbstractScreen
{
    private HiredHelp[] _workers = [];

    private string SalaryItem => (_workers is [var only] ? only.Name : "Employee") + "Salary";

    public override void Open()
    {
        if (_workers.Length > 0)
            return;
        SetData([.. new[] { HiredHelp.Maid, HiredHelp.Gardener }.Where(worker => worker.IsSalaryDue)]);
        base.Open();
        if (_workers.Length == 0)
            CloseImmediately();
    }

    public override void Close()
    {
        _workers = [];
        base.Close();
    }

    public void Renew()
    {
        if (_workers.Length > 0 && DataStorage.GetStoreItem(SalaryItem) is { } salary)
            StoreBuyPopup.Show(salary, ItemPictures.Of(salary.Id), panel: null, storeMenu: null);
    }

    public void Cancel()
    {
        Array.ForEach(_workers, worker => worker.Fire());
        Close();
    }

    protected override void OnEnabled() => EventManager.Game.SalaryRenewed += HandleSalaryRenewed;

    protected override void OnDisabled() => EventManager.Game.SalaryRenewed -= HandleSalaryRenewed;

    private void HandleSalaryRenewed()
    {
        Array.ForEach(_workers, worker => worker.Renew());
        SoundController.Play("Coin");
        Close();
    }

    private void SetData(HiredHelp[] workers)
    {
        _workers = workers;
        if (workers.Length == 0)
            return;
        _titleText.Text = Utils.Localize(SalaryItem + "ShortDesc");
        _descText.Text = Utils.Localize(SalaryItem + "LongDesc");
        _periodText.Text = Utils.Localize("uiSalaryPeriod", [$"{workers.Min(worker => WorkerContracts.Hours(worker.Name))}"]);
        _payButton.Face().ShowPrice(workers.Sum(worker => WorkerContracts.Salary(worker.Name)));
        _figures.Refill(workers, Figure);
        _envelopes.Refill(workers, Envelope);
    }
}
