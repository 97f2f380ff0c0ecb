using Engine;

namespace Screens;

/// <summary>The services that the household can call.</summary>
public partial class PhoneServiceScreen : AbstractScreen
{
    // An empty window would dim the house and leave nothing to click.
    public override void Open() => Log.Info("The phone book lists no service to call");
}
