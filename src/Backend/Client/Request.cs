namespace Backend;

/// <summary>A pending request. The worker sets the response, the game thread delivers it.</summary>
internal sealed class Request(RequestKind kind, Func<Action> work, Action<BackendError> fail)
{
    private volatile Action? _answer;

    public RequestKind Kind { get; } = kind;

    /// <summary>Performs the request and returns the callback that delivers the result.</summary>
    public Func<Action> Work { get; set; } = work;

    public Action<BackendError> Fail { get; } = fail;

    /// <summary>Runs on the worker after the response is set, before the next request.</summary>
    public Action? Afterwards { get; init; }

    public Action? Answer
    {
        get => _answer;
        set => _answer = value;
    }

    /// <summary>The frame in which it was sent; its response comes in a later one.</summary>
    public long Frame { get; set; }

    public DateTime NotBefore { get; set; }

    public bool IsLost { get; set; }
}
