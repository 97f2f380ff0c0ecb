/// <summary>
/// Holds a timer and a salary threshold, both 0 until set.
/// </summary>
public class AdoptionInfo
{
    public float Timer;
    public int SalaryThreshold;
}
