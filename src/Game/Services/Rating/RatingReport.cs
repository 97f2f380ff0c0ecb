/// <summary>Reports an answer to the rating question or to the request for feedback.</summary>
internal static class RatingReport
{
    public static void Send(string eventName, string popupId, string trigger, string result) => AnalyticSystem.ReportEvent(eventName, new()
    {
        ["Version"] = GameSave.SaveVersion,
        ["Amount of Lifetime Popups"] = GameSave.GetPopupCount(popupId),
        ["Trigger"] = trigger,
        ["Result"] = result,
    });
}
