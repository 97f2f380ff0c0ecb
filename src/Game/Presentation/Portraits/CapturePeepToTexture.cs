using Engine;
using Engine.Drawing;

namespace Hearthvale.Character;

/// <summary>Takes pictures of a person or pet.</summary>
public partial class CapturePeepToTexture : Component
{
    /// <summary>Whether the picture moves with the figure.</summary>
    public bool IsRealTime { get; set; }

    /// <summary>The moving picture; none while it stands still.</summary>
    public Sprite? RenderTexture => null;
}
