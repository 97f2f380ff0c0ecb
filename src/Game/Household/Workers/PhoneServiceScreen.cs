using Engine;

namespace Screens;

/// <summary>Whom the household can call for help.</summary>
public partial class PhoneServiceScreen : AbstractScreen
{
    // An empty window would dim the house and leave nothing to click.
    public override void Open() => Log.Info("The phone book lists no service to call");
}
