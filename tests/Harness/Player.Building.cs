using UI.Store;

namespace Harness;

public sealed partial class Player
{
    /// <summary>In the open store of rooms, clicks a room's place, its tile and its button, then the confirmation.</summary>
    /// <param name="answer">The button that confirms: "uiStoreBuy", "Change" or "Remove".</param>
    public void OrderRoom(string roomId, string answer = "uiStoreBuy")
    {
        Click("uiRooms" + roomId[..roomId.IndexOf('_', "h2_".Length)]);
        Click(roomId);
        Click(Engine.World.FindAll<RoomPanel>().Single(panel => panel.StoreItem.Id == roomId).BuyButton);
        Click(answer);
        WaitUntil(() => !Purchase.IsPending && TopWindow is RoomStore or ResortImprovementWarningPopup);
    }
}
