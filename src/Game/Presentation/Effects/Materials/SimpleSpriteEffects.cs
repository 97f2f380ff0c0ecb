using Engine.Drawing;

/// <summary>Adjusts the saturation and lightness of a sprite or UI image.</summary>
public sealed class SimpleSpriteEffects() : MaterialEffect(Material.SpriteEffects)
{
    public float Saturation, Lightness;

    /// <summary>Applies changes to the values from now on.</summary>
    public void ActiveChanges() => ActiveChange = true;

    public bool ChangesActive() => ActiveChange;

    protected override void Write(Material material)
    {
        if (!ActiveChange)
            return;
        material.SetFloat("_Grayscale", -Saturation);
        material.SetFloat("_Lightness", Lightness);
    }
}
