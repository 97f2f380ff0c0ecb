namespace UI.Store;

/// <summary>What a panel's button shows.</summary>
/// <param name="Caption">Empty shows the price.</param>
/// <param name="LockIcon">Empty unless the item is locked.</param>
public readonly record struct PanelButton(string Caption, string LockIcon = "", bool IsEnabled = true)
{
    public bool IsLocked => LockIcon.Length > 0;
}
