/*
 * Gives the listed transforms one of two scales, chosen by the window's aspect ratio. OnFrame does
 * so only when the window's size differs from the remembered one, and the setters force it by
 * spoiling the remembered width. Transforms added to the list later keep their scale until then,
 * unless ApplyScale is called.
 */
using System.Numerics;
using Engine;

/// <summary>Scales objects differently in wide and narrow windows.</summary>
public sealed class ScaleForAspect : Component
{
    private const float Unset = -1;

    private readonly List<Transform> m_transforms = [];
    private float m_width = Unset, m_height = Unset;
    private float m_scaleUnder = 1, m_scaleOver = 1, m_aspect = 1.7777f;

    public float ScaleUnder
    {
        get => m_scaleUnder;
        set => Change(ref m_scaleUnder, value);
    }

    public float ScaleOver
    {
        get => m_scaleOver;
        set => Change(ref m_scaleOver, value);
    }

    /// <summary>The aspect ratio at or above which a window counts as wide.</summary>
    public float Aspect
    {
        get => m_aspect;
        set => Change(ref m_aspect, value);
    }

    public List<Transform> Transforms => m_transforms;

    public void ApplyScale(float scale)
    {
        foreach (Transform transform in m_transforms)
            transform.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void OnFrame()
    {
        if (m_width == Screen.Width && m_height == Screen.Height)
            return;
        m_width = Screen.Width;
        m_height = Screen.Height;
        // With the default limit, 1920 by 1080 gives 1.7778 and takes m_scaleOver; 1280 by 1024
        // gives 1.25 and takes m_scaleUnder.
        ApplyScale(m_aspect <= m_width / m_height ? m_scaleOver : m_scaleUnder);
    }

    /// <summary>The next frame applies the new value.</summary>
    private void Change(ref float setting, float value)
    {
        setting = value;
        m_width = Unset;
    }
}
