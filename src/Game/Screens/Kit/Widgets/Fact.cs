using Engine;
using Engine.Interface;

/// <summary>An icon with a line of text, and a softer one below it.</summary>
public sealed class Fact : Component
{
    internal Image Icon = null!;
    internal Label Title = null!, Note = null!;

    /// <summary>Left offset of the text.</summary>
    internal float TextLeft = 54;

    public Fact Show(string icon, string title, string note = "")
    {
        Icon.Sprite = Kit.FindPicture(icon);
        Title.Text = Utils.Localize(title) ?? "";
        Note.Text = Utils.Localize(note) ?? "";
        bool hasNote = Note.Text.Length > 0;
        Note.Owner.SetActive(hasNote);
        Title.Fill(TextLeft, 0, 4, hasNote ? 20 : 0);
        Note.Fill(TextLeft, 22, 4, 0);
        return this;
    }
}
