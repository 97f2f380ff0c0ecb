/*
 * Holds OpenGL's functions as raw function pointers, with the constants that are passed to them.
 * Load copies the pointers out of variables that the windowing library filled for itself when it
 * opened the window, so both sides call the same driver functions in the same context. Until Load
 * has run the fields are null, and a call through one brings down the process; GlDevice's
 * constructor therefore calls Load before its first GL call. After that the fields are shared
 * state that callers invoke directly. A GL call that fails raises no exception: GL only records an
 * error, which GetError reports.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Window;

/// <summary>The OpenGL calls that we use, loaded through the library that opened the window.</summary>
internal static unsafe class Gl
{
    /// <summary>
    /// GL declares these parameters unsigned, but the 32 bits passed are the same, so int saves
    /// casts at the calls. Texture0 is a base to which a unit's number is added: unit 2 is 0x84C0 +
    /// 2 = 0x84C2. ColourBuffer and StencilBuffer are bits that can be joined in one Clear.
    /// </summary>
    public const int
        Triangles = 0x0004, Zero = 0, One = 1, SourceColour = 0x0300, OneMinusSourceAlpha = 0x0303, SecondSourceColour = 0x88F9,
        Blend = 0x0BE2, CullFace = 0x0B44, DepthTest = 0x0B71, ScissorTest = 0x0C11, UnpackAlignment = 0x0CF5, PackAlignment = 0x0D05,
        Texture2D = 0x0DE1, TextureArray = 0x8C1A, Texture0 = 0x84C0, UnsignedByte = 0x1401, UnsignedInt = 0x1405, Float = 0x1406,
        Red = 0x1903, Rgba = 0x1908, Rgba8 = 0x8058, R8 = 0x8229, Nearest = 0x2600, Linear = 0x2601, LinearMipmapNearest = 0x2701,
        MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, ClampToEdge = 0x812F, MaxLevel = 0x813D, LevelBias = 0x8501,
        ArrayBuffer = 0x8892, ElementArrayBuffer = 0x8893, StreamDraw = 0x88E0, StaticDraw = 0x88E4,
        StencilTest = 0x0B90, StencilBuffer = 0x0400, Equal = 0x0202, Always = 0x0207, Keep = 0x1E00, Replace = 0x1E01,
        VertexShader = 0x8B31, FragmentShader = 0x8B30, CompileStatus = 0x8B81, LinkStatus = 0x8B82,
        Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, ColourAttachment0 = 0x8CE0, ColourBuffer = 0x4000;

    /// <summary>
    /// Nothing checks these signatures against the driver: a wrong number or size of parameters
    /// still compiles and then corrupts the call. A GL enum, object name or location is passed as
    /// int, a boolean as byte, and a buffer's size or an attribute's offset as nint, which is as
    /// wide as a pointer.
    /// </summary>
    public static delegate* unmanaged<int, void> Enable;
    public static delegate* unmanaged<int, void> Disable;
    public static delegate* unmanaged<int, void> ActiveTexture;
    public static delegate* unmanaged<int, void> CompileShader;
    public static delegate* unmanaged<int, void> LinkProgram;
    public static delegate* unmanaged<int, void> UseProgram;
    public static delegate* unmanaged<int, void> BindVertexArray;
    public static delegate* unmanaged<int, void> EnableVertexAttribArray;
    public static delegate* unmanaged<int, void> DisableVertexAttribArray;
    public static delegate* unmanaged<int, int, int, void> StencilFunc, StencilOp;
    public static delegate* unmanaged<int, void> DeleteShader;
    public static delegate* unmanaged<int, void> Clear;
    public static delegate* unmanaged<int, int, void> BindTexture;
    public static delegate* unmanaged<int, int, void> BindBuffer;
    public static delegate* unmanaged<int, int, void> BindFramebuffer;
    public static delegate* unmanaged<int, int, void> AttachShader;
    public static delegate* unmanaged<int, int, void> BlendFunc;
    public static delegate* unmanaged<int, int, void> PixelStore;
    public static delegate* unmanaged<int, int, void> Uniform1I;
    public static delegate* unmanaged<int, int, int, int, void> BlendFuncSeparate, Viewport, Scissor;
    public static delegate* unmanaged<float, float, float, float, void> ClearColour;
    /// <summary>
    /// The Gen and Delete calls take a count and a pointer to that many object names. Gen writes
    /// them and Delete reads them; the common shape lets GlDevice.Make work with whichever Gen
    /// field it is given. Delete skips a name of 0.
    /// </summary>
    public static delegate* unmanaged<int, int*, void> GenTextures;
    public static delegate* unmanaged<int, int*, void> GenBuffers;
    public static delegate* unmanaged<int, int*, void> GenVertexArrays;
    public static delegate* unmanaged<int, int*, void> GenFramebuffers;
    public static delegate* unmanaged<int, int*, void> DeleteTextures;
    public static delegate* unmanaged<int, int*, void> DeleteFramebuffers;
    public static delegate* unmanaged<int, int*, void> DeleteBuffers;
    public static delegate* unmanaged<int, int*, void> DeleteVertexArrays;
    public static delegate* unmanaged<int, int, int, void> TexParameter;
    public static delegate* unmanaged<int, int, float, void> TexParameterF;
    /// <summary>
    /// Acts on the texture bound to the active unit, so a bind must come first. Null pixels reserve
    /// storage whose content is undefined until something is written there.
    /// </summary>
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexImage2D;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexSubImage2D;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, int, void*, void> TexImage3D;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void*, void> TexSubImage3D;
    /// <summary>
    /// Reads from the framebuffer bound as ReadFramebuffer. The arguments are kind, level, then x,
    /// y and layer to write, then x, y, width and height to read.
    /// </summary>
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, int, void> CopyTexSubImage3D;
    /// <summary>
    /// The size is in bytes. GL has copied the data when the call returns, so the caller's memory
    /// need stay pinned only that long.
    /// </summary>
    public static delegate* unmanaged<int, nint, void*, int, void> BufferData;
    /// <summary>
    /// With an index buffer bound, the pointer is no address but a byte offset into that buffer: 24
    /// starts at the seventh 32-bit index.
    /// </summary>
    public static delegate* unmanaged<int, int, int, void*, void> DrawElements;
    /// <summary>
    /// The byte argument says whether integers are scaled: with 1, an unsigned byte of 255 reaches
    /// the shader as 1.0. VertexAttribIPointer has no such switch because it hands integers over
    /// unchanged. Both remember the buffer that is bound to ArrayBuffer at the time of the call.
    /// </summary>
    public static delegate* unmanaged<int, int, int, byte, int, nint, void> VertexAttribPointer;
    public static delegate* unmanaged<int, int, int, int, nint, void> VertexAttribIPointer;
    public static delegate* unmanaged<int, int> CreateShader;
    public static delegate* unmanaged<int> CreateProgram;
    public static delegate* unmanaged<int, int, byte**, int*, void> ShaderSource;
    public static delegate* unmanaged<int, int, int*, void> GetShader, GetProgram;
    public static delegate* unmanaged<int, int, int*, byte*, void> GetShaderInfoLog, GetProgramInfoLog;
    /// <summary>
    /// Gives -1 for a name that the linked program does not use; setting a uniform at -1 does
    /// nothing. The name must end in a zero byte.
    /// </summary>
    public static delegate* unmanaged<int, byte*, int> GetUniformLocation;
    /// <summary>
    /// Takes effect when the program is next linked, so it must come before LinkProgram. Its third
    /// argument, 0 or 1, picks the blend input that the shader's output feeds; SecondSourceColour
    /// reads input 1.
    /// </summary>
    public static delegate* unmanaged<int, int, int, byte*, void> BindFragDataLocationIndexed;
    public static delegate* unmanaged<int, int, float*, void> Uniform4F;
    public static delegate* unmanaged<int, int, int, int, int, void> FramebufferTexture2D, FramebufferTextureLayer;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> BlitFramebuffer;
    public static delegate* unmanaged<int, int, int, int, int, int, void*, void> ReadPixels;
    public static delegate* unmanaged<int> GetError;

    /// <summary>Needs an open window.</summary>
    public static void Load()
    {
        // This must be the same copy of the library that opened the window, since only that copy's
        // variables have been filled.
        nint library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
        Enable = (delegate* unmanaged<int, void>)Find("Enable");
        Disable = (delegate* unmanaged<int, void>)Find("Disable");
        ActiveTexture = (delegate* unmanaged<int, void>)Find("ActiveTexture");
        CompileShader = (delegate* unmanaged<int, void>)Find("CompileShader");
        LinkProgram = (delegate* unmanaged<int, void>)Find("LinkProgram");
        UseProgram = (delegate* unmanaged<int, void>)Find("UseProgram");
        BindVertexArray = (delegate* unmanaged<int, void>)Find("BindVertexArray");
        EnableVertexAttribArray = (delegate* unmanaged<int, void>)Find("EnableVertexAttribArray");
        DisableVertexAttribArray = (delegate* unmanaged<int, void>)Find("DisableVertexAttribArray");
        StencilFunc = (delegate* unmanaged<int, int, int, void>)Find("StencilFunc");
        StencilOp = (delegate* unmanaged<int, int, int, void>)Find("StencilOp");
        DeleteShader = (delegate* unmanaged<int, void>)Find("DeleteShader");
        Clear = (delegate* unmanaged<int, void>)Find("Clear");
        BindTexture = (delegate* unmanaged<int, int, void>)Find("BindTexture");
        BindBuffer = (delegate* unmanaged<int, int, void>)Find("BindBuffer");
        BindFramebuffer = (delegate* unmanaged<int, int, void>)Find("BindFramebuffer");
        AttachShader = (delegate* unmanaged<int, int, void>)Find("AttachShader");
        BlendFunc = (delegate* unmanaged<int, int, void>)Find("BlendFunc");
        // Find needs GL's own name, with the type suffix that the field leaves out.
        PixelStore = (delegate* unmanaged<int, int, void>)Find("PixelStorei");
        Uniform1I = (delegate* unmanaged<int, int, void>)Find("Uniform1i");
        BlendFuncSeparate = (delegate* unmanaged<int, int, int, int, void>)Find("BlendFuncSeparate");
        Viewport = (delegate* unmanaged<int, int, int, int, void>)Find("Viewport");
        Scissor = (delegate* unmanaged<int, int, int, int, void>)Find("Scissor");
        ClearColour = (delegate* unmanaged<float, float, float, float, void>)Find("ClearColor");
        GenTextures = (delegate* unmanaged<int, int*, void>)Find("GenTextures");
        GenBuffers = (delegate* unmanaged<int, int*, void>)Find("GenBuffers");
        GenVertexArrays = (delegate* unmanaged<int, int*, void>)Find("GenVertexArrays");
        GenFramebuffers = (delegate* unmanaged<int, int*, void>)Find("GenFramebuffers");
        DeleteTextures = (delegate* unmanaged<int, int*, void>)Find("DeleteTextures");
        DeleteFramebuffers = (delegate* unmanaged<int, int*, void>)Find("DeleteFramebuffers");
        DeleteBuffers = (delegate* unmanaged<int, int*, void>)Find("DeleteBuffers");
        DeleteVertexArrays = (delegate* unmanaged<int, int*, void>)Find("DeleteVertexArrays");
        TexParameter = (delegate* unmanaged<int, int, int, void>)Find("TexParameteri");
        TexParameterF = (delegate* unmanaged<int, int, float, void>)Find("TexParameterf");
        TexImage2D = (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("TexImage2D");
        TexSubImage2D = (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("TexSubImage2D");
        TexImage3D = (delegate* unmanaged<int, int, int, int, int, int, int, int, int, void*, void>)Find("TexImage3D");
        TexSubImage3D = (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void*, void>)Find("TexSubImage3D");
        CopyTexSubImage3D = (delegate* unmanaged<int, int, int, int, int, int, int, int, int, void>)Find("CopyTexSubImage3D");
        BufferData = (delegate* unmanaged<int, nint, void*, int, void>)Find("BufferData");
        DrawElements = (delegate* unmanaged<int, int, int, void*, void>)Find("DrawElements");
        VertexAttribPointer = (delegate* unmanaged<int, int, int, byte, int, nint, void>)Find("VertexAttribPointer");
        VertexAttribIPointer = (delegate* unmanaged<int, int, int, int, nint, void>)Find("VertexAttribIPointer");
        CreateShader = (delegate* unmanaged<int, int>)Find("CreateShader");
        CreateProgram = (delegate* unmanaged<int>)Find("CreateProgram");
        ShaderSource = (delegate* unmanaged<int, int, byte**, int*, void>)Find("ShaderSource");
        GetShader = (delegate* unmanaged<int, int, int*, void>)Find("GetShaderiv");
        GetProgram = (delegate* unmanaged<int, int, int*, void>)Find("GetProgramiv");
        GetShaderInfoLog = (delegate* unmanaged<int, int, int*, byte*, void>)Find("GetShaderInfoLog");
        GetProgramInfoLog = (delegate* unmanaged<int, int, int*, byte*, void>)Find("GetProgramInfoLog");
        GetUniformLocation = (delegate* unmanaged<int, byte*, int>)Find("GetUniformLocation");
        BindFragDataLocationIndexed = (delegate* unmanaged<int, int, int, byte*, void>)Find("BindFragDataLocationIndexed");
        Uniform4F = (delegate* unmanaged<int, int, float*, void>)Find("Uniform4fv");
        FramebufferTexture2D = (delegate* unmanaged<int, int, int, int, int, void>)Find("FramebufferTexture2D");
        FramebufferTextureLayer = (delegate* unmanaged<int, int, int, int, int, void>)Find("FramebufferTextureLayer");
        BlitFramebuffer = (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Find("BlitFramebuffer");
        ReadPixels = (delegate* unmanaged<int, int, int, int, int, int, void*, void>)Find("ReadPixels");
        GetError = (delegate* unmanaged<int>)Find("GetError");

        // The export is a variable that holds the function's address, not the function itself,
        // hence the extra read through the pointer. "Enable" is looked up as "glad_glEnable".
        // GetExport throws if the library has no such variable, but a function that the driver
        // lacks comes back as null and shows only when it is called.
        void* Find(string name) => *(void**)NativeLibrary.GetExport(library, "glad_gl" + name);
    }
}
