using System.Numerics;

/// <summary>Poses with the times between them.</summary>
public sealed class QuickAnimAnimation
{
    public string id = "";
    public List<QuickAnim_Node> nodes = [];
}

/// <summary>A pose and the interpolation to the next one.</summary>
public sealed class QuickAnim_Node
{
    public Vector2 position;
    public float rotation;
    public Vector2 scale = Vector2.One;

    /// <summary>Seconds to the next pose.</summary>
    public float time = 1;

    /// <summary>Values above 1 ease out: fast at first, slow near the pose.</summary>
    public float pinch = 1;

    /// <summary>0 moves evenly, 1 starts and stops softly.</summary>
    public float smooth;

    /// <summary>Whether pinch and smooth are interpolated toward this node instead of staying constant.</summary>
    public bool interpolateInto;
}
