namespace Engine.Interface;

/// <summary>Fades a whole branch and switches its input.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>1 is fully seen; at 0 nothing is drawn and nothing answers the pointer.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether what stands below may be used. It still keeps the pointer from what lies behind.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether the pointer is stopped here, or reaches what lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Whether it stands for itself, whatever groups above it say.</summary>
    public bool IgnoresParents { get; set; }

    /// <summary>Whether all groups from here upwards let the object be used.</summary>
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
