/*
 * Shared frame for windows that sell time. A derived class gives the trip, price and duration,
 * builds its layout with Sheet and calls Pay from its buy handler; it must grant the time only if
 * Pay returns true. OnFrame keeps the texts current and shows either the buy button or the notice
 * that the money is short.
 */
using Engine;
using Engine.Interface;
using UI.Store;

/// <summary>A window that sells time: a skipped wait or a longer stay.</summary>
public abstract class TripTimePopup : StorePopup
{
    private Label _time = null!, _notEnough = null!;
    private Button _buy = null!;
    /// <summary>
    /// Differs from any price of zero or more, so the first frame with a trip writes the price.
    /// </summary>
    private int _shownCost = -1;

    protected abstract TripEventDefinition? Trip { get; }

    /// <summary>
    /// Read again for the check and for the payment, so it must not change during a call.
    /// </summary>
    protected abstract int Cost { get; }

    protected abstract TimeSpan Time { get; }

    private bool CanPay => Trip is { } trip && GameSave.GetCurrency(trip.skipCooldownCostType) >= Cost;

    public override void Open()
    {
        base.Open();
        // Fills the window at once, without waiting for the next frame.
        OnFrame();
    }

    /// <returns>Whether the price was paid.</returns>
    protected bool Pay(string reason, string item)
    {
        // A price of zero counts as not paid. CanPay is false without a trip, so the trip exists
        // below.
        if (Cost <= 0 || !CanPay)
            return false;
        GameSave.UseCurrency(Trip!.skipCooldownCostType, Cost, reason, item);
        SoundController.Play("Coin");
        return true;
    }

    protected override void OnFrame()
    {
        _time.Text = Utils.GetShortenedTimeText(Time);
        _buy.Owner.SetActive(CanPay);
        _notEnough.Owner.SetActive(!CanPay);
        if (_shownCost != Cost && Trip is { } trip)
            _buy.Face().ShowPrice(_shownCost = Cost, trip.skipCooldownCostType);
    }

    /// <param name="texts">The start of its text keys, which end in "Title", "Note", "Text", "No" and "Buy".</param>
    protected RectTransform Sheet(string texts, Accent accent, Colour colour, Action buy)
    {
        Image arrow = Kit.Picture("turn-arrow");
        arrow.Colour = colour;
        // Buy button and notice overlap, which works because OnFrame shows only one of them.
        return Popup(
            Kit.Window(accent, 70,
                arrow.At(30, 146, 48, 112),
                Kit.Picture("big-hourglass").Rotated(10).At(44, 104, 210, 210),
                (_time = Kit.Text("", 52)).At(290, 104, 340, 64),
                Kit.Text(texts + "Note", 18, Theme.Soft).At(290, 168, 340, 26),
                Kit.Paragraph(texts + "Text", 18).At(290, 208, 330, 80),
                Kit.Button(texts + "No", Theme.Sand, Close).At(40, 332, 170, 62),
                (_notEnough = Kit.Paragraph("YouCantAffordThis", 18, Theme.Deep(Theme.Coral))).At(290, 338, 330, 56),
                (_buy = Kit.PriceButton(texts + "Buy", Theme.Teal, buy)).At(226, 332, 394, 62)).At(310, 168, 660, 424),
            Kit.Ribbon(texts + "Title", 640, 130, 420, colour),
            Kit.Close(Close).At(944, 154, 42, 42));
    }
}
