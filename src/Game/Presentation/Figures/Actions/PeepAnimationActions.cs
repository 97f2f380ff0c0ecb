/*
 * Turns an action name and a body direction into the id of a person's animation clip. The
 * constructor prepares the name table from the clips, and NameToActionId then tries looser and
 * looser matches until it ends at the fallback clip. FacingOf works the other way and reads a
 * direction from an action name.
 */
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>The animation actions of persons.</summary>
public sealed partial class PeepAnimationActions : AbstractAnimationActions
{
    /// <summary>
    /// Prefixes, compared with case: "Doze" also covers "DozeOff", but not "doze".
    /// </summary>
    private static readonly string[] s_rests = ["Sleep", "FallAsleep", "Doze", "Lie", "UnrestfulSleep", "LyingInbed"];

    /// <summary>Played when no clip matches a name.</summary>
    private readonly string _fallbackAnimation;

    public PeepAnimationActions(IReadOnlyList<AnimationClip> actionClips, string fallbackAnimation = "idle1_front") : base(actionClips)
    {
        _fallbackAnimation = fallbackAnimation;
        BuildNames(TargetToSearchDirectionMap);
    }

    public IReadOnlyDictionary<string, int> NamesesToIdsMap => NamesToIdsMap;

    public override (int Id, bool Missing) NameToActionId(string actionName, BodyDirection bodyDirection)
    {
        // Some clips with a plain name are drawn from one side, and have another for the other side.
        string? facing = bodyDirection.ToDirectionString();
        // The first hit wins, so a directed clip is preferred to a plain one. "Sit" facing
        // SouthEast tries "Sit SE", "SitSE", "SitE" and then "Sit".
        if (NamesToIdsMap.TryGetValue($"{actionName} {facing}", out int id)
            || NamesToIdsMap.TryGetValue(actionName + facing, out id)
            || (bodyDirection == BodyDirection.SouthEast && NamesToIdsMap.TryGetValue(actionName + "E", out id))
            || NamesToIdsMap.TryGetValue(actionName, out id))
            return (id, false);
        // An entry that isn't valid still gives its clip's id, but reports the action as missing,
        // so the caller can choose whether to play it.
        if (FallbackIdsMap.TryGetValue(actionName, out (string Clip, bool IsValid) listed)
            && NamesToIdsMap.TryGetValue(listed.Clip, out id))
            return (id, !listed.IsValid);
        // If even the fallback clip has no entry, the id is 0, and Missing is true.
        return FindFacing(actionName, bodyDirection) is { } near
            ? (near, false)
            : (NamesToIdsMap.GetValueOrDefault(_fallbackAnimation), true);
    }

    /// <summary>Whether the action shows somebody who sleeps or rests.</summary>
    public static bool IsRest(string actionName) =>
        Array.Exists(s_rests, start => actionName.StartsWith(start, StringComparison.Ordinal));

    internal override BodyDirection? FacingOf(string actionName)
    {
        if (AnimsToBodyDirections.TryGetValue(actionName, out BodyDirection direction))
            return direction;
        // Without an entry for the whole name, its last two characters are tried as a key. The
        // length check keeps the slice within the name.
        return actionName.Length >= 2 && AnimsToBodyDirections.TryGetValue(actionName[^2..], out direction) ? direction : null;
    }
}
