namespace Engine.Interface;

/// <summary>Mutually exclusive toggles: tabs, radio buttons.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> _toggles = [];

    /// <summary>Whether the one that is on can be switched off.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Current => _toggles.Find(static t => t.IsOn);

    internal void Join(Toggle toggle)
    {
        _toggles.Add(toggle);
        if (toggle.IsOn)
            TurnOthersOff(toggle, isSilent: true);
    }

    internal void Leave(Toggle toggle) => _toggles.Remove(toggle);

    internal void TurnOthersOff(Toggle chosen, bool isSilent)
    {
        foreach (Toggle toggle in _toggles.ToArray())
            if (toggle != chosen)
                toggle.TurnOff(isSilent);
    }
}
