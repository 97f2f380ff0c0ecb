namespace Tessel.Extensions;

/// <summary>Passes a value to a lambda without a temporary variable.</summary>
public static class ScopeFunctionsExtensions
{
    public static R Let<T, R>(this T self, Func<T, R> block) => block(self);

    public static void Let<T>(this T self, Action<T> block) => block(self);

    /// <returns>The value itself.</returns>
    public static T Also<T>(this T self, Action<T> block)
    {
        block(self);
        return self;
    }
}
