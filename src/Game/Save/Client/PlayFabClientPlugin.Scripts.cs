using Backend;
using Newtonsoft.Json;
using CheatsMenu.Attributes;

/// <content>Scripts run one at a time. A failure blocks all further scripts until the game restarts.</content>
public sealed partial class PlayFabClientPlugin
{
    /// <summary>The first was sent, the others wait.</summary>
    private readonly List<CloudScriptData> cs_queue = [];

    [Cheat("Revision Info", "CloudScript")]
    public static string CloudScriptRevisionCheat => Instance?.GetCloudScriptRevision(DataStorage.VersionBundle) switch
    {
        (RevisionOption.Specific, var revision) => $"{revision}",
        (var option, _) => $"{option}",
        null => "",
    };

    protected override void HandleCloudScriptRequest(string function, object? arguments)
    {
        cs_queue.Add(new CloudScriptData { function = function, args = arguments });
        if (cs_queue.Count == 1)
            SendCloudScriptRequest(cs_queue[0]);
    }

    private void SendCloudScriptRequest(CloudScriptData csData)
    {
        progressTracker.SetupNewQueries(1);
        BeginStep("CloudScript_Executing", RequestId.Script, out int index);
        (RevisionOption option, int revision) = GetCloudScriptRevision(DataStorage.VersionBundle);
        _backend.ExecuteScript(csData.function, csData.args, option, revision,
            result => HandleExecuteCloudScriptResponse(result, RequestId.Script, index), error =>
            {
                progressTracker.FinishQuery(1);
                string code = $"{csData.function}-{error.Code}";
                AnalyticSystem.ReportEvent("NETWORK.CLOUDSCRIPT_ERROR", new Dictionary<string, object> { ["errorCode"] = code });
                CrashReporter.Log($"CloudScript error: {code}");
                HandleError(error, RequestId.Script, index);
            });
    }

    /// <summary>The scripts of the newest version that isn't above the running one.</summary>
    private (RevisionOption Option, int Revision) GetCloudScriptRevision(int versionBundle)
    {
        int[] versions = [.. _bundleVersionToCloudScriptRevisionMap?.Keys.Where(version => version <= versionBundle) ?? []];
        return versions.Length == 0
            ? (RevisionOption.Live, -1)
            : (RevisionOption.Specific, _bundleVersionToCloudScriptRevisionMap![versions.Max()]);
    }

    private void HandleExecuteCloudScriptResponse(ScriptResult result, int id, int index)
    {
        m_watchDog.StopTimer(id, index);
        progressTracker.FinishQuery(1);
        if (result.Error is { } error)
        {
            EventManager.Cloud.OnGameServerError(
                error.Error,
                $"{error.Message}\n\n{JsonConvert.SerializeObject(result.Logs)}",
                error.StackTrace);
            return;
        }

        cs_queue.RemoveAt(0);
        if (cs_queue.Count > 0)
            SendCloudScriptRequest(cs_queue[0]);
        EventManager.Cloud.OnCloudScriptResponse(result.FunctionName, result.FunctionResult);
    }

    private static bool IsPurchase(string function) => function is "PurchaseItem" or "BuyDiscountedItem" or "BuyDiscountedUpgradeItem";
}
