using Engine;

namespace Screens;

/// <summary>A window of the stack.</summary>
public abstract partial class AbstractScreen : Component
{
    public virtual void Open() => Owner.SetActive(true);

    public virtual void Close() => Owner.SetActive(false);
}
