namespace Screens;

/// <summary>The stack of open windows.</summary>
public partial class ScreenManager : Singleton<ScreenManager>
{
    public T GetScreenInstance<T>() where T : AbstractScreen => throw new InvalidOperationException($"Prefab not found for type {typeof(T)}");
}
