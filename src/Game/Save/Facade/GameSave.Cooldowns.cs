using System.Globalization;
using CheatsMenu.Attributes;

/// <remarks>
/// Some behaviours have a cooldown. End times use the live event clock and are keyed by the person's or pet's unique id and the plan's id.
/// </remarks>
public sealed partial class GameSave
{
    private const string CooldownKey = "behaviourCooldowns";

    private Dictionary<string, Dictionary<string, DateTime>> behaviourCooldowns = [];

    public static bool IsBehaviourOnCooldown(string villager, string bev)
    {
        if (Instance is not { } save)
            return false;
        if (save.behaviourCooldowns.TryGetValue(villager, out Dictionary<string, DateTime>? ends)
            && ends.TryGetValue(bev, out DateTime end))
            return end > HvEventSystem.EventDateTime();

        return VillagerManager.GuestBehaviourCooldowns.TryGetValue(villager, out ends) && ends.TryGetValue(bev, out end)
            && end > GameSystem.GetGameDateTime();
    }

    public static DateTime GetBehaviourCooldownEnd(string villager, string bev) =>
        Instance?.behaviourCooldowns.GetValueOrDefault(villager)?.GetValueOrDefault(bev) ?? default;

    /// <param name="villager">The person's unique id.</param>
    /// <param name="bev">The plan's id.</param>
    /// <param name="cd">Seconds.</param>
    public static void AddBehaviourCooldown(string villager, string bev, int cd)
    {
        if (cd < 1 || Instance is not { } save)
            return;

        if (!save.behaviourCooldowns.TryGetValue(villager, out Dictionary<string, DateTime>? ends))
            save.behaviourCooldowns[villager] = ends = [];
        ends[bev] = HvEventSystem.EventDateTime().AddSeconds(cd);
    }

    /// <summary>Clears the cooldowns of trip behaviours when a trip starts.</summary>
    public static void ResetTripCoolDowns() => Instance?.DropCooldowns(DataStorage.GetIdlePlanExists);

    [Cheat("Reset All Cooldowns", "Behaviours")]
    public static void ResetBehaviours() => Instance?.behaviourCooldowns.Clear();

    /// <summary>Removes cooldowns that have expired, match the predicate, or belong to persons and pets who have left.</summary>
    private void DropCooldowns(Func<string, bool> isDropped)
    {
        DateTime now = HvEventSystem.EventDateTime();
        HashSet<string> household = [.. villagers.Select(person => person.uniqueId).Concat(pets.Select(pet => pet.UniqueId))
            .Select(id => id.ToString(CultureInfo.InvariantCulture))];
        foreach ((string id, Dictionary<string, DateTime> ends) in behaviourCooldowns.ToArray())
        {
            foreach (string behaviour in ends.Where(end => end.Value <= now || isDropped(end.Key)).Select(end => end.Key).ToArray())
                ends.Remove(behaviour);
            if (ends.Count == 0 || !household.Contains(id))
                behaviourCooldowns.Remove(id);
        }
    }
}
