public sealed partial class GameSave
{
    /// <summary>
    /// Both NewFamilyRecords and ReadHousehold pass this number with the prefix "families".
    /// </summary>
    private const int RecordsPerBatch = 3;

    private FamilyTreeSave familyTreeSave = new();
    private SaveObjectList<FamilyRecord, int> familyRecords = NewFamilyRecords();
    private DailyEmailSave dailyEmailSave = new();
    private LifeEventQueue lifeEventQueue = new();

    /// <summary>
    /// Without a save each call returns a fresh object, so changes made to it are lost. The same
    /// holds for the other properties here.
    /// </summary>
    public static FamilyTreeSave FamilyTree => Instance?.familyTreeSave ?? new FamilyTreeSave();

    /// <summary>One for each generation, the current one last.</summary>
    public static SaveObjectList<FamilyRecord, int> FamilyRecords => Instance?.familyRecords ?? NewFamilyRecords();

    public static DailyEmailSave DailyEmail => Instance?.dailyEmailSave ?? new DailyEmailSave();

    public static LifeEventQueue LifeEvents => Instance?.lifeEventQueue ?? new LifeEventQueue();

    public static void UpdateFamilyTreeSave()
    {
        if (Instance is not { } save)
            return;

        // The record is the live object that FamilyTree hands out, so edits made in place are sent
        // from here.
        SendRecord("familyTreeSave", save.familyTreeSave);
        save.familyTreeSave.SetCurrentFamilyToSave();
    }

    public static void ResetFamilyRecords()
    {
        if (Instance?.familyRecords is not { } records)
            return;

        // Removes the first record until none is left. The list object itself stays the same, so
        // references to it remain valid.
        while (records.Count > 0)
            records.RemoveObject(records[0]!);
    }

    public static void UpdateDailyEmailSave()
    {
        if (Instance is { } save)
            SendRecord("dailyEmail", save.dailyEmailSave);
    }

    public static void UpdateLifeEventQueue()
    {
        if (Instance is { } save)
            SendRecord("lifeEvents", save.lifeEventQueue);
    }

    /// <summary>Updates emails and life events after a person's unique id has changed.</summary>
    public static void UpdateLifeEventsAndEmails(int prevId, int newId)
    {
        if (Instance is not { } save)
            return;

        // Changes the records in memory only; UpdateDailyEmailSave and UpdateLifeEventQueue send
        // them.
        foreach (DailyEmailLifeEventRecord letter in save.dailyEmailSave.eventHistory.Where(letter => letter.targetUniqueId == prevId))
            letter.targetUniqueId = newId;
        foreach (LifeEventSave life in save.lifeEventQueue.eventQueue.Where(life => life.villagerUniqueID == prevId))
        {
            life.villagerUniqueID = newId;
            // With prevId 7 and newId 12, newborns of 3 and 7 become 3 and 12; ids that do not
            // match are kept.
            life.newborns = life.newborns.ConvertAll(child => child == prevId ? newId : child);
        }
    }

    private static SaveObjectList<FamilyRecord, int> NewFamilyRecords() => new(RecordsPerBatch, "families");
}
