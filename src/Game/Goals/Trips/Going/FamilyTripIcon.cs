using Engine;

/// <summary>The HUD's way to the trips and the resort, with the time for which the trip stays on offer.</summary>
public sealed class FamilyTripIcon : Component
{
    private HudToast _toast = null!;

    /// <summary>How many events wait at the resort.</summary>
    public static int ResortNews => GameSave.NextResortStoryEvent is { Length: > 0 } ? 1 : 0;

    public static FamilyTripIcon Create()
    {
        var toast = HudToast.Create("travel", Theme.Sky, "uiHudTrip", GotoEvent);
        return (FamilyTripIcon)toast.Owner.Add(new FamilyTripIcon { _toast = toast });
    }

    public static void GotoEvent()
    {
        TravelPopup.Open(nameof(FamilyTripIcon));
        if (GameSave.ResortUnlocked)
            NewMenuController.ShowTutorial("tutorial_resort", isResort: true);
    }

    public void Initialize() => Owner.SetActive(GameController.IsMainHouse());

    protected override void OnFrame()
    {
        _toast.ShowTime(FamilyTripController.Instance?.ActiveTripEventInstance?.GetTimeRemaining());
        _toast.Badge.Count = ResortNews;
    }
}
