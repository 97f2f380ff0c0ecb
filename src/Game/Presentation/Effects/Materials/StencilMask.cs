using Engine.Drawing;

/// <summary>Turns a sprite into a mask for later ones whose <see cref="Material.Stencilled"/> material has the same "_Ref".</summary>
public sealed class StencilMask() : MaterialEffect(Material.StencilMask)
{
    /// <summary>From 1 to 255.</summary>
    public int StencilID = 1;

    protected override void Write(Material material)
    {
        if (ActiveChange)
            material.SetFloat("_Ref", StencilID);
    }
}
