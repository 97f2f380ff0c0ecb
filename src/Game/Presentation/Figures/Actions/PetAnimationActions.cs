/*
 * Finds the clip id for a pet's action. NameToActionId first swaps a person's clip name for a
 * pet's, then looks for the exact name, then for a clip that faces a suitable way, and at last
 * takes the fallback. FacingOf reads the direction from the end of a name.
 */
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>The animation actions of one kind of pet.</summary>
public sealed class PetAnimationActions : AbstractAnimationActions
{
    private const string Fallback = "Idle SW";

    private static readonly (string Ending, string Mirrored)[] ToFlipDirectionsMap = [("NW", "NE"), ("SW", "SE")];

    private static readonly Dictionary<string, BodyDirection> BodyDirectionsMap = new()
    {
        ["NW"] = BodyDirection.NorthWest,
        ["NE"] = BodyDirection.NorthEast,
        ["SW"] = BodyDirection.SouthWest,
        ["SE"] = BodyDirection.SouthEast,
    };

    /// <summary>What pets do instead of a person's clip, in plans that both run.</summary>
    private static readonly Dictionary<string, string> s_forPersonClips = new()
    {
        ["Hop"] = "Jump",
        ["StandNWHeadMove"] = "Sniff",
        ["idle1_front"] = "Idle SW",
        ["idle1_front_e"] = "Idle SE",
        ["idle1_back"] = "Idle NW",
        ["idle1_back_e"] = "Idle NE",
    };

    public PetAnimationActions(IReadOnlyList<AnimationClip> actionClips) : base(actionClips) => BuildNames(ToFlipDirectionsMap);

    public override (int Id, bool Missing) NameToActionId(string actionName, BodyDirection bodyDirection)
    {
        // The swap comes before any lookup, so "Hop" becomes "Jump" even if the pet has a clip
        // called "Hop".
        actionName = s_forPersonClips.GetValueOrDefault(actionName, actionName);
        // An exact name wins whatever the direction: "Idle SW" with NorthEast still gives the
        // "Idle SW" clip.
        if (NamesToIdsMap.TryGetValue(actionName, out int id))
            return (id, false);
        return FindFacing(actionName, bodyDirection) is { } facing ? (facing, false) : (NamesToIdsMap.GetValueOrDefault(Fallback), true);
    }

    /// <summary>
    /// Only the last two characters count, and their case matters: "Idle SW" gives SouthWest, while
    /// "Idle" or a one-letter name gives null.
    /// </summary>
    internal override BodyDirection? FacingOf(string actionName) =>
        actionName.Length >= 2 && BodyDirectionsMap.TryGetValue(actionName[^2..], out BodyDirection direction) ? direction : null;
}
