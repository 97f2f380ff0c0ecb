using System.Numerics;
using Engine;

namespace Window.Tests.House;

/// <summary>Collects the middles of screenshots on pages, which are kept in "built/shots".</summary>
internal sealed class ContactSheet(string name, int tile, int columns, int rows) : IDisposable
{
    private byte[] _page = [];
    private int _count;

    public void Add(Shot shot)
    {
        int place = _count++ % (columns * rows);
        if (place == 0)
            _page = new byte[columns * rows * tile * tile * 4];
        Vector2 corner = (Screen.Size - new Vector2(tile)) / 2;
        for (int y = 0; y < tile; y++)
            shot.Row((int)corner.X, (int)corner.Y + y, tile)
                .CopyTo(_page.AsSpan(((place / columns * tile + y) * columns + place % columns) * tile * 4));
        if (place == columns * rows - 1)
            KeepPage();
    }

    public void Dispose()
    {
        if (_count % (columns * rows) != 0)
            KeepPage();
    }

    private void KeepPage() => new Shot(columns * tile, rows * tile, _page).Keep($"{name}-{(_count - 1) / (columns * rows) + 1:00}");
}
