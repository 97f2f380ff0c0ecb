using Engine;
using Engine.Interface;
using Engine.Text;
using Screens;
using UI.Store;

/// <summary>Where to? Two luggage tags: the trip on offer and the resort.</summary>
public sealed class TravelPopup : StorePopup
{
    private Image _tripPicture = null!;
    private Label _tripText = null!, _resortText = null!;
    private Button _tripButton = null!, _resortButton = null!;
    private FamilyTripCooldown _wait = null!;
    private Badge _resortNews = null!;

    /// <summary>The control that opened it.</summary>
    public string ButtonID { get; private set; } = "";

    public static void Open(string buttonID)
    {
        TravelPopup popup = ScreenManager.Instance.GetScreenInstance<TravelPopup>();
        popup.ButtonID = buttonID;
        popup.Open();
        AnalyticSystem.ReportEvent("TRAVELPOPUP.CLICKED", new()
        {
            ["foodBalance"] = GameSave.GetCurrency(Currency.Food),
            ["activeTrip"] = FamilyTripController.EventDefinition?.id ?? "NotActive",
            ["resortUnlocked"] = GameSave.ResortUnlocked,
        });
    }

    public override void Open()
    {
        base.Open();
        _tripPicture.Show(FamilyTripController.EventDefinition?.mapIcon ?? "trip-none");
        _wait.StartTimer = FamilyTripController.ActiveCooldownApplied();
        _resortNews.Count = FamilyTripIcon.ResortNews;
        OnFrame();
    }

    public void GotoFamilyTrip()
    {
        CloseImmediately();
        FamilyTripPopup.Open(nameof(TravelPopup));
    }

    public void GotoHouse2()
    {
        CloseImmediately();
        if (Journey.CanLeave && !PlayFabClientPlugin.TellIfNothingCanBeStored())
            GameControlAccess.GoToHouse2();
    }

    protected override void OnFrame()
    {
        _tripButton.Interactable = FamilyTripController.EventDefinition is not null;
        _resortButton.Interactable = GameSave.ResortUnlocked && Journey.CanLeave;
        _tripText.Text = FamilyTripController.EventDefinition is { } trip
            ? $"{TripTexts.Titled("FT_CurrentTripTitle", trip)}\n{TripTexts.TimeOnOffer()}"
            : TripTexts.NoOffer();
        _resortText.Text = !GameSave.ResortUnlocked
            ? TripTexts.Fill("TravelPopup_ResortUnlock", "{num}", House2Info.GetGeneralData().genToUnlock)
            : Journey.Obstacle is { } obstacle ? Utils.Localize(obstacle)
            : TripTexts.Fill("TravelPopup_ResortRating", "{num}", (int)GameSave.ResortApproval);
    }

    protected override void Layout() => this.With(
        Background(),
        Popup(
            Tag(Theme.Coral,
                _tripPicture = Kit.Picture(),
                out _tripText,
                _tripButton = Kit.Button("uiTravelTrip", Theme.Teal, GotoFamilyTrip, "car")).Rotated(1.5f).At(170, 150, 440, 500),
            Tag(Theme.Teal,
                Kit.Picture("trip-resort"),
                out _resortText,
                _resortButton = Kit.Button("uiTravelResort", Theme.Mustard, GotoHouse2, "resort")).Rotated(-1.5f).At(670, 150, 440, 500),
            (_resortNews = Kit.Badge(20)).At(1080, 150, 40, 40),
            (_wait = FamilyTripCooldown.Create()).Rotated(1.5f).At(222, 232, 130, 30),
            Kit.Sign("uiTravelTitle", 640, 56, 280),
            Kit.Close(Close).At(1120, 70, 42, 42)));

    private static Panel Tag(Colour colour, Image picture, out Label text, Button go) => Kit.Paper(Theme.Light(colour), 44, 7,
        Kit.Surface(Surfaces.Inked(Theme.Paper, 15)).Pin(0.5f, 1, 0, -16, 30, 30),
        Kit.Paper(Theme.White, 14, 4,
            Kit.Tray(Theme.Mix(Theme.Light(colour), Theme.White, 0.6f), 10, picture.Middle(216, 216)).Top(236, 12, 12, 12),
            (text = Kit.Paragraph("", 19, align: TextAlign.Centre)).Top(76, 258, 16, 16),
            go.Bottom(60, 16, 16, 16)).Fill(28, 58, 28, 26));
}
