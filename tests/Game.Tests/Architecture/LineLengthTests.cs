/*
 * Reads all source files in parallel and fails with the place of each line that is over the limit.
 */
namespace Game.Tests.Architecture;

public sealed class LineLengthTests
{
    private const int Columns = 140;

    [Fact]
    public void No_line_of_code_is_longer_than_the_style_allows()
    {
        // Index counts from 0 and editors from 1, hence the + 1.
        string[] tooLong =
        [
            .. from file in SourceCode.AllFiles.AsParallel()
               from line in File.ReadLines(file).Index()
               where line.Item.Length > Columns
               select $"{Path.GetRelativePath(SourceCode.Root, file)}:{line.Index + 1}",
        ];
        Assert.True(tooLong.Length == 0, $"""
            Lines end at {Columns} columns. Wrap these:
            {string.Join('\n', tooLong)}
            """);
    }
}
