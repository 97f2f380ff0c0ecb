namespace Engine;

/// <summary>
/// Base class of destroyable objects. A destroyed object compares equal to null: <c>thing == null</c> is true although the reference is
/// still there. <c>?.</c>, <c>??</c> and <c>is null</c> don't see that, so write <c>thing.Ref()?.Do()</c>.
/// </summary>
#pragma warning disable CA1815
public abstract class EngineObject
#pragma warning restore CA1815
{
    private static int s_lastId;

    public int InstanceId { get; } = Interlocked.Increment(ref s_lastId);

    public virtual string Name { get; set; } = "";

    internal bool IsDead { get; private protected set; }

    /// <summary>Destroys at the end of this frame; null and destroyed objects are ignored.</summary>
    public static void Destroy(EngineObject? target) => World.Destroy(target);

    /// <summary>Destroys immediately.</summary>
    public static void DestroyNow(EngineObject? target) => World.DestroyNow(target);

    internal abstract void Remove();

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDead : b is null && a.IsDead);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public sealed override bool Equals(object? obj) => ReferenceEquals(this, obj) || (obj is null && IsDead);

    public sealed override int GetHashCode() => InstanceId;

    public override string ToString() => $"{Name} ({GetType().Name}{(IsDead ? ", destroyed" : "")})";
}

public static class EngineObjectExtensions
{
    /// <summary>The object, or a real null when it was destroyed: for <c>?.</c> and <c>??</c>.</summary>
    public static T? Ref<T>(this T? target) where T : EngineObject => target is { IsDead: false } ? target : null;
}
