// Guests come to the resort by themselves; more upgrades bring more of them.
public partial class VillagerManager
{
    private const string GuestGoal = "ResortGuests";

    private Dictionary<string, Dictionary<string, DateTime>> _guestBehaviourCooldowns = [];
    private DateTime lastGuestUpdate;

    /// <summary>Cooldown end in game time, by guest and behaviour. Never saved.</summary>
    public static Dictionary<string, Dictionary<string, DateTime>> GuestBehaviourCooldowns
    {
        get => Present?._guestBehaviourCooldowns ?? [];
        set => Present?._guestBehaviourCooldowns = value;
    }

    /// <summary>The ids of the guests in the scene.</summary>
    public static IEnumerable<int> GuestIds => Present?.guests.Select(guest => guest.ID) ?? [];

    /// <param name="cd">Seconds.</param>
    public static void AddBehaviourGuestCooldown(string villager, string bev, int cd)
    {
        if (cd < 1 || IsNull())
            return;
        if (!GuestBehaviourCooldowns.TryGetValue(villager, out Dictionary<string, DateTime>? own))
            GuestBehaviourCooldowns[villager] = own = [];
        own[bev] = GameSystem.GetGameDateTime().AddSeconds(cd);
    }

    /// <summary>Spawns another guest when one is due.</summary>
    public void GuestsUpdate()
    {
        if (!GameController.IsSecondHouse() || lastGuestUpdate == default)
            return;
        DateTime now = GameSystem.GetGameDateTime();
        CountGuests();
        if ((int)(now - lastGuestUpdate).TotalSeconds < House2Info.GetGuestData().spawnRate)
            return;
        lastGuestUpdate = now;
        int roll = RandomController.GetInt(100, 0), upgrades = RoomManager.instance!.GetNumUpgrades();
        if (upgrades > 0 && 100 - guests.Count * 100f / (2 * upgrades) > roll)
            LetGuestCome();
    }

    /// <summary>The guests who are there when the player arrives.</summary>
    public void InitGuests()
    {
        if (!GameController.IsSecondHouse())
            return;
        lastGuestUpdate = GameSystem.GetGameDateTime();
        int upgrades = RoomManager.instance!.GetNumUpgrades();
        for (int left = RandomController.GetInt((int)MathF.Round(0.2f * upgrades), upgrades); left > 0; left--)
            LetGuestCome();
    }

    private void CountGuests()
    {
        int progress = AchievementManager.GetAchievementProgress(GuestGoal);
        if (!AchievementManager.IsAchievementComplete(GuestGoal) && progress < guests.Count)
            AchievementManager.UpdateAchievement(GuestGoal, guests.Count - progress);
    }

    private void LetGuestCome() => SpawnTempWorkersDoing("", setFocus: false, VillagerType.guest, lastOfCrew: false, null);
}
