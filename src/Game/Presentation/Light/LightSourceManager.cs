using Engine;

/// <summary>The lights of the house.</summary>
public partial class LightSourceManager : Component
{
    public static bool IsNight => !GameSystem.AIIsDayTime();

    /// <summary>For players who play at night: the island's day is half a day off.</summary>
    public static bool ReverseDayNight
    {
        get => GameSave.Settings?.reverseDayNight == true;
        set
        {
            if (GameSave.Settings is not { } settings)
                return;
            settings.reverseDayNight = value;
            GameSave.SaveSettings();
        }
    }

    /// <param name="room">As the switch beside its door is called.</param>
    public static void ToggleSwitch(string room)
    {
    }
}
