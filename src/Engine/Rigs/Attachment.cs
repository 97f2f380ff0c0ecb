namespace Engine.Rigs;

/// <summary>The sprites attached to one part of a skeleton, by name; they are resolved when first drawn.</summary>
/// <param name="Art">The drawing.</param>
/// <param name="Shell">Its silhouette in the outline colour, drawn below the art of the whole figure.</param>
/// <param name="Coat">The part of the drawing that takes an animal's second colour; drawn over the art.</param>
public sealed record Attachment(string? Art, string? Shell = null, string? Coat = null)
{
    /// <summary>An explicitly empty attachment: hides the one that would otherwise be shown.</summary>
    public static readonly Attachment None = new(Art: null);
}
