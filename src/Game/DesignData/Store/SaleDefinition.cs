/// <summary>A sale with dates, yearly if it recurs.</summary>
public class SaleDefinition
{
    public DateTime startDate;
    public DateTime endDate;

    /// <summary>The sale of the catalogue that starts.</summary>
    public string item = "";
    public bool recurring;
}
