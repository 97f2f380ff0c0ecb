public class TodoProgress
{
    public int current;
    public int max;
    public bool completed;
    public DateTime endDate;

    public TodoProgress()
    {
    }

    /// <summary>
    /// Leaves completed false, even if low already equals high.
    /// </summary>
    public TodoProgress(int low, int high)
    {
        current = low;
        max = high;
    }
}
