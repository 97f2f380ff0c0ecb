using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Lets a camera follow its object without looking over the edge of the world.</summary>
public sealed class CameraClamp : Component
{
    public Camera? m_camera;
    public Rect m_bound;

    protected override void OnLateFrame()
    {
        if (m_camera == null)
            m_camera = Owner.GetInChildren<Camera>();
        if (m_camera == null)
            return;
        var half = new Vector2(m_camera!.OrthographicSize * m_camera.Aspect, m_camera.OrthographicSize);
        Vector3 wanted = Transform.Position;
        // A world smaller than the view shows its lower left corner.
        var place = Vector2.Max(Vector2.Min(new Vector2(wanted.X, wanted.Y), m_bound.Max - half), m_bound.Min + half);
        m_camera.Transform.Position = new Vector3(place, wanted.Z);
    }
}
