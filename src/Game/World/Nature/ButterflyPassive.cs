/// <summary>A butterfly that flies about in the garden.</summary>
public partial class ButterflyPassive : InteractiveObject
{
    public override string ObjectType => "Butterfly";
}
