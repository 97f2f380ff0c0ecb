using Engine;

/// <summary>Third-party offers. Not available on this platform.</summary>
public partial class OfferwallController : Singleton<OfferwallController>
{
    protected override void OnWake() => World.Keep(Owner);
}
