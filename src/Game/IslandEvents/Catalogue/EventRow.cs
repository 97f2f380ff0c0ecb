/// <summary>Chooses a person for an event; null if there is none.</summary>
internal delegate Villager? EventTarget(IslandEventDefinition ev);

/// <summary>One thing that an answer does.</summary>
internal delegate void EventEffect(IslandEventDefinition ev);

/// <summary>The rules of one event.</summary>
/// <param name="Kind">How it reaches the player: see <see cref="IslandEventDefinition.eventType"/>.</param>
/// <param name="Target">Whom it is about.</param>
/// <param name="Test">Whether it may happen now.</param>
internal sealed record EventRow(string Id, string Kind, EventTarget Target, Predicate<IslandEventDefinition> Test)
{
    public int Weight { get; init; } = 1;

    public EventTarget? SecondTarget { get; init; }

    /// <summary>Draws the amount before each test.</summary>
    public Func<int>? Reward { get; init; }

    /// <summary>Draws the variant of the first answer and its amount before each test.</summary>
    public Func<(int Variant, int Reward)>? Outcome { get; init; }

    /// <summary>What both answers do, before their own effects.</summary>
    public EventEffect[] Either { get; init; } = [];

    public EventEffect[] A { get; init; } = [];

    public EventEffect[] B { get; init; } = [];

    public static EventRow Popup(string id, EventTarget target, Predicate<IslandEventDefinition> test) =>
        new(id, IslandEventDefinition.Popup, target, test);

    public static EventRow Mail(string id, EventTarget target, Predicate<IslandEventDefinition> test) =>
        new(id, IslandEventDefinition.Email, target, test);

    public static EventRow Call(string id, EventTarget target, Predicate<IslandEventDefinition> test) =>
        new(id, IslandEventDefinition.Phone, target, test);

    public IslandEventDefinition Create()
    {
        IslandEventDefinition ev = null!;
        return ev = new IslandEventDefinition(
            Id,
            Kind,
            () => DrawAndTest(ev),
            choice => Apply(ev, choice),
            () => Target(ev),
            SecondTarget is null ? null : () => SecondTarget(ev));
    }

    private bool DrawAndTest(IslandEventDefinition ev)
    {
        if (Reward is not null)
            ev.reward = Reward();
        if (Outcome is not null)
            (ev.resultOption, ev.reward) = Outcome();
        return Test(ev);
    }

    private void Apply(IslandEventDefinition ev, int choice)
    {
        foreach (EventEffect effect in Either.Concat(choice == 0 ? A : B))
            effect(ev);
    }
}
