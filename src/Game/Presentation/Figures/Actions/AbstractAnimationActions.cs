using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>
/// The actions of one kind of character, by name. Ids below the clip count are the original clips; the rest are mirrored clips.
/// </summary>
public abstract class AbstractAnimationActions
{
    protected readonly Dictionary<string, int> NamesToIdsMap = [];

    private readonly Dictionary<string, float> _cachedClipLengths = [];

    protected AbstractAnimationActions(IReadOnlyList<AnimationClip> actionClips) => ActionClips = actionClips;

    public IReadOnlyList<AnimationClip> ActionClips { get; }

    /// <summary>The clips that also serve the opposite facing, in the order of their mirrored ids, with their mirrored names.</summary>
    internal List<(AnimationClip Clip, string MirroredName)> MirrorableClips { get; } = [];

    internal IReadOnlyDictionary<string, int> IdsByName => NamesToIdsMap;

    /// <summary>Finds the clip that best matches a name.</summary>
    /// <returns>The action id. Missing is true if nothing matched and the id is the fallback's.</returns>
    public virtual (int Id, bool Missing) NameToActionId(string actionName, BodyDirection bodyDirection) =>
        NamesToIdsMap.TryGetValue(actionName, out int id) ? (id, false) : (-1, true);

    /// <summary>Seconds; 0 for a name that no clip has.</summary>
    public float GetAnimationClipLength(string clipName)
    {
        if (_cachedClipLengths.TryGetValue(clipName, out float length))
            return length;
        return _cachedClipLengths[clipName] = ActionClips.FirstOrDefault(clip => clip.Name == clipName)?.Length ?? 0;
    }

    public AnimationClip ClipOf(int id) => id < ActionClips.Count ? ActionClips[id] : MirrorableClips[id - ActionClips.Count].Clip;

    /// <summary>The facing that an action implies; null keeps the current facing.</summary>
    internal abstract BodyDirection? FacingOf(string actionName);

    /// <param name="mirrors">Name suffixes and their mirrored forms; the first match is used.</param>
    protected void BuildNames(IReadOnlyList<(string Ending, string Mirrored)> mirrors)
    {
        for (int i = 0; i < ActionClips.Count; i++)
        {
            AnimationClip clip = ActionClips[i];
            NamesToIdsMap[clip.Name] = i;
            foreach ((string ending, string mirrored) in mirrors)
            {
                if (!clip.Name.EndsWith(ending, StringComparison.Ordinal))
                    continue;
                MirrorableClips.Add((clip, clip.Name.Replace(ending, mirrored, StringComparison.Ordinal)));
                break;
            }
        }

        for (int i = 0; i < MirrorableClips.Count; i++)
            NamesToIdsMap[MirrorableClips[i].MirroredName] = ActionClips.Count + i;
    }

    /// <summary>Tries the name with the character's facing, then the front instead of a missing back.</summary>
    protected int? FindFacing(string actionName, BodyDirection bodyDirection)
    {
        if (!EndsWithDirection(actionName))
        {
            actionName = $"{actionName} {bodyDirection.ToDirectionString()}";
            if (NamesToIdsMap.TryGetValue(actionName, out int facing))
                return facing;
        }

        if (!actionName.EndsWith("NW", StringComparison.Ordinal) && !actionName.EndsWith("NE", StringComparison.Ordinal))
            return null;
        string front = actionName.Replace("NW", "SW", StringComparison.Ordinal).Replace("NE", "SE", StringComparison.Ordinal);
        return NamesToIdsMap.TryGetValue(front, out int id) ? id : null;
    }

    private static bool EndsWithDirection(string name) => name.Length >= 2 && name[^2..] is "NW" or "NE" or "SW" or "SE";
}
