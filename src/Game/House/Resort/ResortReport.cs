/// <summary>Analytics events that also tell how the resort fares.</summary>
internal static class ResortReport
{
    public static void Send(string id, params ReadOnlySpan<(string Name, object Value)> details)
    {
        var values = new Dictionary<string, object>
        {
            ["foodBalance"] = GameSave.GetCurrency(Currency.Food),
            ["popularity"] = GameSave.ResortPopularity,
            ["approval"] = (int)GameSave.ResortApproval,
        };
        foreach ((string name, object value) in details)
            values[name] = value;
        AnalyticSystem.ReportEvent(id, values);
    }
}
