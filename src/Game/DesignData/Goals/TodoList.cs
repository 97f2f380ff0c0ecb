using Newtonsoft.Json;

public class TodoList
{
    public bool active;
    public string id = "";
    public string imageIcon = "";
    public string rewardItemId = "";
    public string rewardItemIdAlt = "";
    public string rewardType = "";
    public int rewardAmount;

    /// <summary>Minutes between this list's completion and the next list.</summary>
    public int cooldown = 24;
    public List<TodoItem> todoList = [];

    [JsonIgnore]
    public string title => $"Todo{id}Title";

    [JsonIgnore]
    public string description => $"Todo{id}ShortDesc";

    [JsonIgnore]
    public string conclusion => $"Todo{id}Conc";
}
