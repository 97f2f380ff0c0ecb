using Engine.Interface;
using Screens;

/// <summary>Tells the player what the films know about them.</summary>
public sealed class ATTPromptMenu : AbstractScreen
{
    /// <summary>Whether a rewarded video led here. The words are the same either way.</summary>
    public bool showRewarded { get; private set; }

    public void SetData(bool isRewarded) => showRewarded = isRewarded;

    protected override void Layout()
    {
        this.With(Popup(Kit.Notice(Accent.Event, "video", Theme.Plum, out Label title, out Label message,
            Kit.Button("uiAdConsentOk", Theme.Teal, Close)).Middle(396, 292)));
        title.Text = Utils.Localize("uiAdConsentTitle");
        message.Text = Utils.Localize("uiAdConsent");
    }
}
