/*
 * Lays out the choice between two households and keeps the message and both captions in fields,
 * since SetData writes their texts after the layout is built.
 */
using Engine.Interface;

public sealed partial class FacebookOverrideMenu
{
    private Label descriptionText = null!, keepProgressText = null!, overrideText = null!;

    protected override void Layout()
    {
        Button other = Kit.Button("", Theme.Sand, HandleOverride), own = Kit.Button("", Theme.Teal, HandleResume);
        overrideText = other.Face().Caption!;
        keepProgressText = own.Face().Caption!;
        this.With(Popup(Kit.Notice(Accent.People, "home", Theme.Teal, out descriptionText, other, own).Middle(480, 226)));
    }
}
