namespace Backend;

/// <summary>Fault injection: makes the next request of a kind go wrong, so that the game's error handling can be tested.</summary>
public sealed class FaultSwitches
{
    private readonly Dictionary<RequestKind, Action<Request>> _next = [];

    /// <summary>Nothing is done, and the caller gets an error.</summary>
    public void FailNext(RequestKind kind, BackendErrorCode code, string message = "Switched to fail") =>
        _next[kind] = request => request.Work = () => throw new BackendException(code, message);

    /// <summary>The request is carried out, but its response and all later ones are delayed.</summary>
    public void DelayNext(RequestKind kind, DateTime until) => _next[kind] = request => request.NotBefore = until;

    /// <summary>The request is carried out, but its response is never delivered.</summary>
    public void LoseNext(RequestKind kind) => _next[kind] = request => request.IsLost = true;

    internal void Apply(Request request)
    {
        if (_next.Remove(request.Kind, out Action<Request>? fault))
            fault(request);
    }
}
