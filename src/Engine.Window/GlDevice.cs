/*
 * Draws lists of quads and a full-view lighting pass with OpenGL, into the window or into
 * off-screen targets. The constructor loads the GL functions and makes the textures, buffers and
 * shaders, so the window must be open by then. Each draw first aims at a view, which also restores
 * the GL state, then sends its vertices and draws from a shared index buffer. The lighting pass
 * first renders a small light map, kept until its inputs change. Texture unit 0 holds the sprite
 * pages, 1 the palette and 2 the light map; 3 is for making targets.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Window;

/// <summary>Draws through a single vertex buffer; all sprites are in the layers of one array texture.</summary>
internal sealed unsafe class GlDevice : GraphicsDevice, IDisposable
{
    /// <summary>
    /// GL names of a full-size image and a half-size one. The half is filled only in Copy, which
    /// needs it for the smaller mip level.
    /// </summary>
    private sealed record Target(int Buffer, int Texture, int HalfBuffer, int HalfTexture);

    // Each page takes 22 MB, in software rendering of the program's own memory.
    private const int FirstPages = 4, MorePages = 2;

    /// <summary>
    /// Indexed by the number of the Shading value, with a length equal to the count of values, so
    /// those must run from 0 without gaps.
    /// </summary>
    private readonly ShaderProgram[] _programs;
    private readonly ShaderProgram _spot, _atmosphere;
    private readonly GlMaterials _materials;
    private readonly DrawList _spots = new();
    private readonly int _array, _vertices, _indices, _palette, _lights, _lightBuffer;
    /// <summary>
    /// _indexCount counts the quads that the index buffer covers, not the indices, of which there
    /// are six times as many.
    /// </summary>
    private int _pages, _pageCount, _indexCount;
    /// <summary>
    /// The size and inputs of the light map as last drawn. The size starts as (0, 0), which
    /// DrawLights never asks for, so its first call always allocates.
    /// </summary>
    private (int Width, int Height) _lightSize;
    private (View View, int Version, Atmosphere? Of) _lightState;

    public GlDevice()
    {
        Gl.Load();
        Gl.PixelStore(Gl.UnpackAlignment, 1);
        Gl.PixelStore(Gl.PackAlignment, 1);
        MakePages(FirstPages);
        _palette = MakeTexture(Gl.Texture2D, 1, Gl.Linear);
        Gl.TexImage2D(Gl.Texture2D, 0, Gl.Rgba8, 256, 256, 0, Gl.Rgba, Gl.UnsignedByte, null);
        _lights = MakeTexture(Gl.Texture2D, 2, Gl.Linear);
        _lightBuffer = MakeFramebuffer();

        _array = Make(Gl.GenVertexArrays);
        Gl.BindVertexArray(_array);
        _indices = Make(Gl.GenBuffers);
        _vertices = Make(Gl.GenBuffers);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        // The vertex array remembers this index buffer, so it must be bound while _array is. It
        // does not remember the ArrayBuffer binding as such, which is why Send binds _vertices
        // again.
        Gl.BindBuffer(Gl.ElementArrayBuffer, _indices);
        for (int i = 0; i < 4; i++)
            Gl.EnableVertexAttribArray(i);
        // Must match the layout of Vertex: two floats at byte 0, two floats at 8, four bytes
        // scaled to 0 to 1 at 16, and four bytes kept as integers at 20.
        Gl.VertexAttribPointer(0, 2, Gl.Float, 0, Vertex.Size, 0);
        Gl.VertexAttribPointer(1, 2, Gl.Float, 0, Vertex.Size, 8);
        Gl.VertexAttribPointer(2, 4, Gl.UnsignedByte, 1, Vertex.Size, 16);
        Gl.VertexAttribIPointer(3, 4, Gl.UnsignedByte, Vertex.Size, 20);

        _materials = new GlMaterials(Make(Gl.GenBuffers));
        var plain = new ShaderProgram(Shaders.Quads, Shaders.Plain);
        _programs = new ShaderProgram[Enum.GetValues<Shading>().Length];
        _programs[(int)Shading.Plain] = _programs[(int)Shading.Fill] = plain;
        _programs[(int)Shading.Figure] = new ShaderProgram(Shaders.Quads, Shaders.Figure);
        _programs[(int)Shading.Effect] = new ShaderProgram(Shaders.Quads, Shaders.Effect);
        _programs[(int)Shading.Silhouette] = new ShaderProgram(Shaders.Quads, Shaders.Silhouette);
        _programs[(int)Shading.Glow] = new ShaderProgram(Shaders.Quads, Shaders.Glow);
        _spot = new ShaderProgram(Shaders.Quads, Shaders.Spot);
        _atmosphere = new ShaderProgram(Shaders.Screen, Shaders.Atmosphere, "added", "factor");
    }

    /// <summary>
    /// Makes room for a full house. It must happen before much is loaded: while pages are added, the old ones take memory too.
    /// </summary>
    public void MakeUsualPages()
    {
        if (_pageCount < TexturePages.UsualPages)
            MakePages(TexturePages.UsualPages);
    }

    public override void Upload(int page, int level, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        // Grows with a page to spare: page 4 with four pages makes 6, if MaxPages allows. The bind
        // comes afterwards because MakePages replaces _pages.
        if (page >= _pageCount)
            MakePages(Math.Min(page + MorePages, TexturePages.MaxPages));
        Bind(0, Gl.TextureArray, _pages);
        fixed (byte* data = pixels)
            Gl.TexSubImage3D(Gl.TextureArray, level, x, y, page, width, height, 1, Gl.Rgba, Gl.UnsignedByte, data);
    }

    /// <summary>
    /// GL reads 256 colours whatever the span's length, so it must hold that many. The texture has
    /// rows 0 to 255.
    /// </summary>
    public override void WritePalette(int row, ReadOnlySpan<uint> colours)
    {
        Bind(1, Gl.Texture2D, _palette);
        fixed (uint* data = colours)
            Gl.TexSubImage2D(Gl.Texture2D, 0, 0, row, 256, 1, Gl.Rgba, Gl.UnsignedByte, data);
    }

    public override void Clear(in View view, Colour colour)
    {
        Aim(view);
        Gl.Enable(Gl.ScissorTest);
        // Colours are stored multiplied by their alpha, as the blending in Draw expects: red 1 at
        // alpha 0.5 is written as 0.5. The scissor test is needed because a GL clear ignores the
        // viewport.
        Gl.ClearColour(colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, colour.A);
        Gl.Clear(Gl.ColourBuffer);
        Gl.Disable(Gl.ScissorTest);
    }

    public override void Draw(DrawList list, in View view)
    {
        if (list.QuadCount == 0)
            return;
        Aim(view);
        Gl.BlendFunc(Gl.One, Gl.OneMinusSourceAlpha);
        Send(list);
        _materials.Begin(list);
        // Ranges are drawn in list order, since blending depends on it. Where the materials give
        // no program, the range's shading picks one.
        foreach (DrawRange range in list.Ranges)
            if (range.Count > 0)
                Draw(_materials.Use(range, list) ?? _programs[(int)range.Shading], range.First, range.Count, view);
        _materials.End();
    }

    public override void Draw(Atmosphere atmosphere, in View view)
    {
        // Must come before Aim: it may leave the light map's framebuffer and viewport set, which
        // Aim then replaces.
        DrawLights(atmosphere, view);
        Aim(view);
        Colour lamp = atmosphere.IsFlickering ? Colour.Lerp(atmosphere.Flicker, atmosphere.Lamp, Flicker()) : atmosphere.Lamp;
        _atmosphere.Use();
        Set("night", atmosphere.Night);
        Set("lamp", lamp);
        Set("veil", atmosphere.Veil.WithAlpha(Math.Clamp(atmosphere.Dullness, 0, 1)));
        Set("flash", atmosphere.Flash);
        Bind(2, Gl.Texture2D, _lights);
        // The shader gives two colours, and the result is first + screen * second: 0.1 + 0.5 * 0.4
        // = 0.3. The alpha already there is kept.
        Gl.BlendFuncSeparate(Gl.One, Gl.SecondSourceColour, Gl.Zero, Gl.One);

        _spots.Clear();
        _spots.Rect(default, new Rect(0, 0, 1, 1), 0, shading: Shading.Fill);
        Send(_spots);
        Gl.DrawElements(Gl.Triangles, 6, Gl.UnsignedInt, null);

        void Set(string name, Colour c) => _atmosphere.Set(name, c.R, c.G, c.B, c.A);
    }

    public override object CreateTarget(int width, int height)
    {
        (int buffer, int texture) = MakeTarget(width, height);
        (int halfBuffer, int halfTexture) = MakeTarget(Math.Max(width / 2, 1), Math.Max(height / 2, 1));
        return new Target(buffer, texture, halfBuffer, halfTexture);
    }

    public override void DeleteTarget(object target)
    {
        (int buffer, int texture, int halfBuffer, int halfTexture) = (Target)target;
        int* buffers = stackalloc int[] { buffer, halfBuffer }, textures = stackalloc int[] { texture, halfTexture };
        Gl.DeleteFramebuffers(2, buffers);
        Gl.DeleteTextures(2, textures);
    }

    public override byte[] Read(object? target, int width, int height)
    {
        byte[] pixels = new byte[width * height * 4];
        Gl.BindFramebuffer(Gl.Framebuffer, target is Target t ? t.Buffer : 0);
        fixed (byte* data = pixels)
            Gl.ReadPixels(0, 0, width, height, Gl.Rgba, Gl.UnsignedByte, data);
        // GL reads the bottom row first. Targets are drawn upside down, so theirs already start
        // with the top row; only the window's need turning.
        if (target is null)
            Turn(pixels, width * 4);
        return pixels;
    }

    /// <summary>
    /// Fills mip levels 0 and 1 of a page from a target. Unlike Upload it adds no pages, so the
    /// page must exist. Even x and y keep both levels aligned: 64 becomes 32 exactly. The blit
    /// reads the full image, so the read binding may move to the half only after it.
    /// </summary>
    public override void Copy(object target, int width, int height, int page, int x, int y)
    {
        var from = (Target)target;
        Bind(0, Gl.TextureArray, _pages);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, from.Buffer);
        Gl.CopyTexSubImage3D(Gl.TextureArray, 0, x, y, page, 0, 0, width, height);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, from.HalfBuffer);
        Gl.BlitFramebuffer(0, 0, width, height, 0, 0, width / 2, height / 2, Gl.ColourBuffer, Gl.Linear);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, from.HalfBuffer);
        Gl.CopyTexSubImage3D(Gl.TextureArray, 1, x / 2, y / 2, page, 0, 0, width / 2, height / 2);
    }

    public void Dispose()
    {
        int* textures = stackalloc int[] { _pages, _palette, _lights }, buffers = stackalloc int[] { _vertices, _indices };
        int array = _array;
        _materials.Dispose();
        Gl.DeleteTextures(3, textures);
        Gl.DeleteBuffers(2, buffers);
        Gl.DeleteVertexArrays(1, &array);
    }

    /// <summary>
    /// An array texture cannot grow in place, so this makes a new one and copies the old layers
    /// across on the graphics side. The count must not be below the old one, or the copy would
    /// write to layers that do not exist.
    /// </summary>
    private void MakePages(int count)
    {
        int old = _pages;
        int oldCount = _pageCount;
        _pages = MakeTexture(Gl.TextureArray, 0, Gl.LinearMipmapNearest);
        _pageCount = count;
        Gl.TexParameter(Gl.TextureArray, Gl.MaxLevel, TexturePages.Levels);
        // Bias towards the larger mip level: it looks crisp, the smaller one blurred.
        Gl.TexParameterF(Gl.TextureArray, Gl.LevelBias, -0.5f);
        // Levels 0 to Levels must all have storage, or the mipmap filter makes the texture
        // incomplete and it cannot be sampled.
        for (int i = 0; i <= TexturePages.Levels; i++)
            Gl.TexImage3D(
                Gl.TextureArray, i, Gl.Rgba8, TexturePages.PageSize >> i,
                TexturePages.PageSize >> i, count, 0, Gl.Rgba, Gl.UnsignedByte, null);
        if (oldCount == 0)
            return;

        int buffer = MakeFramebuffer();
        Gl.BindFramebuffer(Gl.ReadFramebuffer, buffer);
        for (int page = 0; page < oldCount; page++)
            for (int i = 0; i <= TexturePages.Levels; i++)
            {
                Gl.FramebufferTextureLayer(Gl.ReadFramebuffer, Gl.ColourAttachment0, old, i, page);
                // Writes to the texture bound on the active unit, still the new one from
                // MakeTexture; a bind in between would misdirect the copy.
                Gl.CopyTexSubImage3D(Gl.TextureArray, i, 0, 0, page, 0, 0, TexturePages.PageSize >> i, TexturePages.PageSize >> i);
            }

        Gl.BindFramebuffer(Gl.ReadFramebuffer, 0);
        Gl.DeleteFramebuffers(1, &buffer);
        Gl.DeleteTextures(1, &old);
    }

    // Lit areas brighten and dim unevenly. More than three flashes a second could cause a seizure, so it stays below two.
    private static float Flicker()
    {
        // The product of the sines is a mix of waves at 9 - 2.9 = 6.1 and 9 + 2.9 = 11.9 radians a
        // second. The faster makes 11.9 / 2π, about 1.9 cycles a second, so the two speeds must
        // add up to less than 4π, about 12.5, and t must run in real seconds. Before clamping the
        // value spans at most -0.4 to 1.4, so it rests at the ends at times.
        double t = Clock.UnscaledNow;
        return (float)Math.Clamp(0.5 + 0.9 * Math.Sin(t * 9) * Math.Sin(t * 2.9 + 1), 0, 1);
    }

    /// <summary>
    /// Renders the light map at half the view's size, or as one white pixel, meaning unlit, when
    /// there is no darkness or no light. That pixel's state leaves out the view, so moving the
    /// camera then redraws nothing. Colours are not part of the state because the map holds only
    /// the shape of the light.
    /// </summary>
    private void DrawLights(Atmosphere atmosphere, in View view)
    {
        (int Width, int Height) size = (atmosphere.Night.A > 0 || atmosphere.Dullness > 0) && atmosphere.Lights.Count > 0
            ? (Math.Max((int)view.Pixels.Width / 2, 1), Math.Max((int)view.Pixels.Height / 2, 1))
            : (1, 1);
        (View, int LightsVersion, Atmosphere atmosphere) state = (size == (1, 1) ? default : view, atmosphere.LightsVersion, atmosphere);
        if (_lightSize == size && _lightState == state)
            return;
        Bind(2, Gl.Texture2D, _lights);
        if (_lightSize != size)
            Gl.TexImage2D(Gl.Texture2D, 0, Gl.R8, size.Width, size.Height, 0, Gl.Red, Gl.UnsignedByte, null);
        _lightSize = size;
        _lightState = state;

        Gl.BindFramebuffer(Gl.Framebuffer, _lightBuffer);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColourAttachment0, Gl.Texture2D, _lights, 0);
        Gl.Viewport(0, 0, size.Width, size.Height);
        Gl.ClearColour(1, 1, 1, 1);
        Gl.Clear(Gl.ColourBuffer);
        _spots.Clear();
        foreach (LightSpot light in atmosphere.Lights)
            AddSpot(light, view.World);
        if (_spots.QuadCount == 0)
            return;
        Prepare();
        // Multiplies what is there by each spot, so overlapping lights add up smoothly in whatever
        // order: two that leave 0.5 each leave 0.25.
        Gl.BlendFunc(Gl.Zero, Gl.SourceColour);
        Send(_spots);
        Draw(_spot, 0, _spots.QuadCount, view);
    }

    private void AddSpot(LightSpot light, Rect seen)
    {
        const float Slant = 0.72f;
        // A circle seen at a slant: radius 100 reaches 100 sideways and 72 up and down.
        var reach = new Vector2(light.Radius, light.Radius * Slant);
        var place = Rect.FromCorners(light.Position - reach, light.Position + reach);
        if (!place.Overlaps(seen))
            return;
        uint data = Vertex.PackData(0, (byte)(Math.Clamp(light.Hardness / 5, 0, 1) * 255), 0, 0);
        uint strength = Colour.White.WithAlpha(light.Strength).Packed;
        Span<Vertex> corners = _spots.Next(Shading.Plain);
        // Corners go round the quad, as the indices in Send require. The second pair runs from -1
        // to 1, so its length is 0 at the centre and 1 on the ellipse's edge.
        corners[0] = new Vertex(new Vector2(place.X, place.MaxY), new Vector2(-1, 1), strength, data);
        corners[1] = new Vertex(place.Max, Vector2.One, strength, data);
        corners[2] = new Vertex(new Vector2(place.MaxX, place.Y), new Vector2(1, -1), strength, data);
        corners[3] = new Vertex(place.Min, -Vector2.One, strength, data);
    }

    private static void Draw(ShaderProgram program, int first, int count, in View view)
    {
        // Maps the view's world rectangle to GL's -1 to 1. For a width of 200 centred on 50, the
        // scale is 0.01 and the shift -0.5, so x = 150 gives 1 and x = -50 gives -1.
        Vector2 scale = new Vector2(2) / view.World.Size, shift = -(view.World.Centre * scale);
        // Textures store their top row first, so render targets are drawn upside down.
        if (view.Target is not null)
            (scale.Y, shift.Y) = (-scale.Y, -shift.Y);
        program.Use();
        program.Set("view", scale.X, scale.Y, shift.X, shift.Y);
        Gl.DrawElements(Gl.Triangles, count * 6, Gl.UnsignedInt, (void*)((nint)first * 6 * sizeof(uint)));
    }

    private void Aim(in View view)
    {
        Rect place = view.Pixels;
        int x = (int)MathF.Round(place.X), y = (int)MathF.Round(place.Y);
        // Rounds the edges, not the size, so that adjoining views meet without a gap: 10.4 to 20.6
        // becomes 10 to 21, and the next starts at 21. In a target y is then mirrored: 30 high at
        // 10 of 100 goes to 60.
        int width = (int)MathF.Round(place.MaxX) - x, height = (int)MathF.Round(place.MaxY) - y;
        if (view.Target is { } target)
            y = target.Height - y - height;
        Gl.BindFramebuffer(Gl.Framebuffer, view.Target?.Texture is Target t ? t.Buffer : 0);
        Gl.Viewport(x, y, width, height);
        Gl.Scissor(x, y, width, height);
        Prepare();
    }

    // Other code that draws into the window may have changed this GL state.
    private void Prepare()
    {
        Gl.Enable(Gl.Blend);
        Gl.Disable(Gl.CullFace);
        Gl.Disable(Gl.DepthTest);
        Gl.Disable(Gl.ScissorTest);
        Gl.BindVertexArray(_array);
        Bind(1, Gl.Texture2D, _palette);
        Bind(0, Gl.TextureArray, _pages);
    }

    /// <summary>
    /// Needs _array bound, as Prepare leaves it, because the index upload goes to that array's
    /// buffer. Vertices are replaced on each call.
    /// </summary>
    private void Send(DrawList list)
    {
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        fixed (Vertex* data = list.Vertices)
            Gl.BufferData(Gl.ArrayBuffer, (nint)list.QuadCount * 4 * Vertex.Size, data, Gl.StreamDraw);
        if (list.QuadCount <= _indexCount)
            return;

        // The indices are the same for every list, so they are rebuilt only to grow: one quad
        // makes room for 8192, and 10000 quads for 20000. The second quad gets 4, 5, 6, 4, 6, 7.
        _indexCount = Math.Max(list.QuadCount, 4096) * 2;
        uint[] indices = new uint[_indexCount * 6];
        for (uint i = 0, corner = 0; i < indices.Length; i += 6, corner += 4)
        {
            indices[i] = corner;
            indices[i + 1] = corner + 1;
            indices[i + 2] = corner + 2;
            indices[i + 3] = corner;
            indices[i + 4] = corner + 2;
            indices[i + 5] = corner + 3;
        }
        fixed (uint* data = indices)
            Gl.BufferData(Gl.ElementArrayBuffer, (nint)indices.Length * sizeof(uint), data, Gl.StaticDraw);
    }

    private static void Bind(int unit, int kind, int texture)
    {
        Gl.ActiveTexture(Gl.Texture0 + unit);
        Gl.BindTexture(kind, texture);
    }

    /// <summary>
    /// Leaves the texture bound and its unit active, so that the caller can allocate storage at
    /// once. A texture without mip levels needs a plain filter as smaller.
    /// </summary>
    private static int MakeTexture(int kind, int unit, int smaller)
    {
        int texture = Make(Gl.GenTextures);
        Bind(unit, kind, texture);
        Gl.TexParameter(kind, Gl.MinFilter, smaller);
        Gl.TexParameter(kind, Gl.MagFilter, Gl.Linear);
        Gl.TexParameter(kind, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameter(kind, Gl.WrapT, Gl.ClampToEdge);
        return texture;
    }

    private static (int Buffer, int Texture) MakeTarget(int width, int height)
    {
        int texture = MakeTexture(Gl.Texture2D, 3, Gl.Linear), buffer = MakeFramebuffer();
        Gl.TexImage2D(Gl.Texture2D, 0, Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.UnsignedByte, null);
        Gl.BindFramebuffer(Gl.Framebuffer, buffer);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColourAttachment0, Gl.Texture2D, texture, 0);
        return (buffer, texture);
    }

    private static int MakeFramebuffer() => Make(Gl.GenFramebuffers);

    private static int Make(delegate* unmanaged<int, int*, void> make)
    {
        int made = 0;
        make(1, &made);
        return made;
    }

    private static void Turn(byte[] pixels, int row)
    {
        // Swaps rows from the outside inwards through one spare row. With an odd number of rows,
        // top meets bottom at the middle one, which stays.
        byte[] kept = new byte[row];
        for (int top = 0, bottom = pixels.Length - row; top < bottom; top += row, bottom -= row)
        {
            Buffer.BlockCopy(pixels, top, kept, 0, row);
            Buffer.BlockCopy(pixels, bottom, pixels, top, row);
            Buffer.BlockCopy(kept, 0, pixels, bottom, row);
        }
    }
}
