/// <summary>The player's settings.</summary>
public class SettingsDefinition
{
    public float music = 0.66f;
    public float sfx = 1;
    public bool hq;
    public bool reverseDayNight;
}
