/*
 * Shows one character's raw values on a sheet over the HUD and keeps them fresh. ShowVillagerStats
 * and ShowPetStats remember their character and format its values; ShowStats adds the save details
 * and restarts the timers. While showStats is set, RefreshStats runs each frame and calls the
 * matching method again when the interval is over.
 */
using System.Text;
using Engine;

/// <content>A character's raw stats, for developers; enabled from the console.</content>
public sealed partial class GameHUD
{
    /// <summary>
    /// Parsed once, as the text is formatted repeatedly. The numbers follow the order of the
    /// arguments in ShowVillagerStats.
    /// </summary>
    private static readonly CompositeFormat statFormat = CompositeFormat.Parse(
        "Health:{0} Energy:{1} Happiness:{2} HapTrend:{3} Hunger:{4} Fertility:{5} "
        + "JobProg:{6} Dirt:{7} Poo:{8} Bev:{9} SubBev:{10} Step:{11} Action:{12}");

    private const float _statUpdateDuration = 1;
    private const int MostFrames = 30;

    private float _statUpdateTime;
    private int _statUpdateBackup;
    private Villager? currVillager;
    private Pet? currPet;

    /// <summary>Whether the stats are shown.</summary>
    public bool showStats { get; set; }

    public void ShowVillagerStats(Villager villager)
    {
        // One of the two is set and the other cleared, so that RefreshStats knows which kind to
        // show.
        currVillager = villager;
        currPet = null;
        ShowStats(string.Format(null, statFormat, villager.Health, villager.Energy,
            villager.Happiness, villager.HappinessTrend, villager.Hunger, villager.Fertility,
            villager.CareerProgress, villager.Dirtiness, villager.Poo, villager.GetBev(),
            villager.GetSubBev(), villager.GetBevStep(), villager.GetBevAction()));
    }

    public void ShowPetStats(Pet pet)
    {
        currVillager = null;
        currPet = pet;
        ShowStats(string.Join("\r\n",
            $"Health: {pet.Health} Energy: {pet.Energy}", $"Happiness: {pet.Happiness} HapTrend: {pet.HappinessTrend}",
            $"Hunger: {pet.Hunger} Training: {pet.GetStatus().Training}", $"Dirt: {pet.Dirtiness} Poo: {pet.Poo}",
            $"Bev: {pet.GetBev()}", $"SubBev: {pet.GetSubBev()}", $"Step: {pet.GetBevStep()} Action: {pet.GetBevAction()}"));
    }

    public void HideStats()
    {
        _statUpdateTime = 0;
        _statUpdateBackup = 0;
        _StatsObj.SetActive(false);
    }

    private void ShowStats(string stats)
    {
        _statUpdateTime = 0;
        _statUpdateBackup = 0;
        _StatsObj.SetActive(true);
        _StatsText.Text = $"{stats}\nLast Save: {SaveController.LastSaveSent}\n"
            + $"Last Curr Save: {SaveController.LastCurrencySent}\nLock Count: {SaveController.LockReason()}";
    }

    private void RefreshStats()
    {
        if (!showStats || currPet == null && currVillager == null)
            return;
        _statUpdateTime += Clock.Delta;
        _statUpdateBackup++;
        // Whichever limit is passed first triggers a refresh: at 60 frames a second the 31st
        // frame, after about 0.5 s; at 20 frames a second the time, after just over 1 s.
        if (_statUpdateBackup <= MostFrames && _statUpdateTime <= _statUpdateDuration)
            return;
        if (currPet.Ref() is { } pet)
            ShowPetStats(pet);
        else
            ShowVillagerStats(currVillager!);
    }
}
