using System.Text;

namespace Engine.Window;

/// <summary>A linked vertex and fragment shader, and its inputs.</summary>
internal sealed unsafe class ShaderProgram
{
    private readonly int _id;
    private readonly Dictionary<string, int> _inputs = [];

    /// <param name="outputs">The names of the two outputs of a shader that uses dual-source blending.</param>
    public ShaderProgram(string vertex, string fragment, params ReadOnlySpan<string> outputs)
    {
        _id = Gl.CreateProgram();
        int first = Compile(Gl.VertexShader, vertex), second = Compile(Gl.FragmentShader, fragment);
        Gl.AttachShader(_id, first);
        Gl.AttachShader(_id, second);
        for (int i = 0; i < outputs.Length; i++)
            fixed (byte* name = Encoding.ASCII.GetBytes(outputs[i] + "\0"))
                Gl.BindFragDataLocationIndexed(_id, 0, i, name);
        Gl.LinkProgram(_id);
        Gl.DeleteShader(first);
        Gl.DeleteShader(second);
        int isLinked = 0;
        Gl.GetProgram(_id, Gl.LinkStatus, &isLinked);
        if (isLinked == 0)
            throw new InvalidOperationException("A shader can't be linked: " + ReadLog(Gl.GetProgramInfoLog, _id));
        Use();
        Set("pages", 0);
        Set("palette", 1);
        Set("lights", 2);
    }

    public void Use() => Gl.UseProgram(_id);

    public void Set(string input, int value)
    {
        if (Find(input) is var place and >= 0)
            Gl.Uniform1I(place, value);
    }

    public void Set(string input, float x, float y, float z, float w)
    {
        float* values = stackalloc float[4] { x, y, z, w };
        if (Find(input) is var place and >= 0)
            Gl.Uniform4F(place, 1, values);
    }

    private int Find(string input)
    {
        if (_inputs.TryGetValue(input, out int place))
            return place;
        fixed (byte* name = Encoding.ASCII.GetBytes(input + "\0"))
            return _inputs[input] = Gl.GetUniformLocation(_id, name);
    }

    private static int Compile(int kind, string source)
    {
        int shader = Gl.CreateShader(kind);
        fixed (byte* text = Encoding.ASCII.GetBytes("#version 330 core\n" + source + "\0"))
        {
            byte* line = text;
            Gl.ShaderSource(shader, 1, &line, null);
        }

        Gl.CompileShader(shader);
        int isCompiled = 0;
        Gl.GetShader(shader, Gl.CompileStatus, &isCompiled);
        return isCompiled != 0
            ? shader
            : throw new InvalidOperationException("A shader can't be compiled: " + ReadLog(Gl.GetShaderInfoLog, shader));
    }

    private static string ReadLog(delegate* unmanaged<int, int, int*, byte*, void> read, int id)
    {
        byte* text = stackalloc byte[2048];
        int length = 0;
        read(id, 2048, &length, text);
        return Encoding.ASCII.GetString(text, length);
    }
}
