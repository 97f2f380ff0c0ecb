using Engine;
using Engine.Interface;

public static partial class Kit
{
    /// <summary>A ribbon whose text is set later.</summary>
    public static Panel Banner(out Label text, float centreX, float y, float width, Colour? colour = null) =>
        Ribbon("", centreX, y, width, colour).With((text = TitleOn(colour ?? Theme.Coral)).Fill(20, 0, 20, 0));
}
