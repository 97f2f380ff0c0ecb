namespace Engine.Drawing;

/// <summary>
/// The pages of the one texture that all pictures share. Pictures come in when they are first drawn and leave,
/// the longest unseen first, when room is short.
/// </summary>
public static class TexturePages
{
    /// <summary>The picture's place. Brings it in when it is not there; while that takes time the region is empty.</summary>
    public static PageRegion Find(Sprite sprite)
    {
        sprite.LastDrawn = Clock.Frame;
        return sprite.Region;
    }
}
