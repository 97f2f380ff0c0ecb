namespace UI.Store;

/// <summary>What a panel's button shows.</summary>
/// <param name="Caption">Empty shows the price.</param>
/// <param name="LockIcon">Empty unless the caption names a lock.</param>
public readonly record struct PanelButton(string Caption, string LockIcon = "", bool IsEnabled = true)
{
    /// <summary>What the family has yet to reach. Until then the item keeps its price, so that one can save for it.</summary>
    public (string Icon, string Text)? Missing { get; init; }

    public bool IsLocked => LockIcon.Length > 0 || Missing is not null;
}
