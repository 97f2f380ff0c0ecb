using Engine;

namespace Hearthvale.Character;

/// <content>Maps the pose names in plan steps to clips.</content>
public sealed partial class PeepAnimationController
{
    /// <summary>Keyed by pose and direction, concatenated.</summary>
    private static readonly Dictionary<string, string> _positionsDictionary = new()
    {
        ["Upright"] = "idle1_front",
        ["UprightSouth"] = "idle1_front",
        ["UprightSouthwest"] = "idle1_front",
        ["UprightSoutheast"] = "idle1_front_e",
        ["UprightNortheast"] = "idle1_back_e",
        ["UprightNorthwest"] = "idle1_back",
        ["Bent"] = "Bend",
        ["SittingNW"] = "Sit In Chair NW",
        ["SittingNE"] = "Sit In Chair NE",
        ["SittingSW"] = "Sit In Chair SW",
        ["SittingSE"] = "Sit In Chair SE",
        ["Sitting"] = "SitNW",
        ["Still"] = "idle1_front",
        ["LyingSW"] = "Lie SW",
        ["Lying"] = "LieDown",
        ["LyingSE"] = "Lie SE",
        ["Watching"] = "idle1_front",
        ["InChairArmUpNE"] = "Sit In Chair NE",
        ["InChairArmUpNW"] = "Sit In Chair NW",
        ["InChairNE"] = "Sit In Chair NE",
        ["InChairNW"] = "Sit In Chair NW",
        ["ReachingN"] = "GettingNW",
        ["GettingNW"] = "GettingNW",
        ["GettingNE"] = "GettingNE",
        ["ReachingS"] = "Bend",
        ["PointingNE"] = "WorkE",
        ["PointingNW"] = "Work",
        ["PointingSE"] = "WorkingSouthE",
        ["PointingSW"] = "WorkingSouth",
        ["SittingS"] = "Sit In Chair SE",
    };

    /// <returns>The action to play, or null for an unknown pose.</returns>
    public string? GetAnimationFromPosition(string position, string direction)
    {
        if (_positionsDictionary.TryGetValue(position + direction, out string? animation))
            return animation;
        Log.Error("animation key does not exist: " + position + direction);
        return null;
    }
}
