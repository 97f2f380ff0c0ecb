using Engine.Interface;
using Screens;

/// <summary>Tells the player what the films know about them.</summary>
public sealed class ATTPromptMenu : AbstractScreen
{
    protected override void Layout()
    {
        this.With(Popup(Kit.Notice(Accent.Event, "video", Theme.Plum, out Label title, out Label message,
            Kit.Button("uiAdConsentOk", Theme.Teal, Close)).Middle(396, 292)));
        title.Text = Utils.Localize("uiAdConsentTitle");
        message.Text = Utils.Localize("uiAdConsent");
    }
}
