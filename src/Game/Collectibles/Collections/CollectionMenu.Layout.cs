using Engine;
using Engine.Interface;

public sealed partial class CollectionMenu
{
    private TabRow _tabs = null!;
    private Label _title = null!, _eventTime = null!, _hint = null!;
    private Panel _timer = null!, _case = null!;
    private Component? _contents;

    protected override void Layout() => this.With(Popup(
        // The cabinet covers their ends.
        _tabs = Kit.SideTabs(SelectTab, 194, 66).At(82, 112, 194, 536),
        Kit.Paper(Theme.Walnut, 28, 8,
            _case = Kit.Surface(Surfaces.Inked(Theme.Cream, 16)).At(22, 46, CollectionList.Width, CollectionList.Height),
            (_hint = Kit.Note("uiCollectionsHint", 17, Theme.White)).Bottom(30, 26, 30, 220),
            _timer = Kit.Timer(out _eventTime).Pin(1, 0, -26, 26, 170, 30)).At(274, 90, 912, 580),
        Kit.Paper(Theme.Teal, 12, 5, (_title = Kit.TitleOn(Theme.Teal, "uiCollectionsTitle")).Fill(16, 0, 16, 0)).At(520, 56, 420, 60),
        Kit.Close(Close).At(1160, 76, 42, 42)));

    private static Button TripButton(TripEventDefinition trip) =>
        Kit.Round(trip.mapIcon, Theme.Sky, 14, static () => FamilyTripPopup.Open("Collections")).Named("CollectionTrip");

    private void ShowTabs()
    {
        _tabs.Show(_collections.ConvertAll(TabOf));
        foreach ((CollectionProperties collection, Transform tab) in _collections.Zip(_tabs.Transform.Children))
        {
            if (FamilyTripController.EventDefinition is { } trip && trip.id == collection.familyTrip)
                tab.With(TripButton(trip).Pin(0, 1, -10, 14, 28, 28));
            else if (collection.isEventCollection)
                tab.With(Kit.Medal("clock", Theme.Coral, 14).Pin(0, 1, -10, 14, 28, 28));
        }
    }

    private void ShowCollection(CollectionProperties collection, bool[] owned)
    {
        _title.Text = $"{Utils.Localize(collection.title)}, {TabOf(collection).Note}";
        _hint.Owner.SetActive(owned.Contains(false));
        if (_contents != null)
            DestroyNow(_contents.Owner);
        World.Compose(() =>
        {
            _contents = CollectionPage.Create(collection, owned) ?? (Component)CollectionList.Create(collection, owned);
            _case.With(_contents.Fill());
        });
    }
}
