/// <summary>What can break in the house, how persons react, and which props indicate each fault.</summary>
internal static class Malfunctions
{
    /// <summary>Plans that a malfunction never interrupts.</summary>
    public static readonly IReadOnlySet<string> Undisturbed = new HashSet<string>
    {
        "ShakeHead", "Collectable-plan", "SellOnEbay", "UsingPhone", "DeployWeedBomb", "NotFeelingWell", "SymptomHiccup", "SymptomThroat",
        "SymptomStomach", "SymptomHead", "SymptomLung", "SymptomSkin", "SymptomNose", "MourningTheDead",
    };

    /// <summary>The props that indicate the fault behind each reaction. The first bathroom's props have no room in their names.</summary>
    private static readonly Dictionary<string, string[]> s_signs = new()
    {
        ["FreakOutToiletLeak"] =
        [
            "malfunctionToiletProp", "MalfunctionToilet", "MalfunctionToilet_Room5", "MalfunctionToilet_Room7",
            "MalfunctionToilet_Room8", "MalfunctionToilet_Room10",
        ],
        ["FreakOutBathroomSinkLeak"] =
        [
            "malfunctionSinkProp",
            "MalfunctionBRoomSink",
            "MalfunctionSink_Room5",
            "MalfunctionSink_Room7",
            "MalfunctionSink_Room8",
            "MalfunctionSink_Room10",
        ],
        ["FreakOutShowerLeak"] =
        [
            "malfunctionShowerProp", "MalfunctionShower", "MalfunctionShower_Room5", "MalfunctionShower_Room8", "MalfunctionShower_Room10",
        ],
        ["FreakOutCloggedBathroom"] =
        [
            "malfunctionCloggedBathroomProp",
            "MalfunctionCloggedBathroom",
            "MalfunctionCloggedBathroom_Room5",
            "MalfunctionCloggedBathroom_Room7",
            "MalfunctionCloggedBathroom_Room8",
            "MalfunctionCloggedBathroom_Room10",
        ],
        ["StompAnts"] = ["MalfunctionAnts1"],
        ["FreakOutCableDown"] = ["MalfunctionCableTV"],
        ["FreakOutKitchenFire"] = ["MalfunctionStoveFire"],
        ["FreakOutKitchenSinkLeak"] = ["MalfunctionKitchenSink"],
        ["FreakOutBrokenFridge"] = ["MalfunctionFridge"],
        ["ReadingManual"] = ["MalfunctionComputer", "MalfunctionInternet"],
        ["FreakOutInternetDown"] = ["MalfunctionComputer", "MalfunctionInternet"],
        ["FreakOutBrokenComputer"] = ["MalfunctionComputer", "MalfunctionInternet"],
    };

    public static bool IsReaction(string plan) => s_signs.ContainsKey(plan);

    /// <summary>Whether switching this prop off ends the reaction.</summary>
    public static bool Ends(string prop, string reaction) => s_signs.TryGetValue(reaction, out string[]? signs) && signs.Contains(prop);
}
