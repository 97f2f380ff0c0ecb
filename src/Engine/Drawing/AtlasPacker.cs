namespace Engine.Drawing;

/// <summary>
/// Allocates rectangles on a texture page by shelf packing: the page is cut into rows (shelves) of different heights, and a freed slot is
/// reused by a sprite of similar height.
/// </summary>
internal sealed class AtlasPacker
{
    private sealed class Shelf(int y, int height, int width)
    {
        public int Y = y, Height = height, Used;
        public readonly List<(int X, int Width)> Free = [(0, width)];
    }

    private readonly int _size;
    private readonly List<Shelf> _shelves;

    public AtlasPacker(int size)
    {
        _size = size;
        _shelves = [new Shelf(0, size, size)];
    }

    public bool TryTake(int width, int height, out int x, out int y)
    {
        int wanted = Math.Min(RoundUp(height), _size);
        Shelf? best = null;
        foreach (Shelf shelf in _shelves)
            if (shelf.Height >= height && (shelf.Used == 0 || shelf.Height <= wanted * 3 / 2) && HasRoom(shelf, width)
                && (best is null || IsBetter(shelf, best)))
                best = shelf;
        if (best is null)
        {
            x = y = 0;
            return false;
        }

        if (best.Used == 0 && best.Height > wanted)
        {
            _shelves.Insert(_shelves.IndexOf(best) + 1, new Shelf(best.Y + wanted, best.Height - wanted, _size));
            best.Height = wanted;
        }

        x = Cut(best, width);
        y = best.Y;
        best.Used += width;
        return true;
    }

    public void Give(int x, int y, int width)
    {
        int at = _shelves.FindIndex(s => s.Y == y);
        Shelf shelf = _shelves[at];
        shelf.Used -= width;
        Join(shelf.Free, x, width);
        if (shelf.Used > 0)
            return;
        if (at + 1 < _shelves.Count && _shelves[at + 1].Used == 0)
        {
            shelf.Height += _shelves[at + 1].Height;
            _shelves.RemoveAt(at + 1);
        }

        if (at > 0 && _shelves[at - 1].Used == 0)
        {
            _shelves[at - 1].Height += shelf.Height;
            _shelves.RemoveAt(at);
        }
    }

    // Few different heights, so that shelves can be used again.
    private static int RoundUp(int height)
    {
        int step = height <= 64 ? 8 : height <= 128 ? 16 : height <= 256 ? 32 : height <= 512 ? 64 : 8;
        return (height + step - 1) / step * step;
    }

    private static bool HasRoom(Shelf shelf, int width)
    {
        foreach ((int _, int free) in shelf.Free)
            if (free >= width)
                return true;
        return false;
    }

    // Prefers shelves in use to empty ones, and short ones to tall ones.
    private static bool IsBetter(Shelf shelf, Shelf than) =>
        shelf.Used > 0 != than.Used > 0 ? shelf.Used > 0 : shelf.Height < than.Height;

    private static int Cut(Shelf shelf, int width)
    {
        int at = shelf.Free.FindIndex(f => f.Width >= width);
        (int x, int free) = shelf.Free[at];
        if (free == width)
            shelf.Free.RemoveAt(at);
        else
            shelf.Free[at] = (x + width, free - width);
        return x;
    }

    private static void Join(List<(int X, int Width)> free, int x, int width)
    {
        int at = free.FindIndex(f => f.X > x);
        if (at < 0)
            at = free.Count;
        free.Insert(at, (x, width));
        if (at + 1 < free.Count && free[at + 1].X == x + width)
        {
            free[at] = (x, width + free[at + 1].Width);
            free.RemoveAt(at + 1);
        }

        if (at > 0 && free[at - 1].X + free[at - 1].Width == free[at].X)
        {
            free[at - 1] = (free[at - 1].X, free[at - 1].Width + free[at].Width);
            free.RemoveAt(at);
        }
    }
}
