/*
 * Adds a used flag to the saved state of a house object, which Clone and Set each copy after the
 * base class has done its share.
 */
using Newtonsoft.Json;

/// <summary>A pickup that was used.</summary>
public class PickupObjectSave : InteractiveObjectSave
{
    public bool used;

    public override string? objectType => "PickupObject";

    public override string ToJson() => JsonConvert.SerializeObject(this);

    public override InteractiveObjectSave CreateInstanceForClone() => new PickupObjectSave();

    public override InteractiveObjectSave Clone()
    {
        // Needs the CreateInstanceForClone override; the base version would return a plain
        // InteractiveObjectSave and the cast would throw.
        var clone = (PickupObjectSave)base.Clone();
        clone.used = used;
        return clone;
    }

    public override void Set(InteractiveObjectSave? other)
    {
        // Rejects null and other types before anything is copied.
        if (other is not PickupObjectSave same)
        {
            DebugTool.LogError("Setting from bad object type, PickupObjectSave expected");
            return;
        }

        base.Set(same);
        used = same.used;
    }
}
