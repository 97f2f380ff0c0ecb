using Engine;

/// <summary>Base for managers that every place has. It finds the existing instance and never creates one.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    private static readonly SceneInstance<T> s_instance = new();

    /// <summary>The instance, which must be there: a missing one is logged. Where it may be missing, ask <see cref="Present"/>.</summary>
    public static T Instance
    {
        get
        {
            if (Present is { } present)
                return present;
            string message = $"An instance of {typeof(T).FullName} is needed in scene, but there is none.";
            CrashReporter.Log(message);
            Log.Error(message);
            return null!;
        }
    }

    /// <summary>The instance, or null.</summary>
    public static T? Present => s_instance.Value ?? FindPresent();

    public static bool IsNotNull() => Present is not null;

    public static bool IsNull() => Present is null;

    /// <summary>Makes this the instance. Otherwise the first one found is.</summary>
    protected void BecomeInstance() => s_instance.Set((T)this);

    private static T? FindPresent()
    {
        if (World.Find<T>() is { } found)
            s_instance.Set(found);
        return s_instance.Value;
    }
}
