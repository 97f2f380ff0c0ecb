/// <summary>Which advertisement brought the player.</summary>
public sealed record AppsFlyerConversionData
{
    /// <summary>
    /// The fields bear the names of the JSON keys, so renaming one would cut it off from its value.
    /// Only "Non-Organic" here leads HandleConversionData past the basic event.
    /// </summary>
    public string af_status = "";
    public string af_message = "";
    public string media_source = "";
    public string campaign = "";
    public string clickid = "";
    public string af_siteid = "";
    public string af_sub1 = "";
    public string af_sub2 = "";
    public string af_sub3 = "";
    public string af_sub4 = "";
    public string af_sub5 = "";
    public string click_time = "";
    public string install_time = "";
    public string agency = "";
    /// <summary>
    /// True adds campaign_id and the adgroup, adset and ad fields to the second event.
    /// </summary>
    public bool is_fb;
    public string adgroup = "";
    public string adgroup_id = "";
    public string campaign_id = "";
    public string adset = "";
    public string adset_id = "";
    public string ad_id = "";
}
