public partial class Villager
{
    private Villager? ghostReference;

    public GenericModifierCollection Modifiers { get; } = new();

    /// <summary>Whether it was born or loaded as a baby; it then comes out of an absence at most four years old.</summary>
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
