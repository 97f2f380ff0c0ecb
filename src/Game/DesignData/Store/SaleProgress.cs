/// <summary>A started sale, as the save keeps it.</summary>
public class SaleProgress
{
    public string id = "";
    public DateTime startTime;
    public string sku = "";
    public DateTime endTime;
    public bool completed;
    public bool oneTime;
}
