using Engine;
using Engine.Interface;

/// <summary>The kind of condition that a chip shows.</summary>
public enum ChipTone { Good, Bad, Tired, Plain }

/// <summary>A condition in a word, with its icon. As wide as its text.</summary>
public sealed class Chip : Component
{
    private static readonly (Colour Cloth, Colour Text)[] s_tones =
    [
        (Colour.Parse("#DDEFC6"), Colour.Parse("#41692F")), (Colour.Parse("#F6C3BE"), Colour.Parse("#8A3B4A")),
        (Colour.Parse("#D8CBEC"), Colour.Parse("#5C4580")), (Theme.Sand, Theme.Ink),
    ];

    internal Image Icon = null!;
    internal Label Label = null!;

    public Chip Show(string text, string icon, ChipTone tone)
    {
        Label.Text = Utils.Localize(text) ?? "";
        Icon.Sprite = Kit.FindPicture(icon);
        Icon.Owner.SetActive(Icon.Sprite is not null);
        (Colour cloth, Label.Colour) = s_tones[(int)tone];
        Owner.Get<Panel>()!.Surface = Surfaces.Box(cloth, 14);
        return this;
    }
}
