using System.Collections;

namespace Engine;

/// <summary>
/// A coroutine. It may yield null (continue in the next frame), a <see cref="Wait"/>, another routine or enumerator, a
/// <see cref="SceneLoad"/>, a task, or a <see cref="Catch"/>.
/// </summary>
/// <remarks>A failure is logged once and also ends any routine waiting for this one, unless it wraps it in <see cref="Catch"/>.</remarks>
public sealed class Routine
{
    private static readonly List<Routine> s_running = [];
    private static readonly List<Routine> s_endOfFrame = [];

    private readonly Component _owner;
    private readonly IEnumerator _steps;
    private object? _awaited;
    private double _until;
    private int _frame;
    private bool _isInside;

    private Routine(Component owner, IEnumerator steps)
    {
        _owner = owner;
        _steps = steps;
    }

    /// <summary>True once it has run to its end, failed or was stopped.</summary>
    public bool IsDone { get; private set; }

    public Exception? Error { get; private set; }

    internal static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.IsDead || !owner.Owner.ActiveInHierarchy)
        {
            Log.Error($"{owner.GetType().Name} on \"{owner.Name}\" is not active, so its routine {steps.GetType().Name} was not started.");
            routine.IsDone = true;
            return routine;
        }

        (owner.Routines ??= []).Add(routine);
        routine.Step();
        if (!routine.IsDone)
            s_running.Add(routine);
        return routine;
    }

    public void Stop()
    {
        if (IsDone)
            return;
        End();
        if (!_isInside)
            Release();
    }

    internal static void StopAll(Component owner)
    {
        if (owner.Routines is null)
            return;
        foreach (Routine routine in owner.Routines.ToArray())
            routine.Stop();
    }

    internal static void RunAll()
    {
        int count = s_running.Count, kept = 0;
        for (int i = 0; i < s_running.Count; i++)
        {
            Routine routine = s_running[i];
            if (i < count && !routine.IsDone && routine.IsReady())
                routine.Step();
            if (!routine.IsDone)
                s_running[kept++] = routine;
        }

        s_running.RemoveRange(kept, s_running.Count - kept);
    }

    internal static void RunEndOfFrame()
    {
        if (s_endOfFrame.Count == 0)
            return;
        Routine[] waiting = [.. s_endOfFrame];
        s_endOfFrame.Clear();
        foreach (Routine routine in waiting)
            if (!routine.IsDone)
            {
                routine._awaited = null;
                routine.Step();
            }
    }

    internal static void Clear()
    {
        s_running.Clear();
        s_endOfFrame.Clear();
    }

    private bool IsReady()
    {
        if (_frame >= Clock.Frame)
            return false;
        switch (_awaited)
        {
            case null:
                return true;
            case Wait wait:
                return !wait.IsEndOfFrame && (wait.IsUnscaled ? Clock.UnscaledNow : Clock.Now) >= _until;
            case Routine child:
                return child.IsDone;
            case Catch guarded:
                return guarded.Routine.IsDone;
            case SceneLoad load:
                return load.IsDone;
            case Task task:
                return task.IsCompleted;
            default:
                return true;
        }
    }

    private void Step()
    {
        if (Failure(_awaited) is { } failure)
        {
            // The failure was already logged where it happened.
            Error = failure;
            End();
            Release();
            return;
        }

        _isInside = true;
        try
        {
            if (_steps.MoveNext())
                WaitFor(_steps.Current);
            else
                End();
        }
        catch (Exception error)
        {
            Log.Error(error, $"Routine {_steps.GetType().Name} of {_owner.GetType().Name} on \"{_owner.Name}\"");
            Error = error;
            End();
        }

        _isInside = false;
        if (IsDone)
            Release();
    }

    private void WaitFor(object? awaited)
    {
        _frame = Clock.Frame;
        if (awaited is IEnumerator steps)
            awaited = Start(_owner, steps);
        if (awaited is Catch guarded)
            guarded.Routine ??= Start(_owner, guarded.Steps!);
        if (awaited is Wait wait)
        {
            _until = (wait.IsUnscaled ? Clock.UnscaledNow : Clock.Now) + wait.Seconds;
            if (wait.IsEndOfFrame)
                s_endOfFrame.Add(this);
        }

        _awaited = awaited;
    }

    private Exception? Failure(object? awaited)
    {
        if (awaited is Task { IsFaulted: true } task)
        {
            Exception error = task.Exception.InnerException ?? task.Exception;
            Log.Error(error, $"A task that {_owner.GetType().Name} on \"{_owner.Name}\" waited for");
            return error;
        }

        return (awaited as Routine)?.Error;
    }

    private void End()
    {
        IsDone = true;
        _owner.Routines?.Remove(this);
    }

    // Runs the enumerator's "finally" blocks, which must not happen while it is executing.
    private void Release()
    {
        try
        {
            (_steps as IDisposable)?.Dispose();
        }
        catch (Exception error)
        {
            Log.Error(error, $"The end of routine {_steps.GetType().Name}");
        }
    }
}

/// <summary>Yielded by a routine to pause it.</summary>
public sealed class Wait
{
    /// <summary>After everything else of this frame.</summary>
    public static readonly Wait EndOfFrame = new(0, isUnscaled: false, isEndOfFrame: true);

    private Wait(float seconds, bool isUnscaled, bool isEndOfFrame)
    {
        Seconds = seconds;
        IsUnscaled = isUnscaled;
        IsEndOfFrame = isEndOfFrame;
    }

    internal float Seconds { get; }
    internal bool IsUnscaled { get; }
    internal bool IsEndOfFrame { get; }

    /// <summary>Waits in scaled game time, so it takes longer when the game is slowed down.</summary>
    public static Wait For(float seconds) => new(seconds, isUnscaled: false, isEndOfFrame: false);

    public static Wait ForUnscaled(float seconds) => new(seconds, isUnscaled: true, isEndOfFrame: false);
}

/// <summary>Waits for a routine and continues even if it fails; afterwards check its <c>Error</c>.</summary>
public sealed class Catch
{
    public Catch(Routine routine) => Routine = routine;

    public Catch(IEnumerator steps) => Steps = steps;

    public Routine Routine { get; internal set; } = null!;

    public Exception? Error => Routine.Error;

    internal IEnumerator? Steps { get; }
}
