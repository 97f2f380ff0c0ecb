public partial class Villager
{
    /// <summary>The figure grows with age: little until ten, then quickly.</summary>
    public override void SetScale() => _peepAnimationController?.GrowTo(DisplayAge());
}
