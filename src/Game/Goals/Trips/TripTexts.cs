/// <summary>The words and pictures of a trip that several windows show.</summary>
internal static class TripTexts
{
    public static string Name(TripEventDefinition trip) => Utils.Localize(trip.id + "Name");

    /// <summary>A text with the trip's name in it.</summary>
    public static string Titled(string key, TripEventDefinition trip) => Fill(key, "[name]", Name(trip));

    public static string Fill(string key, string placeholder, object value) =>
        Utils.Localize(key).Replace(placeholder, $"{value}", StringComparison.Ordinal);

    public static string Postcard(TripEventDefinition trip) => "postcard_" + trip.id;

    /// <summary>How long the trip stays on offer; empty without one.</summary>
    public static string TimeOnOffer() => FamilyTripController.Instance?.ActiveTripEventInstance is { } offer
        ? Utils.GetTimeLeftText(offer.GetTimeRemaining())
        : "";

    public static void Say(string text) => EventManager.Game.OnDealerSay(new StatusReport("famtrip", text, important: true, null));
}
