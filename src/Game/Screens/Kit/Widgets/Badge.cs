using Engine;
using Engine.Interface;

/// <summary>Counts what is new, up to 99.</summary>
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

    /// <summary>Tells of something new that can't be counted.</summary>
    public void ShowMark()
    {
        Owner.SetActive(true);
        Label.Text = "!";
    }
}
