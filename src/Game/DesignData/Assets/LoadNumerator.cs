using System.Collections;
using Engine;

/// <summary>A load that a routine can wait for. The wait also ends if the load fails.</summary>
public abstract class LoadNumerator : IEnumerator
{
    public object? Current => null;

    public abstract bool IsDone { get; }

    public float Progress => IsDone ? 1 : 0;

    public bool MoveNext() => !IsDone && Advance();

    public void Reset() => throw new NotSupportedException("Start a new load instead.");

    /// <returns>False if the load has failed.</returns>
    protected abstract bool Advance();

    /// <summary>Loads a bundle and then, on another thread, a scene's description.</summary>
    public sealed class SceneLoad(Component caller, string bundleName, string assetName) : LoadNumerator
    {
        private readonly Routine _download = caller.StartRoutine(AssetBundleManager._DownloadAssetBundle(bundleName));
        private Task<object?>? m_Request;

        public override bool IsDone => m_Request is { IsCompleted: true };

        protected override bool Advance()
        {
            if (m_Request is not null || !_download.IsDone)
                return true;
            if (AssetBundleManager.GetAssetBundle(bundleName) is not { } bundle)
                return false;
            m_Request = Task.Run(() => BundleAssets.Read(bundle, assetName, typeof(string)));
            return true;
        }
    }
}
