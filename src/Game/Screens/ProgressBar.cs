using Engine;

public partial class ProgressBar : Component
{
    private float _percent;

    /// <summary>From 0 to 1.</summary>
    public float percent
    {
        get => Math.Clamp(_percent, 0, 1);
        set => _percent = value;
    }
}
