namespace Engine.Interface;

/// <summary>Sets the opacity of a subtree and enables or disables its input.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>1 is opaque; at 0 nothing is drawn and nothing receives pointer input.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether descendants accept input. They block the pointer either way.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether the group blocks the pointer or lets it pass through.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Whether the settings of ancestor groups are ignored.</summary>
    public bool IgnoresParents { get; set; }

    /// <summary>Whether every group on the object and its ancestors allows input.</summary>
    public static bool AllowsInput(Transform from)
    {
        for (Transform? at = from; at is not null; at = at.Parent)
            if (at.Owner.Get<CanvasGroup>() is { } group)
            {
                if (!group.Interactable)
                    return false;
                if (group.IgnoresParents)
                    return true;
            }

        return true;
    }
}
