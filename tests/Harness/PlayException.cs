namespace Harness;

/// <summary>The game didn't get where a test or a measure wanted it. The message lists what was on screen.</summary>
public sealed class PlayException(string message) : Exception(message);
