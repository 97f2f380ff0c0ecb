/// <summary>The words and pictures of a trip that several windows show.</summary>
internal static class TripTexts
{
    public static string Name(TripEventDefinition trip) => Utils.Localize(trip.id + "Name");

    /// <summary>A text with the trip's name in it.</summary>
    public static string Titled(string key, TripEventDefinition trip) => Fill(key, "[name]", Name(trip));

    public static string Fill(string key, string placeholder, object value) =>
        Utils.Localize(key).Replace(placeholder, value is int number ? Utils.NumberFormat(number) : $"{value}", StringComparison.Ordinal);

    public static string Postcard(TripEventDefinition trip) => "postcard_" + trip.id;

    /// <summary>How long the trip stays on offer; empty without one.</summary>
    public static string TimeOnOffer() => FamilyTripController.Instance?.ActiveTripEventInstance is { } offer
        ? Utils.GetTimeLeftText(offer.GetTimeRemaining())
        : "";

    public static string NoOffer() => $"{Utils.Localize("TravelPopup_NoFT")}\n{NextOffer()}";

    /// <summary>Which trip comes next, and when; empty if none is known.</summary>
    public static string NextOffer()
    {
        DateTime now = HvEventSystem.EventDateTime();
        HvEventSystem.FamilyTripInstance? next = HvEventSystem.AllEvents.Where(known => known.IsSupported)
            .SelectMany(known => known.AllEventInstances).OfType<HvEventSystem.FamilyTripInstance>()
            .Where(offer => offer.StartDate > now && offer.TripEventDefinition is not null)
            .MinBy(offer => offer.StartDate);
        return next is null
            ? ""
            : Titled("uiTravelNext", next.TripEventDefinition!)
                .Replace("[value]", Utils.GetTimeInWords(next.StartDate - now), StringComparison.Ordinal);
    }

    /// <summary>The wait for the next trip, and the points on the way to the next prize.</summary>
    public static IEnumerable<string> CostOfLeaving()
    {
        if (FamilyTripController.EventDefinition is { cooldown: > 0 } offer)
            yield return Fill("uiTripLeaveWait", "[value]", Utils.GetTimeInWords(TimeSpan.FromSeconds(offer.cooldown)));
        int points = GameSave.FamilyTripPoints;
        if (points > 0 && FamilyTripController.CurrentEventDefinition?.pointRewardsList.Find(tier => tier.points > points) is { } next)
            yield return Fill("uiTripLeavePoints", "[value]", next.points - points);
    }

    public static void Say(string text) => EventManager.Game.OnDealerSay(new StatusReport("famtrip", text, important: true, null));
}
