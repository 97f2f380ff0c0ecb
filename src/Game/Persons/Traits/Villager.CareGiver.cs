// Caregivers look after the babies of the household.
public partial class Villager
{
    public bool CareGiver
    {
        get => status is { careGiver: true } && DisplayAge() > _ageData.ageCanBreed;
        set => status?.careGiver = value;
    }

    /// <summary>Game time at which somebody else takes the babies over.</summary>
    public DateTime CareGiverChangeTime
    {
        get => status?.careGiverChangeTime ?? default;
        set => status?.careGiverChangeTime = value;
    }

    /// <param name="takeBaby">Whether a new caregiver takes the babies over at once.</param>
    /// <returns>Whether the person is a caregiver now. The last one can't resign.</returns>
    public bool SetCaregiverStatus(bool willCaregive, bool takeBaby)
    {
        VillagerManager manager = VillagerManager.Instance;
        if (!willCaregive)
        {
            if (manager.GetCaregiverCount() <= 1)
            {
                AlertPop.ShowAlert("OneCaregiverRequired", "", Utils.Localize("OneCaregiverRequired"));
                return true;
            }

            if (IsCaringForBaby())
                manager.ChangeCareGiver();
        }
        else if (takeBaby)
        {
            manager.TakeBaby(this);
        }

        CareGiver = willCaregive;
        return willCaregive;
    }
}
