public class TodoListCurrent
{
    public string currList = "";

    /// <summary>When the next list may start.</summary>
    public DateTime cooldown;
    public List<string> completedLists = [];
}
