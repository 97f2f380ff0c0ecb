/// <summary>How a new household begins: one stays, everybody else leaves, and the timers start anew.</summary>
internal static class Founding
{
    private static List<Villager> People => VillagerManager.Instance.villagers;

    /// <summary>Those who still lie in the house would otherwise count as left behind, and alive.</summary>
    public static void BuryTheDead()
    {
        foreach (Villager dead in People.FindAll(static person => person != null && person.IsDead() && !person.IsHired()))
            dead.UpdateRecordDeath();
        foreach (Pet dead in VillagerManager.Instance.Pets.FindAll(static pet => pet != null && pet.IsDead()))
            dead.UpdateRecordDeath();
    }

    /// <summary>Removes everyone but the founder, who is brought home if away.</summary>
    public static void LeaveTo(int founder, bool isHeir)
    {
        ReportMissing();
        foreach (Villager person in People.AsEnumerable().Reverse().Where(person => person != null).ToList())
        {
            if (person.UniqueId != founder)
            {
                if (!person.IsHired())
                    person.AbandonVillager();
            }
            else if (isHeir)
            {
                person.ResetLeftHome();
                person.RefreshCharacterTexture();
            }
        }
    }

    public static void StartTimers()
    {
        DateTime now = GameSystem.GetGameDateTime();
        SimLoopInfo.MalfunctionWeights malfunctions = SimLoopInfo.GetMalfunctionWeightData();
        GameSave.IsNewVillage = false;
        GameSave.SetVillageLastSave(now, isCheat: false);
        GameSave.SimulationPauseTime = TimeSpan.Zero;
        GameSave.VillageStartedDate = now;
        // The last family may have been left alone for days, but not this one.
        GameSave.LastTimePlayed = GameSystem.GetRealServerDateTime();
        GameSave.IslandEventTimer = now.AddHours(GameSettings.normalCrisisHours);
        GameSave.DatingTimer = now.AddMinutes(3);
        GameSave.MalfunctionTimer = now.AddMinutes(
            malfunctions.minsBeforeFirstMalf + RandomController.GetInt(malfunctions.minsBeforeFirstMalfRand, 0));
        GameSave.EmailToPlayerTimer = now.AddHours(7);
    }

    private static void ReportMissing()
    {
        int missing = People.Count(person => person == null);
        if (missing == 0)
            return;
        CrashReporter.Log($"HandleAdoptNonChild: null villager in list, index {People.FindIndex(person => person == null)}");
        CrashReporter.SetKey("NumVillagersAtAdopt", People.Count.ToString());
        CrashReporter.SetKey("NullVillagersAtAdopt", missing.ToString());
        CrashReporter.Report(new InvalidOperationException("HandleAdoptNonChild: null villager in list"));
    }
}
