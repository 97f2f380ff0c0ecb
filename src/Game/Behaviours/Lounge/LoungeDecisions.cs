/// <summary>The lounge in the yard. Each of its bonuses is paid once an hour, for the whole household together.</summary>
internal static class LoungeDecisions
{
    private const string Lounge = "VIP_Open";

    private static SimLoopInfo.LoopHappinessData Tuning => SimLoopInfo.GetSimLoopHappyData();

    public static IEnumerable<Decision> Table() =>
    [
        new("CuriousAbout", person =>
        {
            person.UseOrGiveUp(person.GetInteractiveObjectFromRoom("Tent", Lounge));
            if (person.planObject is null)
                return;
            person.Insert("Sub-AdmiringStuff-0");
            EventManager.Game.OnPropActivate("VIPSpot");
        }),
        new("VIPLounge", person =>
        {
            person.Insert("Sub-InsideTent");
            person.Insert("Sub-OnLawnChairs");
            person.Insert("Sub-OnYogaMats");
        }),
        new("VIPInsideTent", RestInTent),
        Use("VIPLawnChairs", "Chaise", () => (Tuning.health_VIPLawnChair, 0, Tuning.eng_VIPLawnChair)),
        Use("VIPYogaMats", "YogaStuff", () => (Tuning.health_VIPYogaMats, Tuning.hunger_VIPYogaMats, Tuning.eng_VIPYogaMats)),
        Use("VIPPushUps", "YogaStuff", () => (Tuning.health_VIPPushUps, Tuning.hunger_VIPPushUps, Tuning.eng_VIPPushUps)),
    ];

    private static void RestInTent(Villager person)
    {
        if (!TakeBonus("Sub-VIPInsideTent"))
            return;
        person.AdjustHappiness(Tuning.hap_VIPInsideTent);
        person.AdjustHappinessTrend(Tuning.hapTrend_VIPInsideTent);
        person.AdjustEnergy(Tuning.eng_VIPInsideTent);
    }

    private static Decision Use(string label, string fixture, Func<(int Health, int Hunger, int Energy)> bonus) => new(label, person =>
    {
        person.UseOrGiveUp(FindFree(person, person.GetInteractiveObjectFromRoom(fixture, Lounge)));
        if (person.planObject is null || !TakeBonus("Sub-" + label))
            return;
        (int health, int hunger, int energy) = bonus();
        person.AdjustHealth(health);
        person.AdjustHunger(hunger);
        person.AdjustEnergy(energy);
    });

    /// <summary>The fixture, or another of its kind beside it if somebody else has it.</summary>
    private static InteractiveObject? FindFree(Villager person, InteractiveObject? fixture) =>
        fixture is null ? null
        : person.planRoom!.objects.Where(thing => thing.ObjectType == fixture.ObjectType).Prepend(fixture)
            .FirstOrDefault(thing => person.TryReserve(thing));

    /// <returns>Whether the bonus was due; it isn't again for an hour.</returns>
    internal static bool TakeBonus(string key)
    {
        if (!GameController.IsVIPBonusTimer(key))
            return false;
        GameController.AddVIPBonusTimer(key);
        return true;
    }
}
