/// <summary>One queued call of the backend's scripts.</summary>
public class CloudScriptData
{
    public string function = "";
    public object? args;
}
