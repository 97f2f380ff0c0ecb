/// <summary>
/// Records an offer's purchase and its time span; unset dates are DateTime.MinValue.
/// </summary>
public class FirstTimeOfferValues
{
    public bool purchased;
    public DateTime startTime;
    public DateTime endTime;
}
