using Engine;

/// <summary>Base of components of which a scene holds one. It finds the one that is there and never makes one.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    protected static T? instance;

    static Singleton() => Statics.OnReset(() => instance = null);

    /// <summary>The one object, or none, which is logged: ask <see cref="IsNotNull"/> first where it may be missing.</summary>
    public static T Instance
    {
        get
        {
            if (instance != null)
                return instance!;
            instance = World.Find<T>();
            if (instance == null)
            {
                string message = $"An instance of {typeof(T).FullName} is needed in scene, but there is none.";
                CrashReporter.Log(message);
                Log.Error(message);
            }

            return instance!;
        }
    }

    public static bool IsNotNull() => instance != null || World.Find<T>() != null;

    public static bool IsNull() => !IsNotNull();
}
