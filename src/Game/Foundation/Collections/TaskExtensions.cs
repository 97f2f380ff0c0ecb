namespace Tessel.Extensions;

public static class TaskExtensions
{
    /// <summary>Runs the action on the calling thread once the task has completed or failed.</summary>
    public static void Then(this Task task, Action<Task> onComplete) =>
        task.ContinueWith(onComplete, TaskScheduler.FromCurrentSynchronizationContext());

    /// <inheritdoc cref="Then(Task, Action{Task})"/>
    public static void Then<T>(this Task<T> task, Action<Task<T>> onComplete) =>
        task.ContinueWith(onComplete, TaskScheduler.FromCurrentSynchronizationContext());
}
