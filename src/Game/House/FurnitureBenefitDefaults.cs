/// <summary>
/// What machines and tools do for the household before they are upgraded, read from the title data of the same name. No rule uses it.
/// </summary>
public struct FurnitureBenefitDefaults
{
    public int WasherSpeedMin;
}
