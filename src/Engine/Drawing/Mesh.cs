using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A vertex's further texture coordinates, which only materials read.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly record struct SpareUvs(Vector2 Uv1, Vector2 Uv2, Vector2 Uv3)
{
    public const int Size = 24;
}

/// <summary>The vertices that one widget has just drawn. Both spans are equally long.</summary>
public readonly ref struct Mesh(Span<Vertex> vertices, Span<SpareUvs> spareUvs)
{
    public Span<Vertex> Vertices { get; } = vertices;

    public Span<SpareUvs> SpareUvs { get; } = spareUvs;
}

/// <summary>A component that changes the vertices of the graphics on its object, if they have a material.</summary>
public interface IMeshEffect
{
    void ModifyMesh(Mesh mesh);
}
