namespace Engine.Interface;

/// <summary>
/// A small state machine for UI animation. Each state plays for its duration and is drawn from its progress, 0 to 1; parameters set by the
/// game drive the transitions.
/// </summary>
public sealed class StateAnimator : Component
{
    private sealed record State(string Name, float Seconds, Action<float>? Show, bool Loops);

    private sealed record Step(string? From, string To, Func<StateAnimator, bool> When, bool AtEnd, string? Trigger);

    private readonly Dictionary<string, State> _states = [];
    private readonly List<Step> _steps = [];
    private readonly Dictionary<string, int> _values = [];
    private readonly HashSet<string> _triggers = [];
    private State? _current;
    private string? _first;

    /// <summary>Playback speed; 0 pauses.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Whether it uses unscaled time, and so keeps running while the game is slowed down or paused.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>True after the first frame in which it was active. Before that nothing is known of its states.</summary>
    public bool IsInitialised { get; private set; }

    /// <summary>The current state's progress, from 0 to 1.</summary>
    public float Played { get; private set; }

    /// <summary>Adds a state; the first one added is the one it starts in.</summary>
    /// <param name="seconds">The duration; 0 finishes immediately.</param>
    /// <param name="show">Draws the state at a progress from 0 to 1.</param>
    public StateAnimator Add(string state, float seconds = 0, Action<float>? show = null, bool loops = false)
    {
        _states[state] = new State(state, seconds, show, loops);
        _first ??= state;
        return this;
    }

    /// <summary>Adds a transition taken when the state has finished.</summary>
    public StateAnimator Then(string from, string to)
    {
        _steps.Add(new Step(from, to, static _ => true, AtEnd: true, null));
        return this;
    }

    /// <summary>Adds a transition taken as soon as the condition holds.</summary>
    /// <param name="from">Null means any other state.</param>
    public StateAnimator When(string? from, string to, Func<StateAnimator, bool> condition)
    {
        _steps.Add(new Step(from, to, condition, AtEnd: false, null));
        return this;
    }

    /// <summary>Adds a transition taken once each time the trigger is set.</summary>
    public StateAnimator OnTrigger(string? from, string to, string trigger)
    {
        _steps.Add(new Step(from, to, static _ => true, AtEnd: false, trigger));
        return this;
    }

    /// <summary>Adds the states "Closed", "Opening", "Opened" and "Closing", driven by the boolean parameter "Open".</summary>
    /// <param name="show">Draws how far it is open, from 0 to 1.</param>
    public StateAnimator AddOpenAndClose(float seconds, Action<float> show) =>
        Add("Closed", 0, _ => show(0))
            .Add("Opening", seconds, show)
            .Add("Opened", 0, _ => show(1))
            .Add("Closing", seconds, t => show(1 - t))
            .When("Closed", "Opening", static a => a.GetBool("Open"))
            .Then("Opening", "Opened")
            .When("Opened", "Closing", static a => !a.GetBool("Open"))
            .Then("Closing", "Closed");

    public bool GetBool(string parameter) => _values.GetValueOrDefault(parameter) != 0;

    public void SetBool(string parameter, bool value) => _values[parameter] = value ? 1 : 0;

    public void SetInt(string parameter, int value) => _values[parameter] = value;

    public void SetTrigger(string parameter) => _triggers.Add(parameter);

    public bool IsIn(string state) => IsInitialised && _current?.Name == state;

    /// <summary>Goes to a state at once. An unknown name changes nothing.</summary>
    /// <param name="state">Null stays in the current one.</param>
    /// <param name="played">The initial progress, from 0 to 1.</param>
    public void Play(string? state = null, float played = 0)
    {
        state ??= _current?.Name ?? _first;
        if (state is null || !_states.TryGetValue(state, out State? next))
        {
            Log.Warning($"The animator of \"{Name}\" has no state \"{state}\"");
            return;
        }

        Enter(next, played);
    }

    protected internal override void OnEnabled()
    {
        if (_current is null && _first is not null)
            Enter(_states[_first], 0);
        else
            _current?.Show?.Invoke(Played);
    }

    protected internal override void OnDisabled() => IsInitialised = false;

    protected internal override void OnFrame()
    {
        IsInitialised = true;
        if (_current is null && _first is not null)
            Enter(_states[_first], 0);
        if (_current is null)
            return;
        float passed = (IsUnscaled ? Clock.UnscaledDelta : Clock.Delta) * Speed;
        if (Speed != 0)
            Advance(passed);
        // Zero-length states are passed through in the same frame; the limit stops a cycle of them from looping forever.
        for (int left = _states.Count; left > 0 && GoOn(); left--)
        {
        }
    }

    private void Advance(float seconds)
    {
        if (Played >= 1 && !_current!.Loops)
            return;
        Played = _current!.Seconds > 0 ? Played + seconds / _current.Seconds : 1;
        if (Played >= 1)
            Played = _current.Loops && _current.Seconds > 0 ? Played % 1 : 1;
        _current.Show?.Invoke(Played);
    }

    private bool GoOn()
    {
        if (Speed == 0)
            return false;
        foreach (Step step in _steps)
        {
            if (step.From is null ? step.To == _current!.Name && step.Trigger is null : step.From != _current!.Name)
                continue;
            if (step.AtEnd && Played < 1 || !step.When(this) || step.Trigger is not null && !_triggers.Remove(step.Trigger))
                continue;
            Enter(_states[step.To], 0);
            return true;
        }

        return false;
    }

    private void Enter(State state, float played)
    {
        _current = state;
        Played = Math.Clamp(played, 0, 1);
        state.Show?.Invoke(state.Seconds > 0 ? Played : 1);
    }
}
