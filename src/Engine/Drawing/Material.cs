using System.Numerics;

namespace Engine.Drawing;

/// <summary>A named shader and the values of its inputs. Whatever has one costs a draw call of its own.</summary>
public sealed class Material(string shader)
{
    /// <summary>The names of the shaders. Their inputs are listed with their sources, in the window layer.</summary>
    public const string SpriteEffects = "Sprites/SimpleSpriteEffects", WaveAdd = "Glimmer/Standard/Wave Add", Additive = "UI/Additive",
        Fade = "UI/Fade", Blur = "Sprites/Blur", Sky = "Sky", StencilMask = "Stencils/StencilMask", Stencilled = "Stencils/Masked";

    private readonly Dictionary<string, Vector4> _values = [];

    public string Shader { get; set; } = shader;

    /// <summary>Global switches of the shaders. None of the present shaders has variants.</summary>
    public static HashSet<string> Keywords { get; } = [];

    /// <summary>An input that was never set is zero.</summary>
    public Vector4 GetVector(string input) => _values.GetValueOrDefault(input);

    public float GetFloat(string input) => GetVector(input).X;

    public void SetVector(string input, Vector4 value) => _values[input] = value;

    public void SetFloat(string input, float value) => _values[input] = new Vector4(value);
}

/// <summary>Something drawn that can take a material.</summary>
public interface IMaterialHolder
{
    /// <summary>Null draws it plainly.</summary>
    Material? Material { get; set; }
}
