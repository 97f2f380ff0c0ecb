using System.Numerics;

/// <content>Camera shake.</content>
public partial class CameraController
{
    private const float shakeThreshold = 0.5f;
    private const float Expired = -1;

    /// <summary>Shake radius in world units; the same margin is kept at the world's edges.</summary>
    private float shakeRadius;
    private float shakeAngle;
    private float shakeStrokeTime;
    private float shakeStrokeLength;
    private Vector2 shakeStroke;
    private float shakeTime;
    private float shakeRolloff = 1;

    /// <summary>Shakes until told to stop.</summary>
    public void CameraShake(float radius)
    {
        if (radius <= 0)
        {
            StopCameraShake();
            return;
        }

        shakeRadius = radius;
        shakeRolloff = 1;
        MakeRoomForShake();
    }

    /// <param name="radius">World units; 0 keeps the radius of a running shake.</param>
    /// <param name="time">Seconds.</param>
    /// <param name="rolloff">The factor applied to the radius after each swing.</param>
    public void CameraShakeTimed(float radius, float time, float rolloff)
    {
        if (radius > 0)
            shakeRadius = radius;
        MakeRoomForShake();
        shakeTime = time;
        shakeRolloff = rolloff;
        shakeStrokeTime = 0;
        shakeStroke = Vector2.Zero;
    }

    /// <summary>Shakes until the movement is too small to see.</summary>
    public void CameraShakeRolloff(float radius, float rolloff) => CameraShakeTimed(radius, 0, rolloff);

    public void StopCameraShake()
    {
        shakeTime = shakeRolloff = shakeRadius = shakeStrokeTime = 0;
        shakeStroke = Vector2.Zero;
    }

    private void HandleShakeLoop(float step)
    {
        if (shakeTime > 0 && (shakeTime -= step) <= 0)
            shakeTime = Expired;

        if (shakeStrokeTime > 0)
            shakeStrokeTime -= step;
        else if (!StartStroke())
            return;

        float done = Math.Clamp((shakeStrokeLength - shakeStrokeTime) / shakeStrokeLength, 0, 1);
        shakeTransform.LocalPosition = Vector3.Lerp(shakeTransform.LocalPosition, new Vector3(shakeStroke, 0), done);
        CapWorldBounds();
        MakeRoomForShake();
    }

    private bool StartStroke()
    {
        shakeStrokeTime = shakeStrokeLength = RandomController.GetFloat(0.001f, 0.01f);
        shakeRadius *= shakeRolloff;
        float turn = RandomController.GetFloat(60, 180);
        shakeAngle += RandomController.GetBool(0.5f) ? -turn : turn;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(shakeAngle));
        shakeStroke = new Vector2(-sin, cos) * shakeRadius;
        if (shakeRadius > shakeThreshold && shakeTime >= 0)
            return true;

        shakeRadius = shakeTime = shakeStrokeTime = 0;
        shakeStroke = Vector2.Zero;
        shakeTransform.LocalPosition = Vector3.Zero;
        return false;
    }

    private void MakeRoomForShake() =>
        mainCamera.OrthographicSize = MathF.Min(mainCamera.OrthographicSize, maxOrtho - shakeRadius);
}
