using Engine;

/// <summary>The lights of the house.</summary>
public partial class LightSourceManager : Component
{
    public static bool IsNight => !GameSystem.AIIsDayTime();

    /// <param name="room">As the switch beside its door is called.</param>
    public static void ToggleSwitch(string room)
    {
    }
}
