using System.Collections.Concurrent;
using Engine.Assets;

namespace Engine.Drawing;

/// <summary>
/// The texture atlas that all sprites share. Sprites are uploaded when first drawn; the least recently used are evicted when space runs
/// out.
/// </summary>
public static class TexturePages
{
    public const int PageSize = 2048;

    /// <summary>Only a very large screen with a full house and its windows needs them all. With their mipmaps they take 510 MB.</summary>
    public const int MaxPages = 24;

    /// <summary>Enough for a full house with all its persons in view.</summary>
    public const int UsualPages = 10;

    /// <summary>Mip levels of a page: a sprite is still smooth at an eighth of its size.</summary>
    public const int Levels = 3;

    // The upload budget per frame, so that no frame is late.
    private const int BytesAFrame = 3_000_000;

    // Images that wait for their upload take memory, so no more are made ahead than a few frames will upload.
    private const int BytesAhead = 3 * BytesAFrame;

    // Frames between two times that the same page is emptied for a large sprite; else full pages would be reloaded all the time.
    private const int FramesBetweenClearings = 300;

    // Sprites that weren't drawn for so many frames leave before a page is added: a minute or more, or some seconds once a page more
    // than usual would be needed.
    private const int FramesKept = 3600, FramesKeptWhenFull = 300;

    // Size of the white square in the corner of the first page.
    private const int White = 8;

    private sealed class Page(int levels)
    {
        public readonly int Levels = levels;
        public readonly AtlasPacker Room = new(PageSize);
        public int ClearedAt = -FramesBetweenClearings;
    }

    private static readonly List<Page> s_pages = [];
    private static readonly HashSet<Sprite> s_inside = [];

    // The tallest first: short ones fit into what they leave free, but not the other way round.
    private static readonly PriorityQueue<Sprite, int> s_wanted = new();

    private static readonly ConcurrentQueue<(Sprite Sprite, PageImage? Picture)> s_made = [];
    private static int s_loading, s_bytesAhead, s_frame = 2;

    private static Sprite? s_withoutRoom;
    private static bool s_isFull;

    /// <summary>Loads sprites synchronously instead of over several frames: for portraits and for the first frame of a scene.</summary>
    public static bool IsImmediate { get; set; }

    /// <summary>Whether any requested sprite is still loading. Those of a window that has closed would never be ready.</summary>
    public static bool IsLoading => s_loading > 0 && GraphicsDevice.Current is not null;

    public static int PagesInUse => s_pages.Count;

    /// <summary>The sprite's region. Starts loading it if necessary; the region is empty until that completes.</summary>
    public static PageRegion Find(Sprite sprite)
    {
        if (sprite.Whole is { } whole)
            return Cut(Find(whole), sprite.PartOfWhole);
        sprite.LastDrawn = s_frame;
        if (sprite.IsMissing && GraphicsDevice.Current is not null)
            Upload(sprite);
        return sprite.Region;
    }

    /// <summary>Preloads a sprite.</summary>
    /// <returns>Whether it is loaded or never will be. Always true without a window.</returns>
    public static bool Request(Sprite sprite) =>
        !Find(sprite).IsEmpty || GraphicsDevice.Current is null || sprite.Info.Width == 0 || (sprite.Whole ?? sprite).IsBroken;

    /// <summary>Loads sprites in parallel and blocks until they are uploaded.</summary>
    public static void Load(IEnumerable<Sprite> sprites)
    {
        if (GraphicsDevice.Current is null)
            return;
        Sprite[] wanted = sprites.Select(s => s.Whole ?? s).Distinct().ToArray();
        // None of them may be evicted for another.
        foreach (Sprite sprite in wanted)
            sprite.LastDrawn = s_frame;
        // The tallest first, as when they load by themselves.
        IEnumerable<Sprite> missing = wanted.Where(s => s.IsMissing).OrderByDescending(s => s.Info.Height);
        foreach (Sprite[] some in missing.Chunk(Environment.ProcessorCount))
        {
            var made = new PageImage?[some.Length];
            Parallel.For(0, some.Length, i => made[i] = Make(some[i]));
            for (int i = 0; i < some.Length; i++)
                Place(some[i], made[i]);
        }
    }

    internal static void Release(Sprite sprite)
    {
        if (sprite.Cell is not { } cell)
            return;
        s_pages[cell.Page].Room.Give(cell.X, cell.Y, cell.Width);
        s_inside.Remove(sprite);
        sprite.Cell = null;
        sprite.Region = default;
    }

    internal static void Renew(Sprite sprite)
    {
        if (sprite.Cell is not { } cell || GraphicsDevice.Current is not { } device)
            return;
        using PageImage? picture = Make(sprite);
        picture?.Upload(device, cell);
    }

    /// <summary>Starts a frame: uploads the sprites that have finished loading.</summary>
    internal static void BeginFrame()
    {
        s_frame++;
        if (s_withoutRoom is { } sprite)
            ClearPageFor(sprite);
        for (int bytes =
            0; bytes < BytesAFrame && s_made.TryDequeue(out (Sprite Sprite, PageImage? Picture) next); bytes += next.Picture?.Size ?? 0)
        {
            s_loading--;
            s_bytesAhead -= MemoryOf(next.Sprite);
            next.Sprite.IsLoading = false;
            Place(next.Sprite, next.Picture);
        }

        MakeAhead();
    }

    /// <summary>The graphics device was replaced or removed: all sprites must be uploaded again.</summary>
    internal static void Restart()
    {
        foreach (Sprite sprite in s_inside)
        {
            sprite.Cell = null;
            sprite.Region = default;
        }

        s_inside.Clear();
        s_pages.Clear();
        s_withoutRoom = null;
        s_isFull = false;
        if (GraphicsDevice.Current is not { } device)
            return;

        // Untextured quads sample the corner of the first page.
        s_pages.Add(new Page(1));
        s_pages[0].Room.TryTake(White, White, out int x, out int y);
        for (int i = 0; i <= Levels; i++)
            device.Upload(0, i, x, y, White >> i, White >> i, Enumerable.Repeat((byte)255, White * White * 4 >> 2 * i).ToArray());
    }

    private static void Upload(Sprite sprite)
    {
        if (IsImmediate || sprite.IsInMemory)
        {
            Place(sprite, Make(sprite));
        }
        else if (!sprite.IsLoading)
        {
            sprite.IsLoading = true;
            s_loading++;
            s_wanted.Enqueue(sprite, -sprite.Info.Height);
            MakeAhead();
        }
    }

    private static void MakeAhead()
    {
        while (s_bytesAhead < BytesAhead && s_wanted.TryDequeue(out Sprite? sprite, out _))
        {
            s_bytesAhead += MemoryOf(sprite);
            ThreadPool.UnsafeQueueUserWorkItem(static s => s_made.Enqueue((s, Make(s))), sprite, preferLocal: false);
        }
    }

    private static int MemoryOf(Sprite sprite) => Math.Max(PageImage.LeastMemory, sprite.Info.Width * sprite.Info.Height * 4);

    private static PageImage? Make(Sprite sprite)
    {
        try
        {
            using Stream pixels = sprite.OpenPixels();
            return PageImage.Make(sprite.Info.Width, sprite.Info.Height, pixels, LevelsOf(sprite));
        }
        catch (Exception error)
        {
            sprite.IsBroken = true;
            Log.Error(error, $"The pixels of \"{sprite.Name}\" can't be read, so it stays invisible");
            return null;
        }
    }

    private static int LevelsOf(Sprite sprite) => (sprite.Info.Flags & SpriteFlags.NoMipmaps) != 0 ? 1 : Levels;

    private static void Place(Sprite sprite, PageImage? picture)
    {
        using (picture)
            if (picture is not null && sprite.Cell is null && GraphicsDevice.Current is { } device)
                Place(sprite, picture, device);
    }

    private static void Place(Sprite sprite, PageImage picture, GraphicsDevice device)
    {
        if (FindRoom(picture, LevelsOf(sprite)) is not { } cell)
        {
            s_withoutRoom = sprite;
            return;
        }

        const float Unit = 1f / PageSize;
        int x = cell.X + picture.Margin, y = cell.Y + picture.Margin;
        sprite.Cell = cell;
        sprite.Region = new PageRegion(
            (byte)cell.Page,
            x * Unit,
            y * Unit,
            (x + picture.PictureWidth) * Unit,
            (y + picture.PictureHeight) * Unit);
        s_inside.Add(sprite);
        picture.Upload(device, cell);
    }

    private static PageCell? FindRoom(PageImage picture, int levels)
    {
        for (int i = 0; i < s_pages.Count; i++)
            if (s_pages[i].Levels == levels && Take(i, picture) is { } cell)
                return cell;
        if (MakeRoom(picture, levels, s_pages.Count < UsualPages ? FramesKept : FramesKeptWhenFull) is { } left)
            return left;
        if (s_pages.Count < MaxPages)
        {
            s_pages.Add(new Page(levels));
            return Take(s_pages.Count - 1, picture);
        }

        return MakeRoom(picture, levels, unseen: 1) ?? TakeOver(picture, levels);
    }

    private static PageCell? Take(int page, PageImage picture) =>
        s_pages[page].Room.TryTake(picture.Width, picture.Height, out int x, out int y)
            ? new PageCell(page, x, y, picture.Width, picture.Height)
            : null;

    // Evicts the least recently drawn sprites until the image fits, but none that was drawn in the last frames.
    private static PageCell? MakeRoom(PageImage picture, int levels, int unseen)
    {
        foreach (Sprite old in s_inside.Where(s => CanLeave(s) && s.LastDrawn < s_frame - unseen && s_pages[s.Cell!.Page].Levels == levels)
            .OrderBy(s => s.LastDrawn)
            .ToArray())
        {
            int page = old.Cell!.Page;
            Release(old);
            if (Take(page, picture) is { } cell)
                return cell;
        }

        return null;
    }

    // Evicts and reuses a whole page that has a different number of mip levels.
    private static PageCell? TakeOver(PageImage picture, int levels)
    {
        foreach (IGrouping<int, Sprite> page in s_inside.GroupBy(s => s.Cell!.Page)
            .Where(p => p.Key > 0 && p.All(CanLeave))
            .OrderBy(p => p.Max(s => s.LastDrawn))
            .ToArray())
        {
            foreach (Sprite old in page.ToArray())
                Release(old);
            s_pages[page.Key] = new Page(levels);
            return Take(page.Key, picture);
        }

        return null;
    }

    // Every page may hold a few sprites that are in view, and so none has room for a large one. Those on the emptiest page move to the
    // others. This happens between two frames, because the quads of a frame refer to the old places.
    private static void ClearPageFor(Sprite sprite)
    {
        s_withoutRoom = null;
        if (s_inside.GroupBy(s => s.Cell!.Page).Where(CanBeCleared).MinBy(AreaInView) is not { } page)
        {
            if (!s_isFull)
                Log.Error($"The texture pages are full of pictures that are all seen at once; \"{sprite.Name}\" stays invisible.");
            s_isFull = true;
            return;
        }

        s_isFull = false;
        Sprite[] all = [.. page], seen = Array.FindAll(all, s => !CanLeave(s));
        Array.ForEach(all, Release);
        // Closed until they have moved, or they would come back.
        s_pages[page.Key] = new Page(levels: 0);
        Load(seen);
        s_pages[page.Key] = new Page(LevelsOf(sprite)) { ClearedAt = s_frame };
    }

    private static bool CanBeCleared(IGrouping<int, Sprite> page) =>
        page.Key > 0 && s_frame - s_pages[page.Key].ClearedAt > FramesBetweenClearings && !page.Any(s => s.IsPinned)
            && AreaInView(page) < PageSize * PageSize / 2;

    private static int AreaInView(IEnumerable<Sprite> page) => page.Where(s => !CanLeave(s)).Sum(s => s.Cell!.Width * s.Cell.Height);

    private static bool CanLeave(Sprite sprite) => !sprite.IsPinned && sprite.LastDrawn < s_frame - 1;

    private static PageRegion Cut(in PageRegion whole, Rect part)
    {
        float width = whole.U1 - whole.U0, height = whole.V1 - whole.V0;
        return whole with
        {
            U0 = whole.U0 + part.X * width,
            U1 = whole.U0 + part.MaxX * width,
            V0 = whole.V1 - part.MaxY * height,
            V1 = whole.V1 - part.Y * height,
        };
    }
}
