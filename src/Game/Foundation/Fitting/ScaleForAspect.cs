using System.Numerics;
using Engine;

/// <summary>Scales objects differently in wide and narrow windows.</summary>
public sealed class ScaleForAspect : Component
{
    private readonly List<Transform> m_transforms = [];
    private (Vector2, float, float, float) _last;

    public float ScaleUnder { get; set; } = 1;

    public float ScaleOver { get; set; } = 1;

    /// <summary>The aspect ratio at or above which a window counts as wide.</summary>
    public float Aspect { get; set; } = 1.7777f;

    public List<Transform> Transforms => m_transforms;

    public void ApplyScale(float scale)
    {
        foreach (Transform transform in m_transforms)
            transform.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void OnFrame()
    {
        var now = (Screen.Size, ScaleUnder, ScaleOver, Aspect);
        if (now == _last)
            return;
        _last = now;
        ApplyScale(Aspect <= Screen.Width / Screen.Height ? ScaleOver : ScaleUnder);
    }
}
