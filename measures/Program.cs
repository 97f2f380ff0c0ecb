using System.Diagnostics;
using System.Reflection;

// Every class named ...Measures has a static Run() that gives (name, ratio, limit) one by one. Each runs in a process of its
// own, so that no measure depends on the heap and the caches that another has left.
const string Alone = "--alone";
const int OverALimit = 3;
IEnumerable<Type> classes = Assembly.GetExecutingAssembly().GetTypes()
    .Where(type => type.Name.EndsWith("Measures", StringComparison.Ordinal))
    .OrderBy(type => type.Name, StringComparer.Ordinal);
if (args is [Alone, string className])
    return Measure(classes.Single(type => type.Name == className)) ? 0 : OverALimit;

string wanted = args.FirstOrDefault() ?? "";
string[] chosen = [.. classes.Select(type => type.Name).Where(name => name.Contains(wanted, StringComparison.OrdinalIgnoreCase))];
if (chosen.Length == 0)
{
    Console.Error.WriteLine($"No measure is called \"{wanted}\". There are: "
        + string.Join(", ", classes.Select(type => type.Name.Replace("Measures", "", StringComparison.Ordinal))) + ".");
    return 2;
}

string[] failed = [.. chosen.Where(name => !Holds(name))];
Console.WriteLine(failed.Length == 0 ? "All measures are within their limits." : $"Over a limit, or failed: {string.Join(", ", failed)}");
return failed.Length == 0 ? 0 : 1;

// A machine that was busy elsewhere for a moment looks like slow work; but only slow work is slow again.
static bool Holds(string className)
{
    int result = MeasureInOwnProcess(className);
    if (result == OverALimit)
    {
        Console.WriteLine($"Once more: {className}");
        result = MeasureInOwnProcess(className);
    }

    return result == 0;
}

static int MeasureInOwnProcess(string className)
{
    using var child = Process.Start("dotnet", [Assembly.GetExecutingAssembly().Location, Alone, className]);
    child.WaitForExit();
    return child.ExitCode;
}

static bool Measure(Type type)
{
    if (type.GetMethod("Run", BindingFlags.Static | BindingFlags.Public)?.Invoke(null, null)
        is not IEnumerable<(string, double, double)> measures)
        throw new InvalidOperationException($"{type.Name} needs a static method Run that returns (name, ratio, limit).");
    bool allHold = true;
    foreach ((string name, double ratio, double limit) in measures)
    {
        allHold &= ratio <= limit;
        Console.WriteLine($"{(ratio > limit ? "OVER" : "ok  ")} {ratio,7:0.00} of {limit,5:0.00}  {name}");
    }

    return allHold;
}
