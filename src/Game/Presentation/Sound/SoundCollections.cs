/// <summary>The pools of sources. A sound never waits for a source of another pool.</summary>
public enum SoundCollections
{
    SC_MUSIC = 0,
    SC_UI = 1,
    SC_ALERT = 2,
    SC_NORMAL = 3,
    SC_AMBIANT = 4,
}
