/*
 * Adds one completion flag to the saved state of a house object; a further field has to be copied
 * in both Clone and Set.
 */
using Newtonsoft.Json;

/// <summary>An object whose change is complete.</summary>
public class ObjectStateChangeSave : InteractiveObjectSave
{
    public bool complete;

    public override string? objectType => "ObjectStateChange";

    public override string ToJson() => JsonConvert.SerializeObject(this);

    public override InteractiveObjectSave CreateInstanceForClone() => new ObjectStateChangeSave();

    public override InteractiveObjectSave Clone()
    {
        // The cast holds because the base method gets its object from CreateInstanceForClone,
        // overridden above.
        var clone = (ObjectStateChangeSave)base.Clone();
        clone.complete = complete;
        return clone;
    }

    public override void Set(InteractiveObjectSave? other)
    {
        // Null fails this test too, and returning before any assignment leaves both id and flag
        // unchanged.
        if (other is not ObjectStateChangeSave same)
        {
            DebugTool.LogError("Setting from bad object type, ObjectStateChangeSave expected");
            return;
        }

        base.Set(same);
        complete = same.complete;
    }
}
