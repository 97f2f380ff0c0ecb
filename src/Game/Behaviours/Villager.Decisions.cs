public partial class Villager
{
    /// <summary>Carries laundry or has it in a machine.</summary>
    public bool DoingLaundry;

    /// <summary>Binds the labels of decision steps to what this person does on them.</summary>
    public override void SetUpDecisionDictionary()
    {
    }
}
