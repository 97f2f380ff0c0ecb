public class MainControlDefinition
{
    /// <summary>The highest balance by currency code; a code without an entry has no limit.</summary>
    public Dictionary<string, int> CurrenciesMaximum = [];
    public Dictionary<string, int> CurrenciesDefault = [];
}
