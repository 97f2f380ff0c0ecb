using System.Numerics;

/// <summary>Poses with the times between them.</summary>
public sealed class QuickAnimAnimation
{
    public string id = "";
    public List<QuickAnim_Node> nodes = [];
}

/// <summary>A pose, and how the way to the next one is travelled.</summary>
public sealed class QuickAnim_Node
{
    public Vector2 position;
    public float rotation;
    public Vector2 scale = Vector2.One;

    /// <summary>Seconds to the next pose.</summary>
    public float time = 1;

    /// <summary>Above 1 the pose is neared fast and reached slowly.</summary>
    public float pinch = 1;

    /// <summary>0 moves evenly, 1 starts and stops softly.</summary>
    public float smooth;

    /// <summary>Pinch and smooth change on the way here instead of holding all along.</summary>
    public bool interpolateInto;
}
