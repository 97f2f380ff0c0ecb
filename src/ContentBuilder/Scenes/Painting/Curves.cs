using System.Numerics;

namespace ContentBuilder.Scenes.Painting;

internal static class Curves
{
    public static Vector2[] Points(float[][] points) => [.. points.Select(HousePlan.Point)];

    /// <summary>A smooth line through the points.</summary>
    /// <param name="steps">The number of points between two given ones.</param>
    public static Vector2[] Smooth(Vector2[] points, bool isClosed, int steps = 14)
    {
        var line = new List<Vector2>();
        for (int i = 0; i < (isClosed ? points.Length : points.Length - 1); i++)
        {
            Vector2 a = Point(i - 1), b = Point(i), c = Point(i + 1), d = Point(i + 2);
            for (int step = 0; step < steps; step++)
            {
                float t = (float)step / steps;
                line.Add(.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t));
            }
        }

        return isClosed ? [.. line] : [.. line, points[^1]];

        Vector2 Point(int i) => isClosed ? points[(i + points.Length) % points.Length] : points[Math.Clamp(i, 0, points.Length - 1)];
    }

    /// <summary>Points along the line at even distances, the first one at its beginning.</summary>
    public static IEnumerable<Vector2> EvenPoints(Vector2[] line, float gap)
    {
        float left = 0f;
        for (int i = 0; i + 1 < line.Length; i++)
        {
            float length = Vector2.Distance(line[i], line[i + 1]);
            for (; left < length; left += gap)
                yield return Vector2.Lerp(line[i], line[i + 1], left / length);
            left -= length;
        }
    }
}
