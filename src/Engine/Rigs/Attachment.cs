namespace Engine.Rigs;

/// <summary>What hangs in one place of a skeleton: names of sprites, looked up when they are first drawn.</summary>
/// <param name="Art">The drawing.</param>
/// <param name="Shell">Its silhouette in ink, which goes below the art of the whole figure.</param>
/// <param name="Coat">The part of the drawing that takes an animal's second colour; lies over the art.</param>
public sealed record Attachment(string? Art, string? Shell = null, string? Coat = null)
{
    /// <summary>Nothing on purpose: hides what would hang there otherwise.</summary>
    public static readonly Attachment None = new(Art: null);
}
