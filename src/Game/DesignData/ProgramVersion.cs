using System.Reflection;

/// <summary>The version that the program was built as, always with three parts.</summary>
public static class ProgramVersion
{
    public static string Text { get; } = Assembly.GetExecutingAssembly().GetName().Version?.ToString(3) ?? "0.0.0";
}
