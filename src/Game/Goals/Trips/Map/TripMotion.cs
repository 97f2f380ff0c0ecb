/// <summary>A trip's moving things have states of the types "Idle" and "Active", which take turns.</summary>
internal static class TripMotion
{
    private const string Idle = "Idle", Active = "Active";

    public static bool IsActive(InteractiveObject thing) => thing.PropIsActive(Active);

    public static void Show(InteractiveObject thing, bool isActive)
    {
        foreach (Prop prop in thing.props.OfType<Prop>().Where(prop => prop.propType is Idle or Active))
        {
            if (prop.propType == Active == isActive)
                prop.Activate(playSound: true);
            else
                prop.Deactivate(playSound: true);
        }
    }
}
