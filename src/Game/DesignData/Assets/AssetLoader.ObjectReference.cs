/*
 * Keeps one asset name's loaded object, or its array of sub-assets, together with a list of the
 * components that asked for it. A request is noted first and then answered from the cached field,
 * or by a load that tries the bundles before the built-in assets. Returning or cleaning up
 * shortens the list, and once it is empty both cached fields are dropped and a bundle asset is
 * unloaded. A later request through the same entry loads again.
 */
using Engine;

public sealed partial class AssetLoader
{
    /// <summary>A loaded asset and the components that reference it.</summary>
    private sealed class ObjectReference(string path, Type assetType)
    {
        /// <summary>
        /// Bundles are searched by this short name and built-in assets by the full path:
        /// "rooms/sofa_red" is looked up as "sofa_red" in the bundles.
        /// </summary>
        private readonly string name = System.IO.Path.GetFileNameWithoutExtension(path);

        /// <summary>An entry for each request.</summary>
        private readonly List<Component> referencedBy = [];
        private object? assetObject;
        private object[]? assetObjects;

        /// <summary>True if it came from a bundle, false if it is built in.</summary>
        private bool fromBundle;

        public object? GetAsset(Component? reference)
        {
            Note(reference);
            // A failed load leaves null here, so the next request tries again instead of
            // remembering the failure.
            return assetObject ??= Load();
        }

        public object[]? GetAllAsset(Component? reference)
        {
            Note(reference);
            if (assetObjects is not { Length: > 0 })
                assetObjects = LoadAll();
            return assetObjects;
        }

        /// <summary>Takes an asset that was loaded elsewhere, unless it has one.</summary>
        public void Hold(object asset, Component reference)
        {
            Note(reference);
            // The first asset held wins; a second sprite of the same name only adds a reference.
            // fromBundle isn't touched, so an entry that was filled only from here is forgotten
            // without unloading a bundle asset.
            assetObject ??= asset;
        }

        public bool Contains(Component reference) => referencedBy.Contains(reference);

        public void Return(Component reference)
        {
            // Removes one entry only: a component that asked twice has to return twice before it
            // stops holding the asset.
            referencedBy.Remove(reference);
            Cleanup();
        }

        public void Cleanup()
        {
            // Note never adds null, so what matches here are requesters that have been destroyed
            // since they asked.
            referencedBy.RemoveAll(static requester => requester == null);
            if (referencedBy.Count == 0)
                Unload();
        }

        private void Note(Component? reference)
        {
            // Such a request leaves no entry, so the asset is dropped at the next Cleanup unless
            // some component holds it too.
            if (reference is null)
                DebugTool.Log("Getting asset without reference not suggested!");
            else
                referencedBy.Add(reference);
        }

        private object? Load()
        {
            try
            {
                fromBundle = true;
                if (AssetBundleManager.GetAsset(name, assetType) is { } asset)
                    return asset;

                // Not a fault yet: figures, furniture and windows are built in.
                DebugTool.Log($"Couldn't load asset \"{name}\" from bundle.");
                fromBundle = false;
                if (BuiltInAssets.Find(path, assetType) is { } builtIn)
                    return builtIn;
                DebugTool.LogWarning($"Couldn't load asset at \"{path}\" (\"{name}\")");
            }
            catch (Exception error) when (error is IOException or InvalidDataException)
            {
                Log.Error(error, $"Couldn't load asset at \"{path}\" (\"{name}\")");
            }

            return null;
        }

        private object[]? LoadAll()
        {
            try
            {
                fromBundle = true;
                if (AssetBundleManager.GetAllAsset(name, assetType) is { Length: > 0 } assets)
                    return assets;

                fromBundle = false;
                return BuiltInAssets.Find(path, assetType) is { } builtIn ? [builtIn] : null;
            }
            catch (Exception error) when (error is IOException or InvalidDataException)
            {
                Log.Error(error, $"Couldn't load asset at \"{path}\"");
                return null;
            }
        }

        private void Unload()
        {
            // One call covers both fields, since they were loaded under the same name. The fields
            // must be tested before they are cleared below.
            if (fromBundle && (assetObject is not null || assetObjects is not null))
                AssetBundleManager.Unload(name);
            assetObject = null;
            assetObjects = null;
        }
    }
}
