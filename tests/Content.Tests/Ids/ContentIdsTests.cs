/*
 * Checks the id strings in the game's source against the names that the content build has written
 * to disk, without running the game. The sources are compiled in memory into a CodeIndex, IdTracer
 * gathers the literals that belong to one kind of id, and each is looked up among the names of
 * that kind. The second theory runs the same tracing on small snippets, so a failure there points
 * to the tracer, and a failure in the first to an id or to content that needs building again.
 */
using ContentBuilder.Building;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Newtonsoft.Json;

namespace Content.Tests.Ids;

/// <summary>
/// Every string in the game's code that can reach a parameter marked [ContentId], or is compared with an id, names something in the
/// built content.
/// </summary>
public sealed class ContentIdsTests
{
    /// <summary>An object's answer in place of a plan when it has arranged everything itself, and the step of somebody idle.</summary>
    private static readonly string[] s_placeholders = ["LOGIC_IGNORE", "nothing"];

    /// <summary>
    /// The index doesn't depend on the kind of id, so the cases share one compilation, made when
    /// the first of them asks for it.
    /// </summary>
    private static readonly Lazy<CodeIndex> s_game = new(() => Compile(GameSources()));

    [Theory]
    [InlineData("plan")]
    [InlineData("step")]
    [InlineData("item")]
    [InlineData("room")]
    [InlineData("goal")]
    [InlineData("sprite")]
    public void Ids_in_the_code_exist_in_the_content(string kind)
    {
        HashSet<string> ids = [.. ContentNames().Where(name => name.Kind == kind).Select(name => name.Name)];
        IReadOnlySet<IdLiteral> literals = LiteralsOf(s_game.Value, kind);
        // A fragment such as "yes2" in plan + "yes2" can't be looked up whole, so it passes when
        // at least one id of the kind contains it. Other literals must equal an id exactly,
        // including case.
        string[] unknown =
        [
            .. from literal in literals
               where !s_placeholders.Contains(literal.Text)
               where literal.IsFragment ? !ids.Any(id => id.Contains(literal.Text, StringComparison.Ordinal)) : !ids.Contains(literal.Text)
               orderby literal.File, literal.Line
               select $"{literal.File}:{literal.Line}: no {kind} {(literal.IsFragment ? "contains" : "is called")} \"{literal.Text}\"",
        ];

        // With no literals at all, the list of unknown ones would be empty too and the test would
        // pass without having checked anything.
        Assert.NotEmpty(literals);
        Assert.True(unknown.Length == 0, string.Join('\n', unknown));
    }

    /// <summary>
    /// Each snippet becomes part of class C below, next to Run, whose parameter is marked, and Get,
    /// whose result is. The tracer must come back with exactly "yes1" and "yes2". The text "no"
    /// stands where it must not go, such as the other half of a tuple, another call of a shared
    /// helper or the fallback of a compared variable.
    /// </summary>
    [Theory]
    [InlineData("""void A(bool b) => Run(b ? "yes1" : "yes2");""")]
    [InlineData("""void A() => B("no", "yes1"); void B(string text, string plan) => Run(plan + "yes2");""")]
    [InlineData("""string Any(params string[] all) => all[0]; void A() { Run(Any("yes1", "yes2")); Any("no"); }""")]
    [InlineData("""readonly (string, string)[] _t = [("no", "yes1"), ("no", "yes2")]; C() { foreach (var (_, p) in _t) Run(p); }""")]
    [InlineData("""void A((string, string P)[] t) => Run(t.Select(x => x.P).First()); C() => A([("no", "yes1"), ("no", "yes2")]);""")]
    [InlineData("""void A(System.Func<bool, string> pick) => Run(pick(true)); C() => A(b => b ? "yes1" : "yes2");""")]
    [InlineData("""record R(string Text, string Plan); R _r = new("no", "yes1"); void A() => Run($"yes2{_r.Plan}");""")]
    [InlineData("""public virtual string P() => "yes1"; class D : C { public override string P() => "yes2"; } void A() => Run(P());""")]
    [InlineData("""readonly string[] _s = ["yes1", "yes2"]; bool A(string s) => s != "" && _s.Contains(s); void B() => A(Get());""")]
    [InlineData("""int A(string s) => s switch { "no" => 1, _ => 2 }; int B() => Get() switch { "yes1" or "yes2" => A("no"), _ => 2 };""")]
    [InlineData("""bool A(C? one) { string plan = one?.Get() ?? "no"; return plan is "yes1" || "yes2" == plan; }""")]
    public void Ids_are_traced_through_helpers_and_tables(string members)
    {
        string source = $$"""
            using System.Linq;
            class ContentIdAttribute(string kind) : System.Attribute;
            class C { void Run([ContentId("plan")] string id) { } [return: ContentId("plan")] string Get() => ""; {{members}} }
            """;
        Assert.Equal(["yes1", "yes2"], LiteralsOf(Compile([Parse(source, "")]), "plan").Select(literal => literal.Text).Order());
    }

    /// <summary>
    /// For a method the mark sits on its return value, for other symbols on the symbol itself. The
    /// attribute is recognised by its bare name, so the one declared in the snippets counts as
    /// well.
    /// </summary>
    private static IReadOnlySet<IdLiteral> LiteralsOf(CodeIndex code, string kind) =>
        IdTracer.Find(code, symbol =>
            (symbol is IMethodSymbol method ? method.GetReturnTypeAttributes() : symbol.GetAttributes()).Any(attribute =>
                attribute.AttributeClass?.Name == "ContentIdAttribute" && kind.Equals(attribute.ConstructorArguments[0].Value)));

    /// <summary>
    /// Reads what an earlier content build left in its cache folder; if the folder is missing, this
    /// throws instead of giving an empty list.
    /// </summary>
    private static IEnumerable<DefinedName> ContentNames() =>
        Directory.EnumerateFiles(Path.Combine(Repository.Root, "built", "content", ".cache"), "*.names")
            .SelectMany(file => JsonConvert.DeserializeObject<NameRegister>(File.ReadAllText(file))!.Defined);

    private static IEnumerable<SyntaxTree> GameSources()
    {
        string project = Path.Combine(Repository.Root, "src", "Game");
        // The separator at the end limits the match to obj itself; without it, a sibling folder
        // such as objects would be left out too.
        string generated = Path.Combine(project, "obj") + Path.DirectorySeparatorChar;
        // The generated global usings are kept because names from the namespaces they import
        // wouldn't resolve without them. The relative path is what the failure messages show.
        return from file in Directory.EnumerateFiles(project, "*.cs", SearchOption.AllDirectories).AsParallel()
               where !file.StartsWith(generated, StringComparison.Ordinal) || file.EndsWith("GlobalUsings.g.cs", StringComparison.Ordinal)
               select Parse(File.ReadAllText(file), Path.GetRelativePath(Repository.Root, file));
    }

    private static SyntaxTree Parse(string source, string path) =>
        CSharpSyntaxTree.ParseText(source, new CSharpParseOptions(LanguageVersion.Latest), path);

    private static CodeIndex Compile(IEnumerable<SyntaxTree> sources)
    {
        // The runtime lists the assemblies available to the test process in one string, joined by
        // the platform's path separator. The one named like this compilation is left out, or its
        // types would exist both as source and as a reference.
        IEnumerable<MetadataReference> libraries =
            from path in ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            where Path.GetFileName(path) != "Hearthvale.dll"
            select MetadataReference.CreateFromFile(path);
        return new CodeIndex(CSharpCompilation.Create("Hearthvale", sources, libraries));
    }
}
