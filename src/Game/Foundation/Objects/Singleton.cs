using Engine;

/// <summary>Base for components with one instance per scene. It finds the existing instance and never creates one.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    protected static T? instance;

    static Singleton() => Statics.OnReset(() => instance = null);

    /// <summary>The instance, or null, which is logged. Check <see cref="IsNotNull"/> first where it may be missing.</summary>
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
