/// <summary>
/// Base of persons and pets. Persistent state is in their record, <see cref="SaveData"/>; the object itself holds only runtime state.
/// </summary>
public abstract partial class AbstractVillager : InteractiveObject
{
    /// <summary>The save record; null until <see cref="VillagerManager"/> assigns one.</summary>
    public abstract ISaveData? SaveData { get; }

    /// <summary>A display-only copy that is never saved or simulated.</summary>
    public bool IsDummy;

    /// <summary>Has no effect: each checkpoint finds a changed record by itself.</summary>
    public bool SaveRequested;

    /// <summary>Logs its decisions in more detail.</summary>
    public bool showDebug;

    /// <summary>Its id within the household.</summary>
    public int ID => SaveData?.Id ?? 0;

    /// <summary>An id that is unique across the whole family history.</summary>
    public int UniqueId => SaveData?.UniqueId ?? 0;

    public override string Name
    {
        get => SaveData?.Name ?? "";
        set => SaveData?.Name = value.Trim();
    }

    /// <summary>Adds the record to the save, unless it is there already.</summary>
    public abstract void ForceSave();
}
