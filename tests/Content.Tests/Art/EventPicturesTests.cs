using ContentBuilder.Art;
using ContentBuilder.Building;
using ContentBuilder.Tables;

namespace Content.Tests.Art;

public sealed class EventPicturesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("events", "TheStorm")]
    [InlineData("resort-stories", "ResortChoir")]
    public void An_event_without_a_picture_is_named_with_its_line(string texts, string id)
    {
        var content = new ContentFolder(Path.Combine(Repository.Root, "content"));
        int line = Array.FindIndex(content.ReadText($"texts/{texts}.tsv").Split('\n'), row => row.StartsWith($"eEvent{id}Title")) + 1;
        // Without the step for the pictures, there are none.
        Assert.Contains(
            $"texts/{texts}.tsv, line {line}: there is no picture in art/stages/island-events.tsv for the event \"{id}\"",
            new Builder(content, _folder, [new TextsStep()]).Build().Problems);
    }

    [Fact]
    public void What_only_some_events_show_must_be_hidden_from_the_others()
    {
        string stages = Directory.CreateDirectory(Path.Combine(_folder, "art", "stages")).FullName;
        File.WriteAllText(Path.Combine(stages, "people.json"), "{}");
        File.WriteAllText(Path.Combine(stages, "pages.json"), "{}");
        File.WriteAllText(
            Path.Combine(stages, "gate.svg"),
            """<svg viewBox="0 0 8 5"><g id="frog"><rect width="1" height="1" fill="#77A462"/></g></svg>""");
        File.WriteAllText(
            Path.Combine(stages, "island-events.tsv"), "picture\tlight\tcloseup\tevents\tshows\ngate\tday\t1 1 2 2\tTheVisitor\tfrog\n");

        Assert.Contains(
            "art/stages/island-events.tsv, line 2: \"frog\" isn't hidden in the drawing, so other events show it, too",
            new Builder(new ContentFolder(_folder), Path.Combine(_folder, "built"), [new StageStep()]).Build().Problems);
    }
}
