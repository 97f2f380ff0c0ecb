using System.Numerics;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

/// <summary>Records draw calls instead of drawing.</summary>
internal sealed class FakeDevice : GraphicsDevice
{
    public List<(View View, Vertex[] Vertices)> Drawn { get; } = [];

    public int Uploads { get; private set; }

    /// <summary>Centres of the quads of the last list, in the order in which they are drawn.</summary>
    public IEnumerable<Vector2> Centres => Drawn[^1].Vertices.Chunk(4).Select(q => (q[0].Position + q[2].Position) / 2);

    public override void Upload(int page, int level, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        Assert.Equal(width * height * 4, pixels.Length);
        Assert.True(
            page < TexturePages.MaxPages && x + width <= TexturePages.PageSize >> level && y + height <= TexturePages.PageSize >> level);
        Uploads++;
    }

    public override void Draw(DrawList list, in View view)
    {
        if (list.QuadCount > 0)
            Drawn.Add((view, list.Vertices.ToArray()));
    }

    public override void WritePalette(int row, ReadOnlySpan<uint> colours)
    {
    }

    public override void Clear(in View view, Colour colour)
    {
    }

    public override void Draw(Atmosphere atmosphere, in View view)
    {
    }

    public override object CreateTarget(int width, int height) => new();

    public override void DeleteTarget(object target)
    {
    }

    public override byte[] Read(object? target, int width, int height) => new byte[width * height * 4];

    public override void Copy(object target, int width, int height, int page, int x, int y)
    {
    }
}
