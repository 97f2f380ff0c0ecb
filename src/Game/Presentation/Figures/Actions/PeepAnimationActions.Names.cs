namespace Hearthvale.Character;

/// <content>Resolving action names to clips.</content>
public sealed partial class PeepAnimationActions
{
    /// <summary>Names that plans use for clips with another name.</summary>
    private static readonly Dictionary<string, (string Clip, bool IsValid)> FallbackIdsMap = new()
    {
        ["Dizzy"] = ("FallAsleep", true),
        ["StandStillN"] = ("StandStillNW", true),
        ["HeadDownSW"] = ("head5", true),
        ["HeadUpEyeCloseE"] = ("head9", true),
        ["HeadUpEyeOpenE"] = ("head8", true),
        ["HeadUpEyeCloseNW"] = ("head11", true),
        ["HeadUpOpenE"] = ("head1", true),
        ["HeadDownSE"] = ("head2", true),
        ["Sit NW"] = ("SitNW", true),
        ["Sit NE"] = ("SitNE", true),
        ["Twirl CW"] = ("Twirl_CW", true),
        ["SoreThroat"] = ("Cough", true),
        ["BentUpStill"] = ("Work", true),
        ["SitSHeadDown"] = ("SitNW", true),
        ["Shake Head"] = ("ShakeHead", true),
    };

    private static readonly (string Ending, string Mirrored)[] TargetToSearchDirectionMap =
    [
        ("NW", "NE"),
        ("SW", "SE"),
        ("idle1_back", "idle1_back_e"),
        ("idle1_front", "idle1_front_e"),
        ("Work", "WorkE"),
        ("WorkingSouth", "WorkingSouthE"),
        ("StandNWHeadMove", "StandNEHeadMove"),
        ("StompingW", "StompingE"),
        ("Bend", "BendE"),
        ("Bend_Start", "Bend_StartE"),
        ("Bend_Looping", "Bend_LoopingE"),
        ("Bend_End", "Bend_EndE"),
        ("EmbraceW", "EmbraceE"),
        ("StandStillNW", "StandStillNE"),
        ("Twirl_CW", "Twirl CCW"),
        ("LyingInbedW", "LyingInbedE"),
        ("UnrestfulSleepW", "UnrestfulSleepE"),
        ("run_back", "run_back_e"),
        ("run_front", "run_front_e"),
        ("Dance_Thriller", "Dance_Thriller_SE"),
        ("Do The Monkey", "Do The Monkey SE"),
        ("Lie Down", "Lie Down SE"),
        ("SwingArm", "SwingArmNE"),
        ("CheckingAbove", "CheckingAboveSE"),
        ("CheckingFloor", "CheckingFloorSE"),
        ("Scrub", "ScrubE"),
        ("Surf_1", "Surf_1_E"),
        ("Surf_2", "Surf_2_E"),
    ];

    private static readonly Dictionary<string, BodyDirection> AnimsToBodyDirections = new()
    {
        ["NW"] = BodyDirection.NorthWest,
        ["NE"] = BodyDirection.NorthEast,
        ["SW"] = BodyDirection.SouthWest,
        ["SE"] = BodyDirection.SouthEast,
        ["idle1_back"] = BodyDirection.NorthWest,
        ["idle1_back_e"] = BodyDirection.NorthEast,
        ["idle1_front"] = BodyDirection.SouthWest,
        ["idle1_front_e"] = BodyDirection.SouthEast,
        ["Work"] = BodyDirection.NorthWest,
        ["WorkE"] = BodyDirection.NorthEast,
        ["WorkingSouth"] = BodyDirection.SouthWest,
        ["WorkingSouthE"] = BodyDirection.SouthEast,
        ["StandNWHeadMove"] = BodyDirection.NorthWest,
        ["StandNEHeadMove"] = BodyDirection.NorthWest,
        ["StompingW"] = BodyDirection.SouthWest,
        ["StompingE"] = BodyDirection.SouthEast,
        ["Bend"] = BodyDirection.SouthWest,
        ["BendE"] = BodyDirection.SouthEast,
        ["EmbraceW"] = BodyDirection.SouthWest,
        ["EmbraceE"] = BodyDirection.SouthEast,
        ["Scrub"] = BodyDirection.SouthWest,
        ["Surf_1"] = BodyDirection.SouthWest,
        ["Surf_2"] = BodyDirection.SouthWest,
        ["Surf_1_E"] = BodyDirection.SouthEast,
        ["Surf_2_E"] = BodyDirection.SouthEast,
    };
}
