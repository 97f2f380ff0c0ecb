using Engine;

/// <summary>Everything that can be heard.</summary>
public partial class SoundController : Component
{
    private static SoundController? s_instance;

    public static bool Exists() => s_instance != null;

    /// <summary>Begins once the design data is there.</summary>
    public static void Initialize()
    {
        if (s_instance != null)
            EventManager.Audio.OnSoundControllerReady();
        else
            Log.Error("SoundController instance not found!");
    }

    public static void PlayMusic(string id)
    {
    }

    public static void PlayEffect(string effect)
    {
    }

    public static SoundSource? PlayEffect(string effect, System.Numerics.Vector3 position, SceneObject? listener, bool keep_updated, bool ignoreLoc) => null;

    protected override void OnWake()
    {
        s_instance = this;
        World.Keep(Owner);
    }

    protected override void OnRemoved() => s_instance = null;

    public static void Play(string name)
    {
    }
}
