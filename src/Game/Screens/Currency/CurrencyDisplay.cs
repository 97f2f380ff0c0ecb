using System.Collections;
using Engine;
using Engine.Interface;

/// <summary>A balance that counts up or down to its new value, and raises an event when a spend animation has finished.</summary>
public partial class CurrencyDisplay : Component
{
    private static readonly List<CurrencyDisplay> s_currencyDisplayList = [];

    private bool m_locked, m_currencyAnimationAdd, m_currencyAnimationSubstract;
    private int m_value, m_max, m_currencyAnimationAmount;
    private Routine? m_currencyCoroutine;

    static CurrencyDisplay() => Statics.OnReset(s_currencyDisplayList.Clear);

    /// <summary>Code of the currency that it shows.</summary>
    public string m_currency { get; set; } = Currency.Coins;

    public Label? m_text { get; set; }

    /// <summary>Scales the duration of the count animation.</summary>
    public float m_animationTime { get; set; } = 1;

    /// <summary>Gets "Operation": 1 while it counts up, -1 down, 0 at rest.</summary>
    public StateAnimator? m_Animator { get; set; }

    /// <summary>Whether a display of this currency will raise the event when a spend animation finishes.</summary>
    public static bool CanTriggerEventForCurrency(string currency) =>
        s_currencyDisplayList.Exists(display => display.m_currency == currency);

    /// <summary>Coins fly between the balance and the target, and the amount floats above the target.</summary>
    public static void ShowChange(string currency, int amount, bool spend, SceneObject? target, bool convertForHolder)
    {
        FlyingCurrency.Show(currency, amount, spend, CurrencyTopBar.GetHolder(currency), target, convertForHolder);
        FloatingCurrency.Show(currency, amount, spend, target);
    }

    /// <summary>Holds the count animation while a coin is still flying.</summary>
    public static void LockCurrency(string currency, bool locked)
    {
        if (s_currencyDisplayList.Find(display => display.m_currency == currency) is not { } display)
            return;
        display.m_locked = locked;
        display.StartCount();
    }

    public string GetCurrency() => m_currency;

    protected override void OnEnabled()
    {
        if (DataStorage.Loaded)
            Begin();
        else
            EventManager.Load.DefinitionLoaded += Begin;
    }

    protected override void OnDisabled()
    {
        EventManager.Load.DefinitionLoaded -= Begin;
        EventManager.System.CurrencyUpdated -= HandleCurrencyUpdated;
        m_currencyAnimationAdd = false;
        AnnounceSpending();
        s_currencyDisplayList.Remove(this);
    }

    private void Begin()
    {
        EventManager.Load.DefinitionLoaded -= Begin;
        m_max = DataStorage.MainControl?.CurrenciesMaximum.GetValueOrDefault(m_currency) ?? 0;
        m_value = GameSave.GetCurrency(m_currency);
        DebugTool.Log($"<color=cyan>Showing</color> {m_currency} value: {m_value}");
        Write(m_value);
        EventManager.System.CurrencyUpdated += HandleCurrencyUpdated;
        if (!s_currencyDisplayList.Contains(this))
            s_currencyDisplayList.Add(this);
    }

    private void HandleCurrencyUpdated(string currency, int amount)
    {
        if (currency != m_currency)
            return;
        m_value = amount;
        StartCount();
    }

    // An interrupted spend animation counts as finished, or its listeners would wait forever.
    private void StartCount()
    {
        StopRoutine(m_currencyCoroutine);
        if (m_value >= m_currencyAnimationAmount)
            AnnounceSpending();
        m_currencyCoroutine = StartRoutine(Count(m_currencyAnimationAmount, m_value));
    }

    private IEnumerator Count(int start, int end)
    {
        int difference = end - start;
        float duration = (0.5f + MathF.Min(Math.Abs((long)end - start) / 16f, 1.5f)) * m_animationTime;
        m_currencyAnimationAdd = difference >= 0;
        m_currencyAnimationSubstract = difference < 0;
        m_Animator?.SetInt("Operation", difference < 0 ? -1 : 1);
        while (m_locked)
            yield return null;

        for (double began = Clock.Now; Clock.Now - began < duration;)
        {
            float left = 1 - Math.Clamp((float)(Clock.Now - began) / duration, 0, 1);
            Write((int)Math.Floor(start + ((double)end - start) * (1 - left * left)));
            yield return null;
        }

        DebugTool.Log($"{(m_currencyAnimationAdd ? "<color=green>add</color>" : "<color=red>not add</color>")} {m_currency} : {end}");
        m_currencyAnimationAdd = false;
        m_Animator?.SetInt("Operation", 0);
        Write(end);
        AnnounceSpending();
    }

    private void AnnounceSpending()
    {
        if (!m_currencyAnimationSubstract)
            return;
        m_currencyAnimationSubstract = false;
        EventManager.System.OnCurrencySpent(m_currency);
    }

    private void Write(int amount)
    {
        m_currencyAnimationAmount = amount;
        if (m_max < 1)
            m_text?.ShowAmount(amount);
        else
            m_text?.Text = Utils.Localize("Currency_MaxLabel", [Utils.NumberFormat(amount), Utils.NumberFormat(m_max)]);
    }
}
