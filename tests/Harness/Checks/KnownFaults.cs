namespace Harness.Checks;

/// <summary>Checks that are off because somebody is at work on what they find. Delete the line when it is mended.</summary>
internal static class KnownFaults
{
    public static readonly string[] Names =
    [
        // A journey that begins with the open bar loses the HUD.
        "HudGone",

        // Windows that open by themselves take clicks from their first frame on.
        "SurprisedClick",

        // Records that come back otherwise than they were: each start replaces the lounge's, and neither meals nor medicine are saved.
        "vipSettings", "villagers.disease", "villagers.nutrition",
    ];
}
