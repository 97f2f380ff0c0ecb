/// <content>What may happen on the island while time passes.</content>
public partial class Island
{
    /// <summary>A date may write to somebody who is alone.</summary>
    public void CheckForDatingTimer()
    {
    }

    /// <summary>Something in the house may break.</summary>
    public void CheckForMalfunction()
    {
    }

    public void MaybeFlickerLights(bool force)
    {
    }

    public void MaybeShowGhostGirl(bool force)
    {
    }

    public void MaybeSendCollegeKidEmail()
    {
    }
}
