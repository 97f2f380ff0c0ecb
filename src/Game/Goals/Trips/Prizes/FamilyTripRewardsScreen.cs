/*
 * Draws one column per prize tier above a progress bar, with a car at the point that the family
 * has reached. Open reads the points once, turns them into a share of the track and uses that
 * share for both bar and car. The tiers must be sorted by rising points, because the next prize is
 * taken to be the first one above the current points.
 */
using Engine;
using Engine.Interface;
using Engine.Text;
using Screens;

/// <summary>A trip's prizes along a track, with the points that each takes.</summary>
public sealed class FamilyTripRewardsScreen : AbstractScreen
{
    private const float TrackStart = 40, TrackLength = 1000;

    private Label _title = null!, _points = null!;
    private StackLayout _tiers = null!;
    private ProgressBar _track = null!;
    /// <summary>
    /// Layout gives the car no position; Open sets it from the points.
    /// </summary>
    private RectTransform _car = null!;

    public override void Open()
    {
        base.Open();
        if (FamilyTripController.CurrentEventDefinition is not { } trip)
            return;
        int points = GameSave.FamilyTripPoints;
        _title.Text = TripTexts.Titled("FT_RewardsTitle", trip);
        _points.Text = $"{Utils.Localize(trip.tripPointName ?? "uiTripPoints")}: {Utils.NumberFormat(points)}";
        float way = ShareOfTrack(trip.pointRewardsList, points);
        _track.Filled(way);
        // Half the car's width of 84 is taken off, so that its middle meets the end of the bar: a
        // share of 0.5 gives 498. Near the start it stops at 12 and doesn't go further left.
        _car.At(Math.Max(12, TrackStart - 42 + TrackLength * way), 402, 84, 62);
        // An outfit is photographed on a figure, which can't wake while the row is being built.
        var pictures = trip.pointRewardsList.ToDictionary(tier => tier, tier => ItemPictures.Of(tier.reward));
        string icon = TripPoints.Icon(trip);
        PointsAndRewards? next = trip.pointRewardsList.Find(tier => tier.points > points);
        _tiers.Refill(trip.pointRewardsList, tier =>
            Tier(tier, Kit.Picture(pictures[tier]), icon, isReached: tier.points <= points, isNext: tier == next));
    }

    protected override void Layout() => this.With(Popup(
        Kit.Paper(Theme.Light(Theme.Sky), 26, 7,
            Kit.Tray(Theme.Leaf, 23).Bottom(200, 3, 3, 3),
            (_track = Kit.Bar(Theme.Mustard, 16)).At(TrackStart, 384, TrackLength, 16),
            (_tiers = Kit.MiddleRow(0)).At(TrackStart, 56, TrackLength, 356),
            _car = Kit.Group(Kit.Picture("trip-car").Fill()),
            (_points = Kit.Text("", 22, Theme.White)).Outlined().At(44, 456, 600, 34),
            Kit.Text("uiTripPointsNew", 17, Theme.White).Outlined().At(44, 490, 700, 26),
            Kit.Button("uiTripCarryOn", Theme.Teal, Close).At(800, 458, 240, 62)).At(100, 100, 1080, 550),
        Kit.Banner(out _title, 640, 62, 460, Theme.Teal),
        Kit.Close(Close).At(1154, 84, 42, 42)));

    /// <summary>The prizes stand at even distances, each in the middle of its share of the track.</summary>
    private static float ShareOfTrack(List<PointsAndRewards> tiers, int points)
    {
        // With tiers at 100, 300 and 600, 200 points give index 1, the prize at 300.
        int next = tiers.FindIndex(tier => tier.points > points);
        // Every prize is reached, or there are none, so the bar is full. This also keeps an empty
        // list away from the division by its count.
        if (next < 0)
            return 1;
        int last = next > 0 ? tiers[next - 1].points : 0;
        // The lower bound of 1 avoids a division by zero if the next tier asks for 0 points, as it
        // can when the points are negative.
        float along = Math.Max(0, points - last) / (float)Math.Max(1, tiers[next].points - last);
        // Before the first prize there's only half a share to cross, afterwards a whole one from
        // middle to middle. With tiers at 100, 300 and 600, 50 points give 0.25 / 3, 100 give 0.5
        // / 3 and 200 give 1 / 3.
        return (next > 0 ? next - 0.5f + along : along / 2) / tiers.Count;
    }

    private static RectTransform Tier(PointsAndRewards tier, Image picture, string pointIcon, bool isReached, bool isNext)
    {
        Colour ground = isReached ? Theme.Light(Theme.Leaf) : isNext ? Theme.Light(Theme.Glow) : Theme.Tray;
        picture.Colour = Colour.White.WithAlpha(isReached ? 1 : 0.5f);
        Panel price = Kit.Pill(pointIcon, out Label amount);
        amount.Text = Utils.NumberFormat(tier.points);
        // Each tier asks for the same width and growth, which gives the even shares that
        // ShareOfTrack counts on.
        return Kit.Group(
            Kit.Tray(Theme.Walnut, 3).Pin(0.5f, 0, 0, 30, 6, 80),
            Kit.Paper(Theme.White, 18, 5,
                Kit.Tray(ground, 12, picture.Fill(12, 12, 12, 12)).Fill(12, 12, 12, 80),
                Kit.Paragraph(ItemPictures.NameKeyOf(tier.reward), 17, align: TextAlign.Centre).Bottom(44, 28, 8, 8),
                Kit.Note(isReached ? "uiTripPacked" : isNext ? "uiTripNext" : "", 15, Theme.Soft, TextAlign.Centre).Bottom(22, 8, 8, 8),
                isReached ? Kit.Picture("check").Pin(1, 1, 10, 10, 44, 44) : null).Fill(16, 0, 16, 92),
            price.Pin(0.5f, 0, 6, 3, 90, 34)).PreferredSize(10, 356).Grows();
    }
}
