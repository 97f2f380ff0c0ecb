using System.Collections.Concurrent;

namespace Engine;

/// <summary>Posts task continuations to the game's thread, where they run at the start of the next frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    private static readonly MainThread s_context = new();
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _calls = [];
    private int _threadId;

    /// <summary>Makes the calling thread the game's thread. Must come before the first <c>await</c>.</summary>
    public static void Install()
    {
        s_context._threadId = Environment.CurrentManagedThreadId;
        SetSynchronizationContext(s_context);
    }

    public static bool IsCurrent => Environment.CurrentManagedThreadId == s_context._threadId;

    /// <summary>Runs the action on the game's thread at the start of its next frame.</summary>
    public static void Post(Action action) => s_context.Post(static state => ((Action)state!)(), action);

    public override void Post(SendOrPostCallback d, object? state) => _calls.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (IsCurrent)
        {
            d(state);
            return;
        }

        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            try
            {
                d(state);
            }
            finally
            {
                done.Set();
            }
        }, null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what was posted before this call; anything that those callbacks post waits for the next frame.</summary>
    internal static void Pump()
    {
        for (int left =
            s_context._calls.Count; left > 0 && s_context._calls.TryDequeue(out (SendOrPostCallback Call, object? State) call); left--)
        {
            try
            {
                call.Call(call.State);
            }
            catch (Exception error)
            {
                Log.Error(error, "A task that came back to the game failed");
            }
        }
    }

    internal static void Clear() => s_context._calls.Clear();
}
