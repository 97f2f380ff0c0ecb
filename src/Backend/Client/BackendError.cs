namespace Backend;

public sealed record BackendError(BackendErrorCode Code, string Message, string ApiEndpoint)
{
    public int HttpCode { get; init; } = Code == BackendErrorCode.ServiceUnavailable ? 503 : 400;

    public string HttpStatus { get; init; } = Code == BackendErrorCode.ServiceUnavailable ? "ServiceUnavailable" : "BadRequest";

    public object? CustomData { get; init; }

    public IReadOnlyDictionary<string, IReadOnlyList<string>> Details { get; init; } = new Dictionary<string, IReadOnlyList<string>>();

    /// <summary>The whole error in one text, for logs and support.</summary>
    public string FullText => $"{ApiEndpoint}: {Message} ({(int)Code} {Code}, HTTP {HttpCode} {HttpStatus})"
        + string.Concat(Details.Select(detail => $"\n{detail.Key}: {string.Join(", ", detail.Value)}"));
}
