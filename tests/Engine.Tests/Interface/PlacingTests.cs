using System.Numerics;
using Engine.Drawing;
using Engine.Interface;

namespace Engine.Tests.Interface;

public sealed class PlacingTests : InterfaceTest
{
    [Theory]
    [InlineData(ScreenMatch.Expand, 0, 1920, 720, 1)]
    [InlineData(ScreenMatch.Shrink, 0, 1920, 720, 1.5)]
    [InlineData(ScreenMatch.WidthOrHeight, 0, 2560, 720, 2)]
    [InlineData(ScreenMatch.WidthOrHeight, 1, 2560, 720, 1)]
    [InlineData(ScreenMatch.WidthOrHeight, 0.5, 2560, 720, 1.5)]
    public void The_scale_follows_the_screen(ScreenMatch match, float share, float width, float height, float scale)
    {
        CanvasScaler scaler = Root.Get<CanvasScaler>()!;
        scaler.ScreenMatch = match;
        scaler.Match = share;
        Assert.Equal(scale, scaler.ScaleFor(new Vector2(width, height)), 4);
    }

    [Fact]
    public void Anchors_pin_a_rectangle_to_its_parents_edges()
    {
        var outer = (RectTransform)Put<Block>(100, 50, 400, 200).Transform;
        var inner = (RectTransform)Put<Block>(0, 0, 10, 10, outer.Owner).Transform;
        inner.AnchorMin = new Vector2(0, 1);
        inner.AnchorMax = new Vector2(1, 1);
        inner.Pivot = new Vector2(0.5f, 1);
        inner.OffsetMin = new Vector2(20, -40);
        inner.OffsetMax = new Vector2(-30, -10);
        Assert.Equal(new Rect(-80, 110, 350, 30), inner.WorldRect);

        outer.SizeDelta = new Vector2(600, 200);
        outer.AnchoredPosition = Vector2.Zero;
        Assert.Equal(new Rect(-280, 60, 550, 30), inner.WorldRect);

        inner.Position = new Vector3(0, 0, 3);
        Assert.Equal(new Vector3(0, 0, 3), inner.Position);
        Assert.Equal(new Vector2(550, 30), inner.Size);
    }

    [Fact]
    public void A_row_distributes_its_space_and_a_column_grows_with_its_texts()
    {
        StackLayout row = Put<StackLayout>(0, 0, 400, 100);
        row.Spacing = 10;
        row.Padding = new Padding(10);
        row.FillsHeight = true;
        RectTransform[] parts = [Part(100, 0), Part(50, 1), Part(50, 3)];
        Layouts.RebuildNow((RectTransform)row.Transform);
        Assert.Equal(
            [new Rect(-190, -40, 100, 80), new Rect(-80, -40, 90, 80), new Rect(20, -40, 170, 80)],
            parts.Select(p => p.WorldRect));

        parts[1].Owner.SetActive(false);
        Tick(2);
        Assert.Equal(new Rect(-80, -40, 270, 80), parts[2].WorldRect);

        StackLayout column = Put<StackLayout>(0, 0, 200, 10);
        column.IsVertical = true;
        column.Owner.Add<SizeFitter>();
        Label label = Put<Label>(0, 0, 1, 1, column.Owner);
        label.Format = label.Format with { Wraps = true };
        label.Text = "one two three four five six seven eight nine ten eleven twelve";
        Tick(2);
        float tall = ((RectTransform)column.Transform).Height;
        Assert.Equal(label.Layout.Height, tall, 1);
        Assert.True(label.Layout.LineCount > 2);
        label.Text = "one";
        Tick(2);
        Assert.True(((RectTransform)column.Transform).Height < tall / 2);

        RectTransform Part(float width, float flexible)
        {
            LayoutElement element = Put<LayoutElement>(0, 0, 1, 1, row.Owner);
            element.Preferred = new Vector2(width, 20);
            element.Flexible = new Vector2(flexible, -1);
            return (RectTransform)element.Transform;
        }
    }

    [Fact]
    public void A_grid_fills_its_rows_from_the_upper_left()
    {
        GridLayout grid = Put<GridLayout>(0, 0, 250, 200);
        grid.Cell = new Vector2(100, 40);
        grid.Spacing = new Vector2(10, 5);
        RectTransform[] cells = Enumerable.Range(0, 3).Select(_ => (RectTransform)Put<Block>(0, 0, 1, 1, grid.Owner).Transform).ToArray();
        Tick();
        Tick();
        Assert.Equal(
            [new Rect(-125, 60, 100, 40), new Rect(-15, 60, 100, 40), new Rect(-125, 15, 100, 40)],
            cells.Select(c => c.WorldRect));
    }

    [Theory]
    [InlineData(0, false, 0, 100 * 100)]
    [InlineData(45, false, 0, 100 * 100)]
    [InlineData(0, false, 30, 100 * 100 - 30 * 30 * (4 - MathF.PI))]
    [InlineData(0, true, 0, 100 * 100 * MathF.PI / 4)]
    public void A_mask_clips_overflowing_children(float angle, bool isOval, float radius, float area)
    {
        RectMask mask = Put<RectMask>(0, 0, 100, 100);
        mask.IsOval = isOval;
        mask.CornerRadius = radius;
        mask.Owner.Get<Block>()!.Colour = Colour.Clear;
        mask.Transform.LocalAngles = new Vector3(0, 0, angle);
        Put<Block>(30, 0, 400, 400, mask.Owner);
        var list = new DrawList();
        Canvas.PaintAll(list);
        Assert.InRange(Area(list), area * 0.99f, area * 1.001f);
    }

    private static float Area(DrawList list)
    {
        float area = 0;
        for (int i = 0; i < list.Vertices.Length; i += 4)
            for (int k = 0; k < 4; k++)
            {
                Vector2 a = list.Vertices[i + k].Position, b = list.Vertices[i + (k + 1) % 4].Position;
                area += (a.X * b.Y - a.Y * b.X) / 2;
            }

        return MathF.Abs(area);
    }
}
