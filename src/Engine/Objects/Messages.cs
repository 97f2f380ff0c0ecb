/*
 * Finds a component's method by name through reflection and compiles it into a delegate. Call
 * takes the delegate from a cache keyed by type and name, and Find fills that cache on the first
 * request. Convert fits the argument to the parameter's type.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>Calls methods by name. Each type's methods are looked up once and then called as fast as delegates.</summary>
internal static class Messages
{
    /// <summary>
    /// A null value records that the type has no such method, so the search isn't repeated.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string), Action<Component, object?>?> s_calls = [];

    public static void Call(Component target, string message, object? argument)
    {
        Action<Component, object?>? call = s_calls.GetOrAdd((target.GetType(), message), static key => Find(key.Item1, key.Item2));
        if (call is null)
            return;
        try
        {
            // An argument of the wrong type fails in the compiled cast, so it is logged like an
            // exception from the method itself.
            call(target, argument);
        }
        catch (Exception error)
        {
            Log.Error(error, $"{target.GetType().Name}.{message} on \"{target.Name}\"");
        }
    }

    private static Action<Component, object?>? Find(Type type, string message)
    {
        MethodInfo? method = null;
        // Reflection on a derived type leaves out its bases' private methods, so each class is
        // searched by itself. The most derived match wins; among its overloads, one parameter
        // beats none.
        for (Type? at = type; at is not null && method is null; at = at.BaseType)
            method = at.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(m => m.Name == message && !m.IsGenericMethod && m.GetParameters().Length <= 1)
                .MaxBy(m => m.GetParameters().Length);
        if (method is null)
            return null;

        ParameterExpression target = Expression.Parameter(typeof(Component)), argument = Expression.Parameter(typeof(object));
        IEnumerable<Expression> arguments = method.GetParameters().Select(p => Convert(argument, p.ParameterType));
        // The void block discards any return value, so methods that return something fit the
        // Action too.
        return Expression.Lambda<Action<Component, object?>>(
            Expression.Block(typeof(void), Expression.Call(Expression.Convert(target, method.DeclaringType!), method, arguments)),
            target,
            argument)
            .Compile();
    }

    // A missing argument becomes the parameter's default, so a handler may take one that the sender left out.
    private static ConditionalExpression Convert(ParameterExpression argument, Type type) => Expression.Condition(
        Expression.Equal(argument, Expression.Constant(null)), Expression.Default(type), Expression.Convert(argument, type));
}
