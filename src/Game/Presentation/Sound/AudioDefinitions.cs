/// <summary>The table "Audio": every sound, and how many can be heard at once.</summary>
public sealed class AudioDefinitions
{
    public List<SoundDefinition> def = [];
    public int UI_Count = 4;
    public int Alert_Count = 2;
    public int Normal_Count = 25;
    public int Ambient_Count = 5;
}
