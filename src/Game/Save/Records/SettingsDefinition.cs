/// <summary>The player's settings: <see cref="GameSave.Settings"/>. They are saved with the household.</summary>
public class SettingsDefinition
{
    public float music = 0.66f;
    public float sfx = 1;
    public bool hq;
    public bool reverseDayNight;
}
