using Engine;

/// <summary>Offers of other companies. There are none here.</summary>
public partial class OfferwallController : Singleton<OfferwallController>
{
    protected override void OnWake() => World.Keep(Owner);
}
