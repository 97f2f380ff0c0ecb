using System.Numerics;
using Engine;

/// <summary>Scales objects differently in wide and narrow windows.</summary>
public sealed class ScaleForAspect : Component
{
    public float m_scaleUnder = 1;
    public float m_scaleOver = 1;

    /// <summary>The aspect ratio at or above which a window counts as wide.</summary>
    public float m_aspect = 1.7777f;

    private readonly List<Transform> m_transforms = [];
    private (Vector2, float, float, float) _last;

    public List<Transform> Transforms => m_transforms;

    public void ApplyScale(float scale)
    {
        foreach (Transform transform in m_transforms)
            transform.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void OnFrame()
    {
        var now = (Screen.Size, m_scaleUnder, m_scaleOver, m_aspect);
        if (now == _last)
            return;
        _last = now;
        ApplyScale(m_aspect <= Screen.Width / Screen.Height ? m_scaleOver : m_scaleUnder);
    }
}
