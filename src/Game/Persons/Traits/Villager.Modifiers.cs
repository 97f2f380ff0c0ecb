public partial class Villager
{
    private Villager? ghostReference;

    public GenericModifierCollection Modifiers { get; } = new();

    /// <summary>Not yet in the world when its record was made: it grows up to four years at most on its first day.</summary>
    public bool babyLoad { get; set; }

    public int PlanSeat
    {
        get => planSeat;
        set => planSeat = value;
    }

    /// <summary>The television that the person watches.</summary>
    public InteractiveObject? TVObject { get; set; }

    public virtual void UpdateModifiers() => Modifiers.Reset();

    public virtual float ExtraLife() => Modifiers.extraLife;

    public virtual bool IsAlreadyBuried() => false;

    public void SetGhostRef(Villager? ghost) => ghostReference = ghost;
}
