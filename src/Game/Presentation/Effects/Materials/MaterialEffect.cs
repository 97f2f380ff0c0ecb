using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>While enabled, gives its object's renderer or UI image a material of its own and writes to it every frame.</summary>
public abstract class MaterialEffect(string shaderName) : Component
{
    private Material? tempMaterial, defaultMaterial;

    /// <summary>Used instead of a private material. Everything that shares it changes along.</summary>
    public Material? ForceMaterial { get; set; }

    /// <summary>Whether changes of the settings reach the material.</summary>
    public bool ActiveChange { get; set; } = true;

    public string shader { get; set; } = shaderName;

    /// <summary>1 while the forced material is in use, otherwise 0.</summary>
    public int ShaderChange { get; private set; }

    public void CallUpdate()
    {
        if (GiveMaterial() is { } material)
            Write(material);
    }

    /// <summary>Moves an offset on by a frame; each axis starts again at 1.</summary>
    protected static Vector2 Scrolled(Vector2 offset, Vector2 speed)
    {
        offset += speed * Clock.Delta;
        return new Vector2(offset.X >= 1 ? offset.X - 1 : offset.X, offset.Y >= 1 ? offset.Y - 1 : offset.Y);
    }

    protected static Vector4 Joined(Vector2 offset, Vector2 scale) => new(offset, scale.X, scale.Y);

    protected abstract void Write(Material material);

    protected override void OnEnabled()
    {
        defaultMaterial = Owner.Get<IMaterialHolder>()?.Material;
        ActiveChange |= ForceMaterial is null;
        GiveMaterial();
    }

    protected override void OnFrame() => CallUpdate();

    protected override void OnDisabled() => Owner.Get<IMaterialHolder>()?.Material = defaultMaterial;

    private Material? GiveMaterial()
    {
        if (Owner.Get<IMaterialHolder>() is not { } target)
            return null;
        Material material = ForceMaterial ?? (tempMaterial ??= new Material(shader));
        material.Shader = shader;
        ShaderChange = ForceMaterial is null ? 0 : 1;
        return target.Material = material;
    }
}
