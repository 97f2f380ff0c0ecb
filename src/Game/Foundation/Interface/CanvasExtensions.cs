using System.Numerics;
using Engine.Drawing;
using Engine.Interface;

namespace Tessel.Extensions;

/// <summary>Converts positions to canvas units, measured from the canvas centre.</summary>
public static class CanvasExtensions
{
    /// <param name="point">From 0 to 1 on each axis.</param>
    public static Vector2 ViewportPointToCanvasPoint(this Canvas canvas, Vector2 point) =>
        (point - new Vector2(0.5f, 0.5f)) * canvas.Rect.Size;

    public static Vector2 WorldPointToCanvasPoint(this Canvas canvas, Vector2 point, Camera camera) =>
        canvas.ViewportPointToCanvasPoint(camera.WorldToViewport(point));

    public static Vector2 ScreenPointToCanvasPoint(this Canvas canvas, Vector2 point, Camera camera) =>
        canvas.ViewportPointToCanvasPoint(camera.ScreenToViewport(point));
}
