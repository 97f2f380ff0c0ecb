using Engine;

/// <summary>A piece of an object or a room that is there only at times: a lamp's glow, smoke, food on a table.</summary>
public partial class Prop : Component
{
    /// <summary>Objects, rooms and events address it by this.</summary>
    public string id = "";

    /// <summary>A second name that all props of a kind share.</summary>
    public string propType = "";

    public bool isActive;

    public virtual void Activate(bool playSound)
    {
        isActive = true;
        Owner.SetActive(true);
    }

    public virtual void Deactivate(bool playSound)
    {
        isActive = false;
        Owner.SetActive(false);
    }
}
