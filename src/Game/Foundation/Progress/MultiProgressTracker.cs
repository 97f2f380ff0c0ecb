/// <summary>Counts queries: announce how many will come, then start and finish them.</summary>
public class MultiProgressTracker : BaseProgressTracker
{
    private int totalQueries;
    private int finishedQueries;
    private int startedQueries;

    public override float Progress => totalQueries == 0 ? 0 : (finishedQueries + startedQueries) * 0.5f / totalQueries;

    public override bool Active => totalQueries > 0;

    public override string CurrentJob { get; set; } = "";

    public override void OnAwake()
    {
    }

    public override void OnDestroyed()
    {
    }

    /// <summary>For owners that should be tracked before they have work.</summary>
    public void Start()
    {
        ProgressTracking.AddQuery(this);
        OnAwake();
    }

    public void SetupNewQueries(int count)
    {
        ProgressTracking.AddQuery(this);
        Tell($"Progress Setup: {count}");
        totalQueries += count;
    }

    public void StartQuery(int count)
    {
        // Queries that nobody announced would count towards the next ones.
        if (totalQueries < 1)
            return;
        startedQueries += count;
        Tell($"Progress Started: {count}");
    }

    public void FinishQuery(int count)
    {
        if (totalQueries < 1)
            return;
        Tell($"Progress Finished: {count}");
        finishedQueries += count;
        if (finishedQueries >= totalQueries)
            FinishAllQuery();
    }

    public void FinishAllQuery()
    {
        Tell("Progress Completed");
        totalQueries = finishedQueries = startedQueries = 0;
    }

    private static void Tell(string line) => DebugTool.Log($"<color=#20807FFF>{line}</color>");
}
