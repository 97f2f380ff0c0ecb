/*
 * Supplies the building blocks for the answers in the event tables. The methods that return an
 * EventEffect work on the whole event, its money or the house, while those that return an action
 * on a Villager change one person and need On, Person, SecondPerson or Reader to choose whom.
 * Nothing happens when a block is built: EventRow runs the effects in their listed order once the
 * player has answered.
 */
using TileMap;

using static EventPersons;

/// <summary>What answers do. An effect on a person who is no longer here is left out; a payment takes at most the balance.</summary>
internal static class EventEffects
{
    private const string Reason = "event";

    /// <summary>
    /// These read the reward when the answer runs, not when the table is built, so an effect listed
    /// earlier can still redraw it or set it to 0.
    /// </summary>
    public static readonly EventEffect
        SpendReward = ev => Spend(ev.reward)(ev),
        GainReward = ev => Gain(ev.reward)(ev),
        GainRewardAsFood = ev => Gain(ev.reward, Currency.Food)(ev),
        NoReward = ev => ev.reward = 0;

    /// <param name="paidAs">The event that the payment is reported for, if not its own.</param>
    public static EventEffect Spend(int amount, string currency = Currency.Coins, string? paidAs = null) => ev =>
    {
        // Zero and negative amounts are skipped, so NoReward followed by SpendReward costs nothing
        // and a negative amount can't act as a gain.
        if (amount > 0)
            GameSave.UseCurrency(currency, amount, Reason, paidAs ?? ev.id);
    };

    /// <param name="amount">Asked at the moment of the answer.</param>
    public static EventEffect Spend(Func<int> amount, string currency = Currency.Coins) => ev => Spend(amount(), currency)(ev);

    public static EventEffect Gain(int amount, string currency = Currency.Coins, string reason = Reason) => ev =>
    {
        // As with Spend, nothing is booked for zero or less.
        if (amount > 0)
            GameSave.GainCurrency(currency, amount, reason, ev.id);
    };

    /// <summary>Grants one of the items, each as likely as the others.</summary>
    public static EventEffect Grant([ContentId("item")] params string[] items) =>
        _ => EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + PlanVerbs.AnyOf(items));

    public static EventEffect Props(params string[] props) => _ => Array.ForEach(props, House.PropCheat);

    public static EventEffect Sounds(params string[] effects) => _ => Array.ForEach(effects, effect => SoundController.PlayEffect(effect));

    public static EventEffect Smudges(int count) => _ =>
    {
        for (int i = 0; i < count; i++)
            CollectiblesManager.SpawnTrash("DirtSmudge", FMapMaterial.Interior);
    };

    /// <summary>
    /// The age limits are handed on as they are; the defaults of 0 and int.MaxValue leave no age
    /// out.
    /// </summary>
    public static EventEffect Everyone(string plan, int fromAge = 0, int belowAge = int.MaxValue) =>
        _ => Household.MakeAllVillagersDoIt(plan, withinRect: default, fromAge, belowAge, VillagerGender.none);

    public static EventEffect EveryonesTrend(int change) => _ => Household.AffectAllVillagersHappiness(change, adultOnly: false);

    /// <summary>
    /// FindAll builds a new list, so the loop isn't disturbed if the household changes meanwhile.
    /// People without a status are passed over.
    /// </summary>
    public static EventEffect EveryonesHappiness(int change) =>
        _ => Household.villagers.FindAll(static person => person.status is not null).ForEach(Happiness(change));

    public static EventEffect Person(params Action<Villager>[] changes) => On(ev => ev.villager, changes);

    public static EventEffect SecondPerson(params Action<Villager>[] changes) => On(ev => ev.villager2, changes);

    /// <summary>
    /// Asks for the reader when the answer runs, and falls back to whoever is reading e-mail then.
    /// </summary>
    public static EventEffect Reader(params Action<Villager>[] changes) => On(Target_ReadingEmail, changes);

    /// <summary>
    /// The target is asked once, so all changes reach the same person, in order. Presence is
    /// checked only before the first change: if one sends the person away, the later ones still
    /// run.
    /// </summary>
    public static EventEffect On(EventTarget target, params Action<Villager>[] changes) => ev =>
    {
        if (target(ev).IfHere() is not { } person)
            return;
        foreach (Action<Villager> change in changes)
            change(person);
    };

    public static Action<Villager> Plan([ContentId("plan")] string plan) => person => person.StartPlan(plan);

    /// <summary>
    /// Differs from Plan in calling StartBehaviour rather than StartPlan.
    /// </summary>
    public static Action<Villager> Behaviour([ContentId("plan")] string plan) => person => person.StartBehaviour(plan);

    public static Action<Villager> Happiness(int change) => person => person.AdjustHappiness(change);

    public static Action<Villager> Trend(int change) => person => person.AdjustHappinessTrend(change);

    public static Action<Villager> Energy(int change) => person => person.AdjustEnergy(change);

    public static Action<Villager> Symptom(VillagerSymptom symptom) => person => person.SetSymptom(symptom);
}
