/// <summary>
/// Holds one appearance group's id and numbers, zero until filled in.
/// </summary>
public class CollectibleAppearanceGroupDefinition
{
    public string id = "";
    public int appearanceDuration;
    public int appearanceChance;
    public int appearanceInterval;
}
