using Engine;
using Engine.Interface;

/// <summary>Shows a count of new items, up to 99.</summary>
public sealed class Badge : Component
{
    public Label Label { get; set; } = null!;

    public int Count
    {
        set
        {
            Owner.SetActive(value > 0);
            Label.Text = value > 99 ? "99+" : value.ToString();
        }
    }

    /// <summary>Shows a mark instead of a count.</summary>
    public void ShowMark()
    {
        Owner.SetActive(true);
        Label.Text = "!";
    }
}
