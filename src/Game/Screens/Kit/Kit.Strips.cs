using System.Numerics;
using Engine;
using Engine.Interface;
using UI.Store;

public static partial class Kit
{
    /// <summary>
    /// A list that scrolls sideways, with an arrow outside each end. Give it the size of the cells that are seen at once. A cell may
    /// reach a little beyond its place.
    /// </summary>
    /// <param name="columns">How many are seen at once.</param>
    public static StoreScroller Strip(int columns, int rows, float cellWidth, float cellHeight, float spacing)
    {
        StoreScroller strip = Make<StoreScroller>("Strip");
        strip.Columns = columns;
        strip.Rows = rows;
        strip.Cell = new Vector2(cellWidth, cellHeight);
        strip.Spacing = spacing;
        strip.Margin = new Vector2(MathF.Max(0, spacing - 5), 26);
        ScrollView view = strip.ScrollRect = Make<ScrollView>("Scroll");
        view.IsHorizontal = view.IsClamped = true;
        view.IsVertical = false;
        view.Owner.Add<RectMask>();
        view.Owner.Add<Block>().Colour = Colour.Clear;
        view.Content = Group().Named("Content").At(0, 0, 0, 0);
        return strip.With(
            view.With(view.Content).Fill(-strip.Margin.X, -strip.Margin.Y, -strip.Margin.X, -strip.Margin.Y),
            strip.LeftButton = StripArrow(-1).Named("Previous").Pin(0, 0.5f, -55, 0, 42, 46),
            strip.RightButton = StripArrow(1).Named("Next").Pin(1, 0.5f, 55, 0, 42, 46));
    }

    /// <summary>The household's coins, kept up to date. 34 high.</summary>
    public static Panel Coins()
    {
        Panel pill = Pill("coin", out Label value);
        pill.Owner.Add(new CoinCounter { Label = value });
        return pill;
    }

    /// <summary>A countdown; set its end time. 30 high.</summary>
    /// <param name="text">A text key with "[value]" for the time left; empty shows the time alone.</param>
    public static StoreTimer Countdown(string text = "FurnitureStoreNewItems")
    {
        Panel pill = Timer(out Label time);
        var timer = new StoreTimer { Label = time, Text = text };
        pill.Owner.Add(timer);
        return timer;
    }

    private static ScrollButtonEvents StripArrow(int direction) => Arrow(direction).Owner.Add<ScrollButtonEvents>();
}
