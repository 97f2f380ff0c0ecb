namespace Backend;

/// <summary>One request on its way. The worker sets the answer, the game's thread delivers it.</summary>
internal sealed class Request(RequestKind kind, Func<Action> work, Action<BackendError> fail)
{
    private volatile Action? _answer;

    public RequestKind Kind { get; } = kind;

    /// <summary>Does what is asked and gives back the call that delivers the result.</summary>
    public Func<Action> Work { get; set; } = work;

    public Action<BackendError> Fail { get; } = fail;

    /// <summary>Follows the answer on the worker, before the next request.</summary>
    public Action? Afterwards { get; init; }

    public Action? Answer
    {
        get => _answer;
        set => _answer = value;
    }

    /// <summary>The frame in which it was sent; its answer comes in a later one.</summary>
    public long Frame { get; set; }

    public DateTime NotBefore { get; set; }

    public bool IsLost { get; set; }
}
