/// <summary>The saved state of an object in the house. Only derived types can be stored.</summary>
public class InteractiveObjectSave : SaveObjectDictionaryValue<string>
{
    public virtual string? objectType { get; set; }

    /// <summary>Always returns the base type; fields of derived types are dropped.</summary>
    public static InteractiveObjectSave? CreateFromJson(string json)
    {
        InteractiveObjectSave? save = new SaveValue(json).GetRecord<InteractiveObjectSave>("intObjects");
        if (save is null)
            DebugTool.LogError("Couldn't create interactive object save.");
        return save;
    }

    public override string ToJson()
    {
        DebugTool.LogError($"This class is not meant to be used with serialization, inherit from it instead please. {id}");
        return "{}";
    }

    public virtual InteractiveObjectSave CreateInstanceForClone() => new();

    public virtual InteractiveObjectSave Clone()
    {
        InteractiveObjectSave clone = CreateInstanceForClone();
        clone.id = id;
        clone.listIndex = listIndex;
        return clone;
    }

    /// <summary>Copies the other's id, but not its slot.</summary>
    public virtual void Set(InteractiveObjectSave? other)
    {
        if (other is null)
            DebugTool.LogError("Setting from bad object");
        else
            id = other.id;
    }
}
