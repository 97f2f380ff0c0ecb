using Engine;
using Engine.Drawing;

/// <summary>Writes a blur size to the material of its object's renderer whenever it changes.</summary>
public sealed class BlurControl : Component
{
    /// <summary>Pixels of the sprite.</summary>
    public float value;

    private float lastValue = -1;

    protected override void OnFrame()
    {
        if (value == lastValue || Owner.Get<Renderer>()?.Material is not { } material)
            return;
        material.SetFloat("_blurSizeXY", value);
        lastValue = value;
    }
}
