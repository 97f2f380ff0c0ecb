using System.Numerics;
using Engine;
using Engine.Drawing;

/// <content>Camera lookup by layer, and conversion between cameras.</content>
public static partial class Utils
{
    public static Camera? GetCameraForObject(SceneObject obj) => FindCamera(camera => Layers.Has(camera.CullingMask, obj.Layer));

    /// <returns>The first camera that draws one layer but not the other; the main camera when there is none.</returns>
    public static Camera? GetCameraForLayer(int layer, int notLayer) =>
        FindCamera(camera => Layers.Has(camera.CullingMask, layer) && !Layers.Has(camera.CullingMask, notLayer));

    /// <param name="layer">The layer that it draws.</param>
    /// <param name="notLayer">If empty, no camera is excluded.</param>
    public static Camera? GetCameraForLayer(string layer, string? notLayer) => string.IsNullOrEmpty(notLayer)
        ? FindCamera(camera => Layers.Has(camera.CullingMask, Layers.Find(layer)))
        : GetCameraForLayer(Layers.Find(layer), Layers.Find(notLayer));

    /// <returns>The point that appears at the same screen position in the destination camera.</returns>
    public static Vector3 ConvertFromCameraToCamera(
        Vector3 worldPosition, string sourceLayer, string destinationLayer, string? sourceNotLayer, string? destinationNotLayer) =>
        Convert(worldPosition, GetCameraForLayer(sourceLayer, sourceNotLayer), GetCameraForLayer(destinationLayer, destinationNotLayer));

    /// <inheritdoc cref="ConvertFromCameraToCamera(Vector3, string, string, string, string)"/>
    public static Vector3 ConvertFromCameraToCamera(
        Vector3 worldPosition, int sourceLayer, int destinationLayer, int sourceNotLayer, int destinationNotLayer) =>
        Convert(worldPosition, GetCameraForLayer(sourceLayer, sourceNotLayer), GetCameraForLayer(destinationLayer, destinationNotLayer));

    private static Camera? FindCamera(Predicate<Camera> fits)
    {
        foreach (Camera camera in Camera.All)
            if (fits(camera))
                return camera;
        DebugTool.Log("<color=yellow>Assuming main camera...</color>");
        return Camera.Main;
    }

    private static Vector3 Convert(Vector3 position, Camera? from, Camera? to)
    {
        if (from == null || to == null)
            return position;
        Vector2 share = from.WorldToViewport(new Vector2(position.X, position.Y));
        return new Vector3(to.ViewportToWorld(share), position.Z);
    }
}
