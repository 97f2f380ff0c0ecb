using Engine.Interface;
using Screens;

namespace UI.Store;

/// <summary>Says that the pets of an offer would have no bowls.</summary>
public sealed class MoreBowlsPopup : AbstractScreen
{
    protected override void Layout()
    {
        this.With(Popup(Kit.Notice(Accent.Garden, "bowl", Theme.Leaf, out Label title, out Label message,
            Kit.Button("eOK", Theme.Teal, Close)).Middle(396, 292)));
        title.Text = Utils.Localize("uiStoreBowlsTitle");
        message.Text = Utils.Localize("uiStoreBowlsText");
    }
}
