using Newtonsoft.Json;

public class TodoItem
{
    public string id = "";
    public int progressCap;

    [JsonIgnore]
    public string name => $"Todo{id}Title";

    [JsonIgnore]
    public string description => $"Todo{id}ShortDesc";
}
