/*
 * Asks the first of the two questions: accepting goes on to AskAgain, and cancelling closes the
 * popup with nobody evicted.
 */
using Engine.Interface;

namespace UI.Store;

public sealed partial class EvictPopup
{
    protected override void Layout()
    {
        this.With(Popup(Kit.Notice(Accent.Garden, "evict", Theme.Coral, out Label title, out Label message,
            Kit.Button("uiEvictAccept", Theme.Coral, AskAgain),
            Kit.Button("eCancel", Theme.Teal, Close)).Middle(480, 292)));
        title.Text = Utils.Localize("uiEvictTitle");
        message.Text = Utils.Localize("uiEvictText");
    }
}
