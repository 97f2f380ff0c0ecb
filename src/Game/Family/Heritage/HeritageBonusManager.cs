/// <summary>Bonuses that later generations inherit from earlier ones.</summary>
public partial class HeritageBonusManager : Singleton<HeritageBonusManager>
{
    /// <summary>Refreshes the bonuses of a career that the family is known for.</summary>
    public void FindHeritageCareer(string careerID)
    {
    }
}
