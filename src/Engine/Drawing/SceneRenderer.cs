namespace Engine.Drawing;

/// <summary>
/// Renders a frame: cameras draw the world back to front, then the UI is drawn on top. Frames are more frequent than ticks, so positions
/// are interpolated.
/// </summary>
public static class SceneRenderer
{
    private sealed class Pass
    {
        public readonly DrawList List = new(), SelfLit = new();
        public View View;
        public Colour? Background;
        public Atmosphere? Atmosphere;
    }

    private static readonly List<Renderer> s_renderers = [];
    private static readonly List<Pass> s_passes = [];
    private static Renderer[] s_seen = new Renderer[1024];
    private static ulong[] s_keys = new ulong[1024];
    private static int s_count;

    /// <summary>The fraction of the tick interval that has elapsed, 0 to 1.</summary>
    public static float Blend { get; private set; } = 1;

    /// <summary>Draws the UI over the world, in pixels from the window's lower left corner.</summary>
    public static Action<DrawList>? Interface { get; set; } = Engine.Interface.Canvas.PaintAll;

    /// <summary>Records positions after a tick, for interpolation.</summary>
    public static void Step()
    {
        // What moves by more in a tick was put elsewhere. From afar, a hand carries things by hundreds of units.
        float jump = (Camera.Main?.OrthographicSize ?? 0) / 2;
        foreach (Renderer renderer in s_renderers)
            renderer.Step(jump);
        foreach (Camera camera in Camera.All)
            camera.Step();
    }

    /// <summary>
    /// Draws everything. All quads are collected before the first one is drawn, because collecting them can upload sprites.
    /// </summary>
    public static void Draw(float blend)
    {
        if (GraphicsDevice.Current is not { } device)
            return;
        Blend = blend;
        TexturePages.BeginFrame();
        s_count = 0;
        foreach (Camera camera in Camera.All.OrderBy(c => c.Target is null).ToArray())
            Fill(NextPass(), camera, blend);
        FillInterface(NextPass());
        for (int i = 0; i < s_count; i++)
            Draw(device, s_passes[i]);
    }

    /// <summary>What a camera draws in a part of the world, the frontmost first.</summary>
    public static Renderer[] Find(Camera camera, Rect area)
    {
        int count = Sort(camera, area);
        Renderer[] found = s_seen[..count];
        Array.Reverse(found);
        return found;
    }

    internal static void DrawNow(Camera camera)
    {
        if (GraphicsDevice.Current is not { } device)
            return;
        bool wasImmediate = TexturePages.IsImmediate;
        TexturePages.IsImmediate = true;
        var pass = new Pass();
        Fill(pass, camera, 1);
        TexturePages.IsImmediate = wasImmediate;
        Draw(device, pass);
    }

    internal static void Add(Renderer renderer)
    {
        renderer.PlaceOnStage = s_renderers.Count;
        s_renderers.Add(renderer);
    }

    internal static void Remove(Renderer renderer)
    {
        int place = renderer.PlaceOnStage;
        if (place < 0)
            return;
        s_renderers[place] = s_renderers[^1];
        s_renderers[place].PlaceOnStage = place;
        s_renderers.RemoveAt(s_renderers.Count - 1);
        renderer.PlaceOnStage = -1;
    }

    private static Pass NextPass()
    {
        if (s_count == s_passes.Count)
            s_passes.Add(new Pass());
        return s_passes[s_count++];
    }

    private static void Fill(Pass pass, Camera camera, float blend)
    {
        camera.RaiseDrawing();
        pass.List.Clear();
        pass.SelfLit.Clear();
        pass.View = camera.ViewAt(blend);
        pass.List.View = pass.SelfLit.View = pass.View.World;
        pass.Background = camera.Background;
        pass.Atmosphere = camera.Atmosphere;
        int count = Sort(camera, pass.View.World);
        for (int i = 0; i < count; i++)
        {
            Renderer renderer = s_seen[i];
            renderer.DrawWithMaterial(renderer.IsSelfLit ? pass.SelfLit : pass.List, renderer.PlaceAt(blend));
        }
    }

    private static void FillInterface(Pass pass)
    {
        var window = new Rect(0, 0, Screen.Width, Screen.Height);
        pass.List.Clear();
        pass.SelfLit.Clear();
        pass.View = new View(window, window);
        pass.Background = null;
        pass.Atmosphere = null;
        Interface?.Invoke(pass.List);
    }

    private static void Draw(GraphicsDevice device, Pass pass)
    {
        if (pass.Background is { } background)
            device.Clear(pass.View, background);
        device.Draw(pass.List, pass.View);
        if (pass.Atmosphere is { IsClear: false } atmosphere)
            device.Draw(atmosphere, pass.View);
        device.Draw(pass.SelfLit, pass.View);
        pass.View.Target?.Publish();
    }

    private static int Sort(Camera camera, Rect view)
    {
        if (s_seen.Length < s_renderers.Count)
        {
            s_seen = new Renderer[s_renderers.Count * 2];
            s_keys = new ulong[s_renderers.Count * 2];
        }
        int count = 0;
        for (int i = 0; i < s_renderers.Count; i++)
        {
            Renderer renderer = s_renderers[i];
            if (!Layers.Has(camera.CullingMask, renderer.Owner.Layer) || !renderer.DrawnArea.Overlaps(view)
                || camera.Subject is { } subject && !renderer.Transform.IsBelow(subject))
                continue;
            s_seen[count] = renderer;
            s_keys[count++] = Key(renderer);
        }

        Array.Sort(s_keys, s_seen, 0, count);
        return count;
    }

    // Layer, order, depth from far to near; ties are broken by creation order, so that they never flicker.
    private static ulong Key(Renderer renderer)
    {
        uint depth = BitConverter.SingleToUInt32Bits(-renderer.Depth - renderer.Transform.WholeDepthShift);
        depth = (depth & 0x80000000) != 0 ? ~depth : depth | 0x80000000;
        uint order = (uint)Math.Clamp(renderer.SortingOrder + 2048, 0, 4095);
        return (ulong)renderer.SortingLayer << 60 | (ulong)order << 48 | (ulong)depth << 16 | (uint)renderer.InstanceId & 0xFFFF;
    }
}
