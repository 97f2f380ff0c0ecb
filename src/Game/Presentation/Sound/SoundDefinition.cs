/// <summary>One sound of the table "Audio".</summary>
public sealed class SoundDefinition
{
    public string name = "";
    public string id = "";

    /// <summary>For the player's own music: its folder.</summary>
    public string info = "";

    /// <summary>An asset, or a file of the player when <see cref="useWWW"/> is set.</summary>
    public string FilePath = "";

    /// <summary>Follows the music volume and reports its end.</summary>
    public bool Music;

    public bool ForcePreLoad;

    /// <summary>Whether to play once the clip has loaded; otherwise the sound is skipped if it isn't loaded yet.</summary>
    public bool WaitForLoad = true;

    public bool useWWW;

    /// <summary>The pool whose sources play it: see <see cref="SoundCollections"/>.</summary>
    public int Collection = (int)SoundCollections.SC_NORMAL;

    /// <summary>Sounds that share this name are interchangeable variants.</summary>
    public string EffectCollection = "";

    // Randomized each time the sound plays.
    public float MinimumVolume;
    public float MaximumVolume = 1;
    public float MinimumPitch = 1;
    public float MaximumPitch = 1;
    public float MinimumPan;
    public float MaximumPan;

    /// <summary>A sound may take a busy source from one of equal or lower priority.</summary>
    public int Priority;

    public bool Loop;

    // Distance falloff of a positional sound: it starts at "dropat" and changes by "dropoff" per unit.
    public float DropoffVolume = 0.01f;
    public float DropatVolume = 256;
    public float DropoffPitch = -1;
    public float DropatPitch;
    public float DropoffCutoff;
    public float DropatCutoff;
    public float DropoffPanning = 10;
    public float DropatPanning = 0.1f;
}
