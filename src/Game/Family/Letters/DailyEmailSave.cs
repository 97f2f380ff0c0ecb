/// <summary>What the family's letters to the player draw on.</summary>
public partial class DailyEmailSave
{
    /// <summary>Oldest first.</summary>
    public List<DailyEmailLifeEventRecord> eventHistory = [];
    public bool commentOnTimeSinceLastPlay;

    /// <summary>Clears the previous household's history.</summary>
    public void Reset()
    {
        eventHistory = [];
        commentOnTimeSinceLastPlay = false;
    }

    /// <summary>Shows this person's letter.</summary>
    public static void Show(Villager vill)
    {
    }

    /// <summary>Shows a letter from the child at college.</summary>
    public static void ShowCollege(bool forceShow)
    {
    }
}
