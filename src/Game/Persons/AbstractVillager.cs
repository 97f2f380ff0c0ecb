/// <summary>
/// What persons and pets have in common. Everything that outlives the scene stands in their record, which is reached
/// through <see cref="SaveData"/>; the object itself holds only what each start makes anew.
/// </summary>
public abstract partial class AbstractVillager : InteractiveObject
{
    /// <summary>The record; none until the roster has given it one.</summary>
    public abstract ISaveData? SaveData { get; }

    /// <summary>A copy that only shows somebody. It is never saved and never lives.</summary>
    public bool IsDummy;

    /// <summary>The record goes into the save at the end of this frame's update.</summary>
    public bool SaveRequested;

    /// <summary>Says more in the log about what it decides.</summary>
    public bool showDebug;

    /// <summary>Its number in the household.</summary>
    public int ID => SaveData?.Id ?? 0;

    /// <summary>A number that nobody else of the whole family history has.</summary>
    public int UniqueId => SaveData?.UniqueId ?? 0;

    public override string Name
    {
        get => SaveData?.Name ?? "";
        set
        {
            if (SaveData is not { } data)
                return;
            data.Name = value.Trim();
            Save();
        }
    }

    /// <summary>Writes the record at once.</summary>
    public abstract void ForceSave();
}
