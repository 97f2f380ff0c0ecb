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
}
