using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using SkiaSharp;

namespace Content.Tests.Art;

public class PictureTests
{
    private const string Table = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="-40 -40 80 80">
        <g id="top" transform="scale(2)"><rect x="-8" y="-8" width="16" height="8" fill="#D39A5E" data-paint="wood" data-tone="deep"/></g>
        <g id="crumbs"><rect x="-40" y="-40" width="80" height="80" fill="#FFFFFF" opacity=".5"/></g>
        <g id="lamp" display="none"><rect x="0" y="0" width="4" height="4" fill="#FFFFFF"/></g>
        </svg>
        """;

    [Fact]
    public void Picture_is_trimmed_and_keeps_its_origin()
    {
        Picture picture = Paint(Table, (painter, drawing) => painter.Art(drawing.Group("top")));

        // 32 x 16 drawing units at 2 pixels per 4 units, with the bottom edge on the origin.
        Assert.Equal((16, 8, -8, -8), (picture.Width, picture.Height, picture.Left, picture.Top));
        Assert.Equal(new Vector2(-4, 0), picture.Min);
        Assert.Equal(SKColor.Parse("#D39A5E"), PixelAt(picture, -1, -1));
    }

    [Fact]
    public void Outlines_go_round_parts_and_holes()
    {
        Picture ring = Paint(
            """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 80">
            <path d="M0 0H80V80H0Z M20 20V60H60V20Z" fill="#D39A5E"/><rect x="30" y="30" width="2" height="2" fill="#D39A5E"/>
            </svg>
            """,
            (painter, drawing) => painter.Art(drawing.Root));

        Vector2[] around = [new(0, 0), new(0, 40), new(40, 0), new(40, 40)], hole = [new(10, 10), new(10, 30), new(30, 10), new(30, 30)];
        Assert.Equal(
            [around, hole],
            OutlineTracer.Trace(ring).Select(static outline => outline.OrderBy(one => one.X).ThenBy(one => one.Y).ToArray()));
    }

    [Fact]
    public void Outline_width_is_independent_of_the_group_scale()
    {
        Picture picture = Paint(Table, (painter, drawing) => painter.Shell(drawing.Root, 4));

        // Two pixels more on every side; half-transparent and hidden elements get no outline.
        Assert.Equal((20, 12, -10, -10), (picture.Width, picture.Height, picture.Left, picture.Top));
        Assert.Equal(Tones.Ink, PixelAt(picture, -8, -1));
    }

    [Fact]
    public void Paint_is_found_by_name_and_tone()
    {
        var look = new ContentBuilder.Pictures.PaintOptions { Paints = new Dictionary<string, SKColor> { ["wood.deep"] = SKColors.Teal } };
        Picture picture = Paint(Table, (painter, drawing) => painter.Art(drawing.Group("top"), look));
        Assert.Equal(SKColors.Teal, PixelAt(picture, 0, -4));
    }

    [Fact]
    public void Hidden_group_is_painted_when_asked_for()
    {
        Assert.Equal(2, Paint(Table, (painter, drawing) => painter.Art(drawing.Group("lamp"))).Width);
    }

    [Theory]
    [InlineData("""<svg viewBox="0 0 9 9"><text>Hi</text></svg>""",
        "thing.svg, line 1: <text> is not used in drawings; turn it into a path")]
    [InlineData("<svg viewBox=\"0 0 9 9\">\n<rect fill=\"blu\"/></svg>", "thing.svg, line 2: \"blu\" is no colour")]
    [InlineData("""<svg viewBox="0 0 9 9"><use href="#leg"/></svg>""", "thing.svg, line 1: \"#leg\" is used here, but nothing has that id")]
    public void Broken_drawing_reports_the_error_and_its_location(string svg, string message)
    {
        Assert.Equal(message, Assert.Throws<ContentException>(() => SvgReader.Read("thing.svg", svg)).Message);
    }

    private static Picture Paint(string svg, Action<SvgPainter, Drawing> paint)
    {
        using var painter = new SvgPainter(pixelsPerUnit: 2);
        paint(painter, SvgReader.Read("thing.svg", svg));
        return painter.Finish();
    }

    private static SKColor PixelAt(Picture picture, int x, int y)
    {
        int i = ((y - picture.Top) * picture.Width + x - picture.Left) * 4;
        byte[] p = picture.Pixels;
        return new SKColor(p[i], p[i + 1], p[i + 2], p[i + 3]);
    }
}
