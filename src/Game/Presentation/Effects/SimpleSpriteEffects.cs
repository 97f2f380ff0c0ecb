using Engine;
using Engine.Drawing;

/// <summary>Adjusts a sprite's saturation and lightness while enabled.</summary>
public sealed class SimpleSpriteEffects : Component
{
    private SpriteRenderer? m_renderer;
    private bool m_activeChanges = true;

    public float Saturation, Lightness;

    /// <summary>Applies changes to the values from now on.</summary>
    public void ActiveChanges() => m_activeChanges = true;

    public bool ChangesActive() => m_activeChanges;

    protected override void OnEnabled()
    {
        m_renderer = Owner.Get<SpriteRenderer>();
        m_activeChanges = true;
    }

    protected override void OnFrame()
    {
        if (m_activeChanges && m_renderer.Ref() is { } renderer)
        {
            renderer.Greyness = -Saturation;
            renderer.Lightness = Lightness;
        }
    }

    protected override void OnDisabled()
    {
        if (m_renderer.Ref() is { } renderer)
        {
            renderer.Greyness = 0;
            renderer.Lightness = 0;
        }
    }
}
