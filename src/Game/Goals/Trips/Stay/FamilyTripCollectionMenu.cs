using Engine.Interface;
using Screens;

/// <summary>The finds of the current trip.</summary>
public sealed class FamilyTripCollectionMenu : AbstractScreen
{
    private Label _title = null!;
    private Panel _page = null!;

    public override void Open()
    {
        base.Open();
        if (FamilyTripController.Destination is not { } trip || CollectiblesManager.GetTripCollection() is not { } collection)
        {
            CloseImmediately();
            return;
        }

        _title.Text = TripTexts.Titled("FT_CollectionTitle", trip);
        _page.With(CollectionList.Create(collection, CollectiblesManager.GetSavedCollection(collection.name)).Fill());
    }

    protected override void Layout() => this.With(Popup(
        Kit.Paper(Theme.Paper, 22, 7,
            (_page = Kit.Tray(Theme.Cream, 16)).At(22, 40, CollectionList.Width, CollectionList.Height),
            Kit.Button("uiTripCarryOn", Theme.Teal, Close).Pin(1, 0, -22, 18, 240, 54)).At(184, 86, 912, 588),
        Kit.Banner(out _title, 640, 50, 440, Theme.Teal),
        Kit.Close(Close).At(1072, 70, 42, 42)));
}
