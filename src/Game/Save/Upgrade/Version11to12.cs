using Engine;
using Newtonsoft.Json;

/// <summary>Only one plan remains; players of the other one are told what they received.</summary>
internal sealed class Version11to12 : BaseUpgrade
{
    private const string Script = "PlanBToA";

    public override int Version => 11;

    public override bool DoUpgrade(Dictionary<string, SaveValue> data)
    {
        if (!data.TryGetValue("UsersPlan", out SaveValue? plan))
        {
            Log.Info("<color=orange>catch</color>");
            return false;
        }

        if (plan.StringValue == "PlanA")
            return true;

        Write(data, "UsersPlan", new SaveValue("PlanA"));
        SaveController.ForceSave();
        EventManager.Cloud.CloudScriptResponse += HandleResponse;
        EventManager.Cloud.OnCloudScriptRequest(Script, null);
        return true;
    }

    private static void HandleResponse(string function, object? args)
    {
        if (function != Script)
            return;

        EventManager.Cloud.CloudScriptResponse -= HandleResponse;
        UpgradeNotice.ShowPlanChange(JsonConvert.DeserializeObject<PlanBToAResult>(args?.ToString() ?? "") ?? new PlanBToAResult());
    }
}
