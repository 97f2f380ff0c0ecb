/// <summary>Something on the map of a trip that moves while it is used.</summary>
public partial class AnimatedObject : InteractiveObject
{
    /// <summary>Shows all its parts again, at rest.</summary>
    public void Init()
    {
    }
}
