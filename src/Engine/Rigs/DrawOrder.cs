namespace Engine.Rigs;

/// <summary>Which parts cover which, for a head that is seen from the front and for one seen from the back.</summary>
public sealed record DrawOrder(string Name, Run[] HeadFront, Run[] HeadBack)
{
    public Run[] For(Side head) => head == Side.Front ? HeadFront : HeadBack;
}

/// <summary>Parts that are drawn together, the first one lowest.</summary>
/// <param name="Contact">Strength of the soft outline where they overlap earlier parts; 0 for none.</param>
public sealed record Run(int[] Parts, float Contact);
