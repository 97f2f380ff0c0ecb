/*
 * Shows the saved points on a button and floats a label for each change. The gain event is heard
 * only while the component is enabled, and each event starts its own routine; the routines line up
 * through one shared time. The number on the button is read from the save every frame, so it
 * doesn't wait for the labels.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Interface;
using Engine.Text;

/// <summary>The HUD's counter of trip points. A click shows the prizes.</summary>
public sealed class FamilyTripPointsController : Component
{
    private const float LabelSeconds = 2, LabelSpeed = 16, SecondsBetweenLabels = 1.6f;

    private Button _button = null!;
    private double _nextLabel;

    public static FamilyTripPointsController Create()
    {
        FamilyTripPointsController counter = Kit.Make<FamilyTripPointsController>("Points");
        return counter.With((counter._button = Kit.Button("0", Theme.Sand, HandleTap, "star", 20)).Tooltip("uiTripPoints").Fill());
    }

    protected override void OnEnabled()
    {
        // Subscribing comes before the early return, so changes are shown even if no trip is
        // current yet.
        EventManager.FamilyTrip.GainPoints += HandleGainPoints;
        if (FamilyTripController.CurrentEventDefinition is not { } trip)
            return;
        _button.Owner.SetActive(TripPoints.AreShown(trip));
        _button.Face().SetIcon(Kit.FindPicture(TripPoints.Icon(trip)));
    }

    protected override void OnDisabled() => EventManager.FamilyTrip.GainPoints -= HandleGainPoints;

    protected override void OnFrame() => _button.Face().Text = Utils.NumberFormat(GameSave.FamilyTripPoints);

    private static void HandleTap()
    {
        if (FamilyTripController.CurrentEventDefinition is { pointRewardsList.Count: > 0 })
            NewMenuController.OpenScreen<FamilyTripRewardsScreen>();
    }

    private void HandleGainPoints(int points) => StartRoutine(ShowGain(points));

    /// <summary>Two gains at once are shown one after the other.</summary>
    private IEnumerator ShowGain(int points)
    {
        float wait = (float)Math.Max(0, _nextLabel - Clock.Now);
        // The slot is taken before the wait, so that a later gain queues behind this one. Three
        // gains at 10 start at 10, 11.6 and 13.2.
        _nextLabel = Clock.Now + wait + SecondsBetweenLabels;
        if (wait > 0)
            yield return Wait.For(wait);
        Colour colour = Theme.Deep(points > 0 ? Theme.Leaf : Theme.Coral);
        Label label = Kit.Text((points > 0 ? "+" : "") + Utils.NumberFormat(points), 24, colour, TextAlign.Centre).Outlined(Theme.White);
        this.With(label.Pin(0.5f, 0, 0, -32, 100, 30));
        Kit.Sound("Ding");
        try
        {
            for (float shown = 0; shown < LabelSeconds; shown += Clock.Delta)
            {
                // Scaled by the frame's length: 16 units a second for 2 seconds make about 32
                // units at any frame rate.
                label.Transform.LocalPosition -= new Vector3(0, LabelSpeed * Clock.Delta, 0);
                yield return null;
            }
        }
        finally
        {
            // Also when the counter is hidden meanwhile, as on the way home.
            Destroy(label.Owner);
        }
    }
}
