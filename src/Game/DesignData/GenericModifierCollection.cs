/// <summary>Factors that family bonuses put on a person.</summary>
public class GenericModifierCollection
{
    public float extraLife;
    public float lifeMod;
    public float walkSpeed;
    public float workSpeed;
    public float lavastoneChance;
    public float foreverAge;
    public float learnBonus;
    public float bonusFood;
    public float bonusTech;
    public float headScale;

    public GenericModifierCollection() => Reset();

    /// <summary>
    /// The constructor calls this too, so a new collection and a reset one hold the same values. A
    /// field that is added without a line here would keep its old value through a reset.
    /// </summary>
    public void Reset()
    {
        extraLife = 0;
        lifeMod = 1;
        walkSpeed = 1;
        workSpeed = 1;
        lavastoneChance = 1;
        foreverAge = -1;
        learnBonus = 0;
        bonusFood = 0;
        bonusTech = 0;
        headScale = 1;
    }
}
