using Engine.Interface;

namespace UI.Store;

public sealed partial class EvictPopup
{
    protected override void Layout()
    {
        this.With(Popup(Kit.Notice(Place.Garden, "evict", Look.Coral, out Label title, out Label message,
            Kit.Button("uiEvictAccept", Look.Coral, OkBtnHandler), Kit.Button("eCancel", Look.Teal, Close)).Middle(480, 292)));
        (title.Text, message.Text) = (Utils.Localize("uiEvictTitle"), Utils.Localize("uiEvictText"));
    }
}
