/*
 * Builds tiny content folders with the plans step and checks either the JSON in the resulting
 * bundle or the problems reported. The constructor writes the clips, furniture and thoughts that
 * the rows refer to, and Build adds the rows and runs the builder. A test has to call Build before
 * it opens the bundle, because that call creates it.
 */
using ContentBuilder.Building;
using ContentBuilder.Plans;
using Engine.Assets;
using Newtonsoft.Json.Linq;

namespace Content.Tests.Plans;

public sealed class PlansStepTests : IDisposable
{
    /// <summary>
    /// Relies on the fixtures below: Nod has to be a clip, and the thoughts need a text for
    /// BehaviorMakeTea, since a row with "free" must have a thought.
    /// </summary>
    private const string Tea =
        "MakeTea | free=300 age=5-12 hunger>=40 gap=60 | go Stove,Sink/40; Nod 2~1; -hunger 10~5 paid; add Sub-Drink-NE\n";
    /// <summary>
    /// The braces make one plan for each entry, and $1 stands for the entry's number, so
    /// Sub-Drink-NE nods for 2 and Sub-Drink-SW for 4.
    /// </summary>
    private const string Drink = "Sub-Drink-{NE=2,SW=4} | sick | Nod $1\n";

    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public PlansStepTests()
    {
        // Nod is the one clip that doesn't loop, which the error about a clip ending too early
        // needs. The others exist only as SW, so asking for NE finds no view from behind.
        Write("art/clips/clips.json", """{"Nod": {"length": 1, "loop": false}, "Wave SW": LOOP, "Eat SW": LOOP, "Read SW": LOOP}"""
            .Replace("LOOP", """{"length": 1, "loop": true, "holds": []}""", StringComparison.Ordinal));
        // Sit belongs to both animals and Dig only to the cat, so a plan for pets may use the
        // first but not the second.
        Write("art/pets/clips.json", """{"Cat": {"Dig SW": LOOP, "Sit SW": LOOP}, "Dog": {"Sit SW": LOOP}}"""
            .Replace("LOOP", """{"length": 1, "loop": true}""", StringComparison.Ordinal));
        // The chair can be named by its type or by its state, and the errors about "Chair" and
        // "Cushion" come from names that aren't a single piece's own.
        Write("objects/furniture/TeakChair.json", """{"type": "Chair", "footprint": [8, 8], "states": [{"id": "Cushion"}]}""");
        // The key with a 2 at its end is a second text for the same thought; plans are expected to
        // list both.
        Write("texts/thoughts.tsv", "key\ttext\tnote\nBehaviorMakeTea\tTea!\t\nBehaviorMakeTea2\tI am thirsty\t\n");
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Short_rows_expand_to_complete_plans()
    {
        Assert.Empty(Build(Tea + Drink));
        using var bundle = Bundle.Open("plans", Path.Combine(_folder, "built", "plans"));
        var plans = JArray.Parse(bundle.ReadText("genPlans")!);
        Assert.Equal(["MakeTea", "Sub-Drink-NE", "Sub-Drink-SW"], plans.Select(plan => (string)plan["id"]!));

        // This is Sub-Drink-SW, whose $1 is 4.
        Assert.Equal(4, (int)plans[2]["steps"]![0]!["data"]!["time"]!);

        // The highest age in the row, 12, is expected as 13, because maxAgeReq is the first age
        // that no longer fits; the other numbers arrive as written.
        JToken tea = plans[0], needs = tea["requirements"]!;
        Assert.Equal(
            (300, 5, 13, 40, 60),
            ((int)needs["likelihood"]!,
                (int)needs["minAgeReq"]!,
                (int)needs["maxAgeReq"]!,
                (int)needs["minHunger"]!,
                (int)needs["cooldown"]!));
        // Six steps come from four written ones: "gap" puts the start of the cooldown in front,
        // and the plan's thought adds the label after it.
        Assert.Equal(
            ["start cooldown", "set behavior label", "go", "play anim", "decrease hunger", "insert plan"],
            tea["steps"]!.Select(step => (string)step["action"]!));
        Assert.Equal("BehaviorMakeTea,BehaviorMakeTea2", (string)tea["steps"]![1]!["data"]!["miscStr"]!);
        Assert.Equal(["Stove", "Sink"], tea["steps"]![2]!["data"]!["objectTarget"]!.Select(target => (string)target!));
    }

    [Fact]
    public void Whole_numbers_are_written_as_such()
    {
        // The value must appear as -2 and not as -2.0. The test looks at the raw text because
        // reading it as a number would hide the difference.
        Assert.Empty(Build("Drink | sick | Nod 1 skipStepCount=-2\n"));
        using var bundle = Bundle.Open("plans", Path.Combine(_folder, "built", "plans"));
        Assert.Contains("\"skipStepCount\":-2}", bundle.ReadText("genPlans"), StringComparison.Ordinal);
    }

    [Fact]
    public void What_people_learn_of_a_plan_has_the_same_bounds_in_each_place()
    {
        // The line with == starts a second set, House2, in which the copied plan keeps everything
        // but its likelihood.
        Assert.Empty(Build(Tea + Drink + "== House2\ncopy MakeTea | free=60\n"));
        using var bundle = Bundle.Open("plans", Path.Combine(_folder, "built", "plans"));
        JToken[] places = [.. new[] { "genPlans", "House2plans" }.Select(set => JArray.Parse(bundle.ReadText(set)!)[0]["requirements"]!)];
        Assert.Equal([300, 60], places.Select(needs => (int)needs["likelihood"]!));
        // The likelihoods are 300 and 60, yet both copies must carry the same bounds, so these
        // can't be worked out from each copy's own likelihood alone.
        Assert.All(places, needs => Assert.Equal((10, 1900), ((int)needs["minLikelihood"]!, (int)needs["maxLikelihood"]!)));
    }

    [Fact]
    public void A_thought_is_drawn_from_all_texts_of_its_key()
    {
        Assert.Empty(Build("A | | think BehaviorMakeTea"));
        using var bundle = Bundle.Open("plans", Path.Combine(_folder, "built", "plans"));
        // The written step is the last one, whatever the builder puts before it.
        JToken step = JArray.Parse(bundle.ReadText("genPlans")!)[0]["steps"]!.Last!;
        Assert.Equal("BehaviorMakeTea,BehaviorMakeTea2", (string)step["data"]!["miscStr"]!);
    }

    [Theory]
    [InlineData("A | | Yodel 3", "line 1: there is no clip \"Yodel\"")]
    [InlineData("A | | slide miscInt=3", "line 1: there is no clip \"\"")]
    [InlineData("A | | Wave 30; Nod 8~4", "line 1: \"Nod\" is over after 1 of 12 seconds; take a clip that goes on")]
    [InlineData("A | | Wave NE 2", "line 1: \"Wave SW\" has no view from behind")]
    [InlineData("A | | Nod 3\nA | | Nod 3", "line 2: the plan \"A\" is there twice")]
    [InlineData("A | | add B", "line 1: A goes on with \"B\", which isn't there")]
    [InlineData("A | | @Ponder", "line 1: nobody can decide \"@Ponder\"")]
    [InlineData("A | rich | Nod 3", "line 1: nothing is called \"rich\" here; the words are in plans/README.md")]
    [InlineData("A | type=alarm,sorow | Nod 3", "line 1: \"sorow\" is no type of plan; it can be work, alarm, sorrow, computer, cooking")]
    [InlineData("A | hunger>=0 | Nod 3", "line 1: \"hunger>=0\" is never asked for: 0 means no bound")]
    [InlineData("A | | forget plans; Nod 3", "line 1: A: nothing after \"forget plans\" would ever run")]
    [InlineData("A | free=300 | Nod 3", "line 1: A needs a thought: \"BehaviorA\" in texts/thoughts.tsv, or a step \"think\"")]
    [InlineData("A | pet | carry Book", "line 1: A is run by pets, which don't know \"carry\"")]
    [InlineData("A | pet | Sit,Dig 2", "line 1: A is run by pets, which don't know \"Dig\"")] // not every kind has it
    [InlineData("A | petstoo | Nod 2", "line 1: A is run by pets, which don't know \"Nod\"")]
    [InlineData("A | petstoo | add B\nB | | @HavingAMeal", "line 2: B is run by pets, which don't know \"@HavingAMeal\"")]
    [InlineData(
        "A | | sit Chair", "line 1: A: several pieces can be meant by \"Chair\"; choose one with \"find\", then write \"planObject\"")]
    [InlineData(
        "A | | on Cushion", "line 1: A: several pieces can be meant by \"Cushion\"; choose one with \"find\", then write \"planObject\"")]
    [InlineData("A | | carry Pie; drop; Eat 3", "line 1: A: the fork is empty; "
        + "write \"carry\" before \"Eat\", or say on which side of a laid table, as in \"Eat NE\"")]
    [InlineData("A | | carry Book; Read 3", "line 1: A: the hands are full; write \"drop\" before \"Read\"")]
    [InlineData("A | Nod 3", "line 1: a row has three columns: ids | needs | steps")]
    public void Errors_are_reported_with_their_line(string text, string problem) =>
        Assert.Equal(["plans/all.plans, " + problem], Build(text));

    /// <summary>
    /// Writes the rows as the only plans file, which is why the expected messages begin with
    /// plans/all.plans, and returns the problems as text; an empty list means that the build went
    /// through. The output goes to "built" inside the same temporary folder, so Dispose removes it
    /// as well.
    /// </summary>
    private IReadOnlyList<string> Build(string plans)
    {
        Write("plans/all.plans", plans);
        return [.. new Builder(new ContentFolder(_folder), Path.Combine(_folder, "built"), PlansStep.All)
            .Build()
            .Problems.Select(problem => problem.ToString())];
    }

    private void Write(string name, string text)
    {
        string path = Path.Combine(_folder, name);
        // Names may contain folders that don't exist yet; for those that do, this does nothing.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
