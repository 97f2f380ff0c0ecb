namespace Backend;

/// <summary>A request that the backend refuses; its caller gets the code and the message.</summary>
public sealed class BackendException(BackendErrorCode code, string message) : Exception(message)
{
    public BackendErrorCode Code { get; } = code;
}
