using System.Text;

namespace Engine;

/// <summary>
/// The terminal or whatever else takes the program's output. If it can't, such as a full disk, the program goes on without it.
/// </summary>
public sealed class Terminal : TextWriter
{
    private readonly TextWriter _output;

    internal Terminal(TextWriter output) => _output = output;

    public override Encoding Encoding => _output.Encoding;

    /// <summary>Takes over all that is printed.</summary>
    public static void Begin()
    {
        Console.SetOut(new Terminal(Console.Out));
        Console.SetError(new Terminal(Console.Error));
    }

    public override void Write(char value) => Write(value.ToString());

    public override void Write(string? value)
    {
        try
        {
            _output.Write(value);
        }
        catch (IOException)
        {
            // There is nowhere to tell it.
        }
    }
}
