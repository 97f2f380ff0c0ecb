/// <summary>Which organic foods have been delivered.</summary>
public partial class FoodStore
{
    /// <summary>By food group.</summary>
    public bool[] haveOrganic = new bool[4];

    public void Reset() => Array.Clear(haveOrganic);

    public void OrganicDelivery(FoodGroups foodGroup) => haveOrganic[(int)foodGroup] = true;
}
