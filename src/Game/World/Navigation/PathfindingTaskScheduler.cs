using System.Collections.Concurrent;

namespace Navigation;

/// <summary>Runs tasks one after the other on a thread of its own.</summary>
public sealed class PathfindingTaskScheduler : TaskScheduler, IDisposable
{
    private readonly BlockingCollection<Task> _tasksCollection = new(new ConcurrentQueue<Task>());
    private readonly Thread _thread;
    private bool _disposed;

    public PathfindingTaskScheduler()
    {
        _thread = new Thread(Run) { Name = "Pathfinding", IsBackground = true };
        _thread.Start();
    }

    public override int MaximumConcurrencyLevel => 1;

    /// <summary>Stops accepting tasks. Queued tasks still run, but this doesn't wait for them.</summary>
    public void Dispose()
    {
        if (_disposed)
            return;
        _disposed = true;
        _tasksCollection.CompleteAdding();
    }

    protected override void QueueTask(Task task)
    {
        if (!_disposed)
            _tasksCollection.Add(task);
    }

    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) =>
        Thread.CurrentThread == _thread && TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => [.. _tasksCollection];

    private void Run()
    {
        foreach (Task task in _tasksCollection.GetConsumingEnumerable())
            TryExecuteTask(task);
        _tasksCollection.Dispose();
    }
}
