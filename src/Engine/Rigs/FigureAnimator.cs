namespace Engine.Rigs;

/// <summary>
/// Animates a figure from named parameters, such as its speed and current action. An <see cref="AnimatorController"/> chooses the state.
/// </summary>
public sealed class FigureAnimator : Component
{
    private readonly Dictionary<int, float> _values = [];
    private int _frame = -1;

    /// <summary>Set before the component wakes.</summary>
    public required Figure Figure { get; init; }

    /// <summary>Set before the component wakes.</summary>
    public required AnimatorController Controller { get; init; }

    /// <summary>Clips that are played in place of others.</summary>
    public ClipSwaps? Swaps { get; set; }

    public FigureState? State { get; private set; }

    /// <summary>Where a looping clip starts, as a fraction of its length, so that a crowd doesn't move in unison.</summary>
    public float Start { get; set; }

    /// <summary>The id of a parameter name; compute it once and cache it.</summary>
    public static int Hash(string name) => (int)StableHash.Of(name);

    public float GetFloat(int id) => _values.GetValueOrDefault(id);

    public void SetFloat(int id, float value) => _values[id] = value;

    public int GetInteger(int id) => (int)_values.GetValueOrDefault(id);

    public void SetInteger(int id, int value) => _values[id] = value;

    public bool GetBool(int id) => _values.GetValueOrDefault(id) != 0;

    public void SetBool(int id, bool value) => _values[id] = value ? 1 : 0;

    /// <summary>Sets a trigger, which stays set until the controller consumes it.</summary>
    public void SetTrigger(int id) => _values[id] = 1;

    public bool TakeTrigger(int id) => _values.Remove(id);

    public int GetLayerIndex(string name) => Array.IndexOf(Figure.Rig.Layers, name);

    public float GetLayerWeight(int layer) => Figure.Layers[layer].Weight;

    public void SetLayerWeight(int layer, float weight) => Figure.Layers[layer].Weight = weight;

    /// <summary>Updates the pose for this frame, for callers that run before the animator does.</summary>
    public void Refresh()
    {
        if (_frame == Clock.Frame)
            return;
        _frame = Clock.Frame;
        Update(Clock.Delta);
    }

    /// <summary>Applies the current parameters at once, without a blend and without waiting for the next frame.</summary>
    public void Settle()
    {
        Update(0);
        Figure.Advance(1);
    }

    protected internal override void OnFrame() => Refresh();

    private void Update(float seconds)
    {
        FigureState state = Controller.Choose(this);
        if (!ReferenceEquals(state, State))
            Enter(state);
        AnimationClip clip = Swaps?.Replace(state.Clip) ?? state.Clip;
        Figure.Play(clip, clip.IsLoop ? Start : 0);
        foreach (StateBehaviour behaviour in state.Behaviours)
            behaviour.OnFrame(this);
        for (int i = 0; i < Figure.Layers.Count; i++)
            if (Controller.ChooseLayer(this, i) is { } layerClip)
                Figure.Layers[i].Play(layerClip);
        Figure.Advance(seconds);
    }

    private void Enter(FigureState state)
    {
        if (State is not null)
            foreach (StateBehaviour behaviour in State.Behaviours)
                behaviour.OnExit(this);
        State = state;
        foreach (StateBehaviour behaviour in state.Behaviours)
            behaviour.OnEnter(this);
    }
}
