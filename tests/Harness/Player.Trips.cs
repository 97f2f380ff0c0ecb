using Engine;

namespace Harness;

public sealed partial class Player
{
    /// <summary>From the HUD to the postcard of the trip on offer.</summary>
    public void OpenTrip()
    {
        Click("uiHudTrip");
        Click("uiTravelTrip");
    }

    /// <summary>Fills the purse in the open funds window, and waits until the family has arrived and settled.</summary>
    public void SetOut(int funds)
    {
        Fill("Funds", $"{funds}");
        Click("uiTripFundsBuy");
        WaitUntil(() => FamilyTripTimer.TimerActive && !HeadlessGame.IsBetweenScenes, seconds: 60);
        Wait(1);
    }

    public void TakeTrip(int funds)
    {
        OpenTrip();
        Click("uiTripGo");
        SetOut(funds);
    }

    /// <summary>Clicks the way home, by the HUD unless a window asks already.</summary>
    public void LeaveTrip()
    {
        if (TopWindow is null)
            Click("TripHome");
        Click(World.FindAll<Engine.Interface.Button>().Single(button =>
            button.Owner.GetInParents<Screens.AbstractScreen>() == TopWindow && button.Face().Ref()?.Text == Utils.Localize("uiTripHome")));
        WaitUntil(() => GameController.IsMainHouse() && GameController.Ready && !HeadlessGame.IsBetweenScenes, seconds: 60);
        Wait(1);
    }
}
