using Engine;
using Engine.Interface;

// Props show the object's state: a lit lamp, smoke, food on the table.
public partial class InteractiveObject
{
    private const string MissingProp = "object has null prop in list ";

    public List<Prop?> props = [];

    /// <summary>The prop that shows the object switched on.</summary>
    public string onProp = "";

    /// <summary>Animates the switching; no shipped object has one.</summary>
    public StateAnimator? _animator;

    public virtual void TurnOn() => Switch(on: true);

    public virtual void TurnOff() => Switch(on: false);

    public virtual bool GetOnState() => onProp.Length > 0 && PropIsActive(onProp);

    /// <summary>Switches on the first prop of that name or type.</summary>
    public virtual void ActivateProp(string id)
    {
        if (PropsNamed(id).FirstOrDefault() is { } prop)
            prop.Activate(playSound: true);
        else
            DebugTool.Log($"<color=#FFA600FF>No prop found with id {id}</color>", this);
    }

    /// <summary>Switches off every prop of that name or type.</summary>
    public virtual void DeactivateProp(string id)
    {
        foreach (Prop prop in PropsNamed(id).ToList())
            prop.Deactivate(playSound: true);
    }

    public virtual bool PropIsActive(string id) => id.Length > 0 && PropsNamed(id).Any(prop => prop.isActive);

    /// <summary>Whatever is on stays on for its whole time again. Nothing else changes: a film that is shown goes on.</summary>
    internal void RestartTimers()
    {
        foreach (Prop prop in props.OfType<Prop>().Where(static prop => prop.isActive))
            prop.startTime = Clock.SinceStart;
    }

    /// <summary>Whether the prop is there from the start.</summary>
    internal bool IsUsuallyShown(string id) => PropsNamed(id).Any(static prop => prop.startActive);

    private void Switch(bool on)
    {
        _animator.Ref()?.Play(on ? "Active" : "Idle");
        if (onProp.Length == 0)
            Log.Error($"can't turn object {(on ? "on" : "off")}, no prop set {Identifier}");
        if (PropIsActive(onProp) == on)
        {
            if (on)
                RestartTimers();
            return;
        }

        if (on)
        {
            Log.Warning($"update activate furniture plan obj {Identifier}");
            ActivateProp(onProp);
        }
        else
        {
            Log.Warning($"update deactivate furniture plan obj {Identifier}");
            DeactivateProp(onProp);
        }
    }

    private IEnumerable<Prop> PropsNamed(string id)
    {
        foreach (Prop? prop in props)
        {
            if (prop == null)
                Log.Error(MissingProp + identifier);
            else if (prop.id == id || prop.propType == id)
                yield return prop;
        }
    }
}
