/*
 * Measures the bounding box of the mesh in a first pass, then writes each vertex's relative place
 * in that box to the chosen channel. UV0 is part of the vertex; the other channels are in SpareUvs
 * under the same index.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Tessel.UI;

/// <summary>Gives each vertex of a widget its position from 0 to 1, so that a material can shade across the widget.</summary>
public sealed class AddUvCoord : Component, IMeshEffect
{
    public UVChannel _uvChannel = UVChannel.UV2;

    public enum UVChannel { UV0, UV1, UV2, UV3 }

    public void ModifyMesh(Mesh mesh)
    {
        // Inverted extremes, so that the first vertex replaces both.
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vertex vertex in mesh.Vertices)
        {
            min = Vector2.Min(min, vertex.Position);
            max = Vector2.Max(max, vertex.Position);
        }

        // The minimum avoids division by zero for a flat mesh. With X from 10 to 30, a vertex at
        // 15 gets 5 / 20 = 0.25.
        var size = Vector2.Max(max - min, new Vector2(1e-6f));
        for (int i = 0; i < mesh.Vertices.Length; i++)
            SetUV(mesh, i, (mesh.Vertices[i].Position - min) / size);
    }

    private void SetUV(Mesh mesh, int index, Vector2 uv)
    {
        if (_uvChannel == UVChannel.UV0)
        {
            mesh.Vertices[index] = mesh.Vertices[index] with { Uv = uv };
            return;
        }

        // A reference, so that the assignment below reaches the mesh and not a copy.
        ref SpareUvs spare = ref mesh.SpareUvs[index];
        spare = _uvChannel switch
        {
            UVChannel.UV1 => spare with { Uv1 = uv },
            UVChannel.UV2 => spare with { Uv2 = uv },
            UVChannel.UV3 => spare with { Uv3 = uv },
            _ => throw new ArgumentOutOfRangeException(null, _uvChannel, "There are four channels."),
        };
    }
}
