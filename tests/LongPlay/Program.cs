/*
 * Chooses a long play by the command line and returns its exit code, 0 only when no fault was
 * found. A lone number plays one family in this process. Without arguments, PlayAll starts this
 * program once for each family with just a seed, so that each child takes the path of the lone
 * number, and PlayBeside copies its output to a diary.
 */
using System.Diagnostics;
using System.Globalization;
using Harness.Generations;

// Without a seed, five families play side by side, each in a process of its own.
const int Families = 5, Generations = 3;
const double LongestDays = 60;

// The named modes stand before the lone seed, which would take "damage" for a number. Other
// shapes, such as "careless 5", fall through to PlayAll.
return args switch
{
    ["careless", var first, var steps] => CarelessRun.Play(Number(first), Number(steps)),
    ["careless"] => CarelessRun.PlayAll(),
    ["damage", var first, var starts] => DamageRun.Play(Number(first), Number(starts)),
    ["damage"] => DamageRun.PlayAll(),
    ["interrupted", .. var part] => InterruptedRun.Play(string.Join(' ', part)),
    [var seed] => Play(Number(seed)),
    _ => PlayAll(),
};

static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

static int Play(int seed)
{
    using var play = new FamilyPlay(seed, Console.Out);
    play.Run(Generations, LongestDays);
    foreach (Chapter chapter in play.Chapters)
        Console.WriteLine($"Seed {seed}: {chapter}");
    Console.WriteLine($"Seed {seed}: {play.Diary.Faults.Count} faults");
    // A family that dies out or stops early fails too, even without a fault.
    return play.Diary.Faults.Count == 0 && play.Chapters.Count == Generations ? 0 : 1;
}

static int PlayAll()
{
    string folder = Directory.CreateDirectory("built/diaries").FullName;
    Task<int>[] families =
        [.. Enumerable.Range(1, Families).Select(seed => Task.Run(() => PlayBeside(seed, Path.Combine(folder, $"{seed}.txt"))))];
    Task.WaitAll(families);
    Console.WriteLine($"The diaries lie in {folder}.");
    return families.Max(family => family.Result);
}

static int PlayBeside(int seed, string diary)
{
    var start = new ProcessStartInfo(Environment.ProcessPath!, [$"{seed}"]) { RedirectStandardOutput = true };
    using Process family = Process.Start(start)!;
    using StreamWriter output = File.CreateText(diary);
    output.AutoFlush = true;
    // Reading until the child closes its output comes before the wait, as a full pipe would block
    // the child for good.
    while (family.StandardOutput.ReadLine() is { } line)
    {
        output.WriteLine(line);
        if (line.StartsWith("Seed", StringComparison.Ordinal) || line.StartsWith("FAULT", StringComparison.Ordinal))
            Console.WriteLine(line);
    }

    family.WaitForExit();
    return family.ExitCode;
}
