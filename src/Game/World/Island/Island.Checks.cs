/// <content>Periodic checks for timed events.</content>
public partial class Island
{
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
