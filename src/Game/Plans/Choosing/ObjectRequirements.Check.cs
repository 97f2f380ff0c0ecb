/*
 * Checks a villager against an object's demands on age, other objects, carried items and
 * pregnancy. MeetsRequirement asks FindObstacle for the first demand that fails, passes its reason
 * to the caller and sets its thought, if it has one, on the villager. The order of the checks
 * therefore decides which reason is given when several fail.
 */
using Engine;

public partial class ObjectRequirements
{
    /// <summary>Someone who fails for a reason also shows it as a thought.</summary>
    /// <param name="failure">A short reason; empty for some failures.</param>
    public bool MeetsRequirement(AbstractVillager villager, out string failure)
    {
        failure = "";
        if (villager == null)
            return false;
        // The pattern matches only a non-null pair, so null from FindObstacle means that nothing
        // stands in the way.
        if (FindObstacle(villager) is not var (reason, thought))
            return true;
        failure = reason;
        if (thought.Length > 0)
            villager.SetCurrentThought(thought, villager.Identifier, null);
        return false;
    }

    private (string Reason, string Thought)? FindObstacle(AbstractVillager villager)
    {
        if (villager.DisplayAge() < minAge)
            return ("tooYoung", "eSayTooYoung");
        if (villager.DisplayAge() > maxAge)
            return ("tooOld", "eSayTooOld");
        if (objects.Find(id => id.Length > 0 && Island.instance?.GetTarget(id) == null) is { } missing)
        {
            Log.Info($"get target? {objects.Count} {missing}");
            return ("", "");
        }

        List<string> carried = villager.GetCarryingObjectIds();
        // An item matches by its id or its object type; if the carried object can't be found, only
        // the id counts.
        bool hasItem = carried.Exists(id => items.Contains(id) || items.Contains(villager.GetCarryingObject(id).Ref()?.ObjectType ?? id));
        // A matching item is accepted even where empty hands are asked for.
        if (notCarryingAnything && carried.Count > 0 && !hasItem)
            return ("handsFull", "eSayHandsAreFull");
        if (!notCarryingAnything && items.Count > 0 && !hasItem)
            return ("", "");
        // Works both ways: a pregnant person fails unless pregnancy is asked for. Villagers of
        // other classes skip this check.
        if (villager is Villager person && person.IsPregnant() != pregnant)
            return pregnant ? ("", "") : ("pregnant", "eSayCaringForBaby");
        return null;
    }
}
