using Engine.Interface;
using Engine.Text;

/// <summary>The bar of all loading screens: a cat walks along with the progress.</summary>
internal static class LoadingBar
{
    /// <param name="status">Says below the bar what is being done.</param>
    public static ProgressBar Create(out Label status)
    {
        Image cat = Kit.Picture("title_cat").Pin(0.5f, 0, 0, 0, 122, 112);
        cat.Transform.LocalScale = new(-1, 1, 1);
        RectTransform walker = Kit.Group(cat).Named("Cat").Pin(0, 1, 0, 102, 122, 112);
        walker.Pivot = new(0.5f, 1);
        walker.Owner.Add<CatWalk>().Body = cat.Rect();

        ProgressBar bar = Kit.Bar(Theme.Mustard, 34).Named("LoadingBar");
        status = Kit.Title("", 22).Outlined().Named("Text").Pin(0.5f, 0, 0, -46, 880, 34);
        bar.pointer = walker;
        return bar.With(walker, status);
    }

    /// <summary>Shows one tip after the other.</summary>
    public static Label Tip()
    {
        Label tip = Kit.Text("", 18, align: TextAlign.Centre).Outlined();
        tip.Owner.Add(new TipsDisplay { text = tip });
        return tip;
    }
}
