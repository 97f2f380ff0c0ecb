/*
 * Filters the registered objects by class, in registration order. Both single lookups rest on
 * GetTargetsType, which gives an empty array without an island, so they return null then.
 */
using Engine;

/// <summary>Objects of the island by their class.</summary>
public static class IslandExtension
{
    public static T? GetTargetType<T>(this Island? island) where T : InteractiveObject =>
        island.Ref()?.GetTargetsType<T>().FirstOrDefault();

    public static T? GetTargetType<T>(this Island? island, string id) where T : InteractiveObject =>
        Array.Find(island.GetTargetsType<T>(), obj => obj.Identifier == id);

    public static T[] GetTargetsType<T>(this Island? island) where T : InteractiveObject =>
        [.. island.Ref()?.GetInteractiveObjects().OfType<T>().Where(obj => obj != null) ?? []];
}
