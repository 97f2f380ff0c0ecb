/*
 * Walks the transform tree, downwards to put an object and its whole branch on one layer, upwards
 * to build an object's path.
 */
using Engine;

public static partial class Utils
{
    public static void SetLayerRecursively(SceneObject gameObject, string layer) => SetLayerRecursively(gameObject, Layers.Find(layer));

    public static void SetLayerRecursively(SceneObject gameObject, int layer)
    {
        gameObject.Layer = layer;
        foreach (Transform child in gameObject.Transform.Children)
            SetLayerRecursively(child.Owner, layer);
    }

    /// <returns>The path from the parent down to the object, such as "Panel/Button".</returns>
    public static string GetHierachy(Transform transform, Transform? parent)
    {
        string path = transform.Name;
        // The loop starts above the object, so it would miss this parent and climb to the root.
        if (transform == parent)
            return path;
        // The parent's own name is left out. If the parent is null or not an ancestor, the path
        // starts at the root.
        for (Transform? at = transform.Parent; at != null && at != parent; at = at.Parent)
            path = $"{at.Name}/{path}";
        return path;
    }
}
