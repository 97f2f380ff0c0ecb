using System.Numerics;
using Engine.Drawing;

/// <summary>Adds a scrolling sprite's light to what is behind it.</summary>
public sealed class UIAdditiveOverlay() : MaterialEffect(Material.Additive)
{
    public Vector2 texture_Offset, texture_Scale, texture_OffsetAnim;

    private Vector2 texture_OffsetTime;

    protected override void Write(Material material)
    {
        texture_OffsetTime = Scrolled(texture_OffsetTime, texture_OffsetAnim);
        if (ActiveChange)
            material.SetVector("_MainTex_ST", Joined(texture_Offset, texture_Scale));
        material.SetFloat("_OffsetX", texture_OffsetTime.X);
        material.SetFloat("_OffsetY", texture_OffsetTime.Y);
    }
}
