using System.Numerics;
using Engine.Drawing;

namespace Engine.Window;

/// <summary>Sets the GPU up for the ranges that have a material. Shaders are compiled at their first use.</summary>
/// <param name="spareBuffer">The vertex buffer for <see cref="SpareUvs"/>; this object deletes it.</param>
internal sealed unsafe class GlMaterials(int spareBuffer) : IDisposable
{
    private const int FirstSpareAttribute = 4, SpareAttributes = 3;

    private readonly Dictionary<string, ShaderProgram> _programs = [];
    private readonly HashSet<string> _unknown = [];
    private bool _isInUse;

    public void Begin(DrawList list)
    {
        _isInUse = !list.SpareUvs.IsEmpty;
        if (!_isInUse)
            return;
        Gl.Clear(Gl.StencilBuffer);
        Gl.BindBuffer(Gl.ArrayBuffer, spareBuffer);
        fixed (SpareUvs* data = list.SpareUvs)
            Gl.BufferData(Gl.ArrayBuffer, (nint)list.SpareUvs.Length * SpareUvs.Size, data, Gl.StreamDraw);
        for (int i = 0; i < SpareAttributes; i++)
            Gl.VertexAttribPointer(FirstSpareAttribute + i, 2, Gl.Float, 0, SpareUvs.Size, i * 8);
    }

    /// <returns>The program with its inputs set; null if the range has no material, or one with an unknown shader.</returns>
    public ShaderProgram? Use(in DrawRange range, DrawList list)
    {
        End();
        if (range.Material is not { } material)
            return null;
        if (!MaterialShaders.All.TryGetValue(material.Shader, out MaterialShader? shader))
        {
            if (_unknown.Add(material.Shader))
                Log.Error($"There is no shader \"{material.Shader}\"; its material is drawn plainly");
            return null;
        }

        if (!_programs.TryGetValue(material.Shader, out ShaderProgram? program))
            _programs[material.Shader] = program = new ShaderProgram(MaterialShaders.Quads, shader.Source);
        program.Use();
        foreach (string input in shader.Inputs)
            Set(program, input, material.GetVector(input));
        Set(program, "region", RegionOf(list.Vertices.Slice(range.First * 4, range.Count * 4)));
        for (int i = 0; i < SpareAttributes; i++)
            Gl.EnableVertexAttribArray(FirstSpareAttribute + i);
        UseStencil(material);
        return program;
    }

    /// <summary>Leaves the state as plain quads need it.</summary>
    public void End()
    {
        if (!_isInUse)
            return;
        Gl.Disable(Gl.StencilTest);
        for (int i = 0; i < SpareAttributes; i++)
            Gl.DisableVertexAttribArray(FirstSpareAttribute + i);
    }

    public void Dispose()
    {
        int buffer = spareBuffer;
        Gl.DeleteBuffers(1, &buffer);
    }

    private static void Set(ShaderProgram program, string input, Vector4 value) => program.Set(input, value.X, value.Y, value.Z, value.W);

    // Render targets have no stencil buffer, so nothing is masked in them.
    private static void UseStencil(Material material)
    {
        if (material.Shader is not (Material.StencilMask or Material.Stencilled))
            return;
        bool writes = material.Shader == Material.StencilMask;
        Gl.Enable(Gl.StencilTest);
        Gl.StencilFunc(writes ? Gl.Always : Gl.Equal, (int)material.GetFloat("_Ref"), 0xFF);
        Gl.StencilOp(Gl.Keep, Gl.Keep, writes ? Gl.Replace : Gl.Keep);
    }

    /// <summary>The sprite's corner and size on its texture page.</summary>
    private static Vector4 RegionOf(ReadOnlySpan<Vertex> vertices)
    {
        Vector2 min = Vector2.One, max = Vector2.Zero;
        foreach (Vertex vertex in vertices)
        {
            min = Vector2.Min(min, vertex.Uv);
            max = Vector2.Max(max, vertex.Uv);
        }

        return new Vector4(min.X, min.Y, MathF.Max(max.X - min.X, 1e-6f), MathF.Max(max.Y - min.Y, 1e-6f));
    }
}
