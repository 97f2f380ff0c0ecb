using System.Reflection;

// Every class named ...Measures has a static Run() that gives (name, ratio, limit) one by one.
string wanted = args.FirstOrDefault() ?? "";
int over = 0;
foreach (Type type in Assembly.GetExecutingAssembly().GetTypes().OrderBy(t => t.Name, StringComparer.Ordinal))
{
    if (!type.Name.EndsWith("Measures", StringComparison.Ordinal) || !type.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase))
        continue;
    if (type.GetMethod("Run", BindingFlags.Static | BindingFlags.Public)?.Invoke(null, null)
        is not IEnumerable<(string, double, double)> measures)
        throw new InvalidOperationException($"{type.Name} needs a static method Run that returns (name, ratio, limit).");
    foreach ((string name, double ratio, double limit) in measures)
    {
        bool isOver = ratio > limit;
        over += isOver ? 1 : 0;
        Console.WriteLine($"{(isOver ? "OVER" : "ok  ")} {ratio,7:0.00} of {limit,5:0.00}  {name}");
    }
}

Console.WriteLine(over == 0 ? "All measures are within their limits." : $"{over} over the limit.");
return over == 0 ? 0 : 1;
