using System.Collections;
using Engine;

/// <summary>Loads a bundle and then, on another thread, a scene's description. It ends early without the bundle.</summary>
public sealed class LoadNumerator(Routine download, string bundleName, string assetName) : IEnumerator
{
    private Task<object?>? m_Request;

    public object? Current => null;

    public bool IsDone => m_Request is { IsCompleted: true };

    public float Progress => IsDone ? 1 : 0;

    public bool MoveNext()
    {
        if (m_Request is not null || !download.IsDone)
            return !IsDone;
        if (AssetBundleManager.GetAssetBundle(bundleName) is not { } bundle)
            return false;
        m_Request = Task.Run(() => BundleAssets.Read(bundle, assetName, typeof(string)));
        return true;
    }

    public void Reset() => throw new NotSupportedException("Start a new load instead.");
}
