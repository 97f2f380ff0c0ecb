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

    public PetAnimationActions(IReadOnlyList<AnimationClip> actionClips) : base(actionClips) => BuildNames(ToFlipDirectionsMap);

    public override (int Id, bool Missing) NameToActionId(string actionName, BodyDirection bodyDirection)
    {
        if (NamesToIdsMap.TryGetValue(actionName, out int id))
            return (id, false);
        return FindFacing(actionName, bodyDirection) is { } facing ? (facing, false) : (NamesToIdsMap.GetValueOrDefault(Fallback), true);
    }

    internal override BodyDirection? FacingOf(string actionName) =>
        actionName.Length >= 2 && BodyDirectionsMap.TryGetValue(actionName[^2..], out BodyDirection direction) ? direction : null;
}
