/*
 * Fetches the remote values once per component and copies them into the records that the accessors
 * read. Fetch waits for a user id, defines every record's variables, then asks the source for its
 * answer. CleverTap_OnVariablesChanged updates the records and passes the switches on to GameSave.
 * A slow answer doesn't hold this up: after the timeout the values at hand are applied, and the
 * answer may follow later.
 */
using System.Collections;
using Engine;

/// <summary>Values that can be changed without a new version of the game: switches, limits, which stores and tables are read.</summary>
public sealed partial class GameSwrveBridge : Component
{
    /// <summary>Timeout for fetching the values.</summary>
    private const float FetchSeconds = 3;

    private static readonly SceneInstance<GameSwrveBridge> s_instance = new();

    private static GameSwrveBridge? Instance => s_instance.Value;

    private readonly RemoteVariables _variables = new();
    private readonly AdControlResources adControl = new();
    private readonly SWRVEBasicResources cloningMachine = new("cloningMachine");
    private readonly SWRVEBasicResources vipLounge = new("VIPLounge");
    private readonly SWRVEBasicResources todoList = new("TodoList");
    private readonly SWRVEBasicResources roulette = new("Roulette");
    private readonly SWRVEBasicResources forcedTutorial = new("ForcedTutorial");
    private readonly LuxLevelResources luxLevelResources = new();
    private readonly List<StoreToLoadResources> storeToLoadResources = StoreToLoadResources.All();
    private readonly List<TitleDataResources> titleDataResources = TitleDataResources.All();
    private readonly InterstitialSettings interstitialControl = new();
    private readonly MachineLearningResources _machineLearning = new();

    public static bool Exists() => Instance != null;

    /// <summary>
    /// Both Define and Update go through this list, so a new record gets no values until it is
    /// added here.
    /// </summary>
    private IEnumerable<RemoteRecord> Records =>
    [
        adControl, cloningMachine, vipLounge, todoList, roulette, forcedTutorial, _machineLearning, luxLevelResources,
        .. storeToLoadResources, .. titleDataResources,
    ];

    protected override void OnWake()
    {
        s_instance.Set(this);
        World.Keep(Owner);
        // The component outlives scenes, so OnRemoved has to take this handler off again.
        EventManager.Load.GameLoaded += OfferLounge;
        StartRoutine(Fetch());
    }

    protected override void OnRemoved()
    {
        EventManager.Load.GameLoaded -= OfferLounge;
    }

    private IEnumerator Fetch()
    {
        // Checks again each frame, without a time limit; nothing is defined before the id is
        // there.
        while (string.IsNullOrEmpty(GameSave.UUID))
            yield return null;

        // A remote service needs a delay after login, and another after the variables are defined.
        float pause = MachineSettings.Current.VariablePause;
        if (pause > 0)
            yield return Wait.For(pause);
        foreach (RemoteRecord record in Records)
            record.Define(_variables);
        if (pause > 0)
            yield return Wait.For(pause);

        Task<string> answer = RemoteVariables.Source();
        for (double start = Clock.Now; !answer.IsCompleted && Clock.Now - start < FetchSeconds;)
            yield return null;
        bool isLate = !answer.IsCompleted;
        // Goes on with the values defined so far, then keeps waiting for the answer.
        if (isLate)
            CleverTap_OnVariablesChanged();
        while (!answer.IsCompleted)
            yield return null;
        // Take stands first so that it runs in both cases. An answer after 1 second updates the
        // records once, whatever Take returns; one after 5 seconds comes on top of the update at
        // 3, and updates them again if Take returns true.
        if (_variables.Take(answer) || !isLate)
            CleverTap_OnVariablesChanged();
    }

    /// <summary>Reloads all values.</summary>
    private void CleverTap_OnVariablesChanged()
    {
        // Comes first, because the lines below read the updated records.
        foreach (RemoteRecord record in Records)
            record.Update();
        GameSave.CloningMachine = cloningMachine.active != 0;
        OfferLounge();
        AnalyticSystem.CleverTapResourcesUpdate();
    }

    // The values may come before the household is loaded, or after. Before, there is no lounge to offer.
    private void OfferLounge()
    {
        // Runs on both events, so whichever comes second sets the lounge.
        if (vipLounge.initialized && GameSave.IsLoaded)
            GameSave.GetVIPLounge().VIPLounge = vipLounge.active != 0;
    }
}
