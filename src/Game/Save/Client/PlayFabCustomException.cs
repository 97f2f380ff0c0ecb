/*
 * Turns a backend error into an exception whose message joins endpoint and error text, and whose
 * overridden Data exposes endpoint, custom data and details to whatever reads the exception.
 */
using System.Collections;
using Backend;

/// <summary>A backend error in the form that crash reports take.</summary>
public sealed class PlayFabCustomException(BackendError error) : Exception($"{error.ApiEndpoint}: {error.Message}")
{
    private readonly Dictionary<string, object?> _extraData = new()
    {
        ["ApiEndPoint"] = error.ApiEndpoint,
        ["CustomData"] = error.CustomData,
        ["ErrorDetails"] = error.Details,
    };

    public BackendError PlayFabError { get; } = error;

    public override IDictionary Data => _extraData;
}
