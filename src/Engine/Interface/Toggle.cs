namespace Engine.Interface;

/// <summary>Something that is on or off. In a group only one is on.</summary>
public sealed class Toggle : Selectable, IPointerClick
{
    private bool _isOn;
    private ToggleGroup? _group;

    /// <summary>Raised with the new value, also when the value is set in code.</summary>
    public Action<bool>? Changed { get; set; }

    /// <summary>Updates the visuals. Also called for the initial value and for silent changes.</summary>
    public Action<bool>? Shown { get; set; }

    public bool IsOn
    {
        get => _isOn;
        set => Set(value, isSilent: false);
    }

    public ToggleGroup? Group
    {
        get => _group.Ref();
        set
        {
            _group?.Leave(this);
            _group = value;
            value?.Join(this);
        }
    }

    public void SetSilently(bool value) => Set(value, isSilent: true);

    public void PointerClicked(PointerEvent pointer) => Submit();

    public override void Submit()
    {
        if (!CanBeUsed || !CanBecome(!_isOn))
            return;
        OnUsed();
        IsOn = !_isOn;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Shown?.Invoke(_isOn);
    }

    protected internal override void OnRemoved() => _group?.Leave(this);

    // If the group requires a selection, its active toggle can't be switched off.
    private bool CanBecome(bool value) => value || Group is not { AllowsNone: false } group || group.Current != this;

    private void Set(bool value, bool isSilent)
    {
        if (_isOn == value || !CanBecome(value))
            return;
        _isOn = value;
        if (value)
            Group?.TurnOthersOff(this, isSilent);
        Shown?.Invoke(value);
        if (!isSilent)
            Changed?.Invoke(value);
    }

    internal void TurnOff(bool isSilent)
    {
        if (!_isOn)
            return;
        _isOn = false;
        Shown?.Invoke(false);
        if (!isSilent)
            Changed?.Invoke(false);
    }
}
