using Engine.Interface;

public sealed partial class FacebookOverrideMenu
{
    private Label descriptionText = null!, keepProgressText = null!, overrideText = null!;

    protected override void Layout()
    {
        Button other = Kit.Button("", Look.Sand, HandleOverride), own = Kit.Button("", Look.Teal, HandleResume);
        (overrideText, keepProgressText) = (other.Face().Caption!, own.Face().Caption!);
        this.With(Popup(Kit.Notice(Place.People, "home", Look.Teal, out descriptionText, other, own).Middle(480, 226)));
    }
}
