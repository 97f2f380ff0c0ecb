namespace Harness.Checks;

/// <summary>One thing that looks wrong, perhaps only for a moment.</summary>
/// <param name="Subject">Equal at the next look if the same thing is still wrong.</param>
/// <param name="Details">Who or what, for the message.</param>
/// <param name="Patience">Seconds for which it may be so.</param>
internal readonly record struct Finding(object Subject, string Details, double Patience = 0)
{
    /// <summary>A finding that its details identify.</summary>
    public Finding(string details, double patience = 0) : this(details, details, patience)
    {
    }
}
