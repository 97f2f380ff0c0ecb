using Engine;
using Engine.Interface;

/// <summary>A button with a price. It reports success only after the spend animation.</summary>
public partial class CurrencySpendButton : Component
{
    private Button? m_button;
    private bool m_assigned, _isWaiting;

    /// <summary>Code of the currency; empty costs nothing.</summary>
    public string m_currency { get; set; } = Currency.Coins;

    /// <summary>For analytics.</summary>
    public string m_reason { get; set; } = "";

    public int m_cost { get; set; }

    /// <summary>
    /// Whether the button spends the currency; otherwise it only checks the balance and <see cref="m_onButtonClicked"/> spends.
    /// </summary>
    public bool m_handleSpend { get; set; } = true;

    public Label? m_text { get; set; }

    public Action? m_onSuccess { get; set; }

    public Action? m_onFailure { get; set; }

    public Action? m_onButtonClicked { get; set; }

    public Button GetButton => m_button ??= Owner.Get<Button>()!;

    public int Cost => m_cost;

    /// <summary>Refreshes the price label.</summary>
    public void Setup()
    {
        if (m_text is not null)
            m_text.Text = Utils.NumberFormat(m_cost);
    }

    protected override void OnEnabled()
    {
        if (!m_assigned)
            GetButton.Clicked += HandleClick;
        m_assigned = true;
        Setup();
    }

    protected override void OnDisabled()
    {
        GetButton.Clicked -= HandleClick;
        m_assigned = false;
    }

    protected override void OnRemoved()
    {
        m_onSuccess = null;
        Wait(waits: false);
    }

    private void HandleClick()
    {
        if (m_currency.Length == 0 || m_cost == 0)
        {
            m_onSuccess?.Invoke();
            return;
        }

        if (GameSave.GetCurrency(m_currency) < m_cost)
        {
            m_onFailure?.Invoke();
            return;
        }

        // The spend event may be raised before the call returns.
        Wait(waits: true);
        if (!m_handleSpend || GameSave.UseCurrency(m_currency, m_cost, m_reason, "", Owner))
        {
            m_onButtonClicked?.Invoke();
            return;
        }

        Wait(waits: false);
        m_onFailure?.Invoke();
    }

    private void HandleCurrencySpent(string currency)
    {
        if (currency != m_currency)
            return;
        Wait(waits: false);
        m_onSuccess?.Invoke();
    }

    private void Wait(bool waits)
    {
        if (waits == _isWaiting)
            return;
        _isWaiting = waits;
        if (waits)
            EventManager.System.CurrencySpent += HandleCurrencySpent;
        else
            EventManager.System.CurrencySpent -= HandleCurrencySpent;
    }
}
