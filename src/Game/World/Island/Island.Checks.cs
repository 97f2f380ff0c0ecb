/// <content>Periodic checks for timed events.</content>
public partial class Island
{
    /// <summary>A single person may get a dating email.</summary>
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
}
