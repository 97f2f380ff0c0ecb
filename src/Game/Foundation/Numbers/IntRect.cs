/*
 * Describes a rectangle by an origin and a signed size. The min and max properties hide the sign:
 * (5, 0, -3, 2) and (2, 0, 3, 2) have the same edges, although equality compares the raw fields
 * and tells them apart. Their setters pass through SetMin and SetMax, which pick the field to
 * change by the sign of the size. Operators on two rectangles run through Combine and work on
 * edges and absolute sizes, while those with a vector or a number use the raw fields and keep the
 * sign.
 */
using System.Numerics;

/// <summary>A rectangle of cells; y grows downwards. A negative size reaches to the other side of the origin.</summary>
public struct IntRect(int x, int y, int width, int height) : IEquatable<IntRect>
{
    public int x = x, y = y, width = width, height = height;

    public IntRect(int width, int height) : this(0, 0, width, height)
    {
    }

    public static IntRect zero => new(0, 0, 0, 0);
    public static IntRect one => new(0, 0, 1, 1);
    /// <summary>
    /// Directions have no size, so adding one shifts a rectangle without growing it: (2, 3, 4, 4) +
    /// right is (3, 3, 4, 4).
    /// </summary>
    public static IntRect right => ZeroAt(1, 0);
    public static IntRect left => ZeroAt(-1, 0);
    public static IntRect up => ZeroAt(0, -1);
    public static IntRect down => ZeroAt(0, 1);
    public static IntRect upLeft => ZeroAt(-1, -1);
    public static IntRect upRight => ZeroAt(1, -1);
    public static IntRect downLeft => ZeroAt(-1, 1);
    public static IntRect downRight => ZeroAt(1, 1);

    public static IntRect OneAt(int x, int y) => new(x, y, 1, 1);

    public static IntRect ZeroAt(int x, int y) => new(x, y, 0, 0);

    /// <summary>The far edges are the last valid indices.</summary>
    public static IntRect FromArray(string[][] array) => new(0, 0, array.Length == 0 ? 0 : array[0].Length - 1, array.Length - 1);

    public int min_x
    {
        readonly get => Math.Min(x, x + width);
        set => SetMin(ref x, ref width, value);
    }

    public int max_x
    {
        readonly get => Math.Max(x, x + width);
        set => SetMax(ref x, ref width, value);
    }

    public int min_y
    {
        readonly get => Math.Min(y, y + height);
        set => SetMin(ref y, ref height, value);
    }

    public int max_y
    {
        readonly get => Math.Max(y, y + height);
        set => SetMax(ref y, ref height, value);
    }

    /// <summary>Setting it keeps the sign.</summary>
    public int abs_width
    {
        readonly get => Math.Abs(width);
        // A width of 0 counts as positive here.
        set => width = width < 0 ? -Math.Abs(value) : Math.Abs(value);
    }

    /// <inheritdoc cref="abs_width"/>
    public int abs_height
    {
        readonly get => Math.Abs(height);
        set => height = height < 0 ? -Math.Abs(value) : Math.Abs(value);
    }

    /// <summary>x, y, width and height by index; other indices read 0 and ignore writes.</summary>
    public int this[int i]
    {
        readonly get => i switch { 0 => x, 1 => y, 2 => width, 3 => height, _ => 0 };
        set
        {
            switch (i)
            {
                case 0: x = value; break;
                case 1: y = value; break;
                case 2: width = value; break;
                case 3: height = value; break;
            }
        }
    }

    /// <summary>Moves, then trims this rectangle until it lies inside the other.</summary>
    public IntRect Clamp(IntRect b)
    {
        // The order matters for positive sizes, as the first step shifts the rectangle and the
        // second measures it anew. With x -2 and width 5 inside 0 to 4, it first spans 0 to 5,
        // then the width is cut to 4.
        if (min_x < b.min_x)
            min_x = b.min_x;
        if (b.max_x < max_x)
            max_x = b.max_x;
        if (min_y < b.min_y)
            min_y = b.min_y;
        if (b.max_y < max_y)
            max_y = b.max_y;
        // The setters above have changed this instance itself; the caller gets a copy of the
        // result.
        return this;
    }

    public static IntRect operator +(IntRect a, IntRect b) => Combine(a, b, static (m, n) => m + n);
    /// <summary>
    /// Sizes may turn negative: a width of 1 minus a width of 3 is -2.
    /// </summary>
    public static IntRect operator -(IntRect a, IntRect b) => Combine(a, b, static (m, n) => m - n);
    public static IntRect operator *(IntRect a, IntRect b) => Combine(a, b, static (m, n) => m * n);
    /// <summary>
    /// A divisor of 0 gives 0 for that field instead of an exception, so dividing by a rectangle
    /// without size is allowed.
    /// </summary>
    public static IntRect operator /(IntRect a, IntRect b) => Combine(a, b, static (m, n) => n == 0 ? 0 : m / n);
    /// <summary>
    /// The cast cuts towards zero and doesn't round down: x -1 moved by 0.5 ends at 0.
    /// </summary>
    public static IntRect operator +(IntRect a, Vector2 v) => new((int)(a.x + v.X), (int)(a.y + v.Y), a.width, a.height);
    public static IntRect operator -(IntRect a, Vector2 v) => a + -v;
    /// <summary>
    /// Position and size are cut off separately, so edges can drift: x 3 and width 3 times 0.5 give
    /// x 1 and width 1, with the right edge at 2 instead of 3.
    /// </summary>
    public static IntRect operator *(IntRect a, Vector2 v) =>
        new((int)(a.x * v.X), (int)(a.y * v.Y), (int)(a.width * v.X), (int)(a.height * v.Y));
    public static IntRect operator /(IntRect a, Vector2 v) =>
        new((int)(a.x / v.X), (int)(a.y / v.Y), (int)(a.width / v.X), (int)(a.height / v.Y));
    public static IntRect operator *(IntRect a, float by) => a * new Vector2(by);
    public static IntRect operator /(IntRect a, float by) => a / new Vector2(by);
    public static bool operator ==(IntRect a, IntRect b) => a.Equals(b);
    public static bool operator !=(IntRect a, IntRect b) => !a.Equals(b);

    public readonly bool Equals(IntRect other) => (x, y, width, height) == (other.x, other.y, other.width, other.height);
    public override readonly bool Equals(object? obj) => obj is IntRect other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(x, y, width, height);
    public override readonly string ToString() => $"({x}, {y}, {width}, {height})";

    /// <summary>
    /// Signs are dropped before combining: (5, 0, -3, 2) + (1, 1, 1, 1) counts as (2, 0, 3, 2) +
    /// (1, 1, 1, 1) and gives (3, 1, 4, 3).
    /// </summary>
    private static IntRect Combine(IntRect a, IntRect b, Func<int, int, int> with) => new(
        with(a.min_x, b.min_x), with(a.min_y, b.min_y), with(a.abs_width, b.abs_width), with(a.abs_height, b.abs_height));

    /// <summary>
    /// With a negative size the lower edge is the far one, so the size changes and the origin
    /// stays. Otherwise the lower edge is the origin itself, and the whole span moves with its size
    /// unchanged.
    /// </summary>
    private static void SetMin(ref int origin, ref int size, int value)
    {
        if (size < 0)
            size = value - origin;
        else
            origin = value;
    }

    /// <summary>
    /// The mirror image of SetMin: a positive size is stretched or cut, a negative one moves. From
    /// origin 2 and size 3, a value of 4 leaves size 2.
    /// </summary>
    private static void SetMax(ref int origin, ref int size, int value)
    {
        if (size < 0)
            origin = value;
        else
            size = value - origin;
    }
}
