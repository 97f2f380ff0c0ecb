using Newtonsoft.Json;

namespace ContentBuilder.Importing;

/// <summary>Turns the lists and maps of an authoring project into JSON. What the project lacks comes out empty.</summary>
internal static class Importer
{
    public static string Describe(string project, TextWriter log)
    {
        var things = new CarryObjCreate(project, log);
        var all = new
        {
            sounds = things.GenerateSoundJson(),
            carried = things.LoadCarryObjects(),
            pickups = things.LoadPickupObjects(),
            furniture = new InteractiveObjectSetup(project, log).Build(),
        };
        return JsonConvert.SerializeObject(all, Formatting.Indented);
    }

    /// <summary>File names without their extensions, in order.</summary>
    public static List<string> NamesIn(string folder, string pattern, Func<string, bool>? isWanted = null) =>
    [
        .. (Directory.Exists(folder) ? Directory.GetFiles(folder, pattern) : [])
            .Where(file => isWanted?.Invoke(file) ?? true)
            .Select(static file => Path.GetFileNameWithoutExtension(file))
            .Order(StringComparer.Ordinal),
    ];

    /// <summary>Trimmed.</summary>
    public static string[] LinesOf(string file) => File.Exists(file) ? [.. File.ReadLines(file).Select(static line => line.Trim())] : [];
}
