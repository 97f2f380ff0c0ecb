using Engine;
using PluginIntegration.AdNetworks;
using Screens;

/// <summary>One round of candidates for a single adult. It ends with a wedding, or when the last one is rejected.</summary>
internal sealed class Matchmaking(Villager original, PeepOrientation originalOrient)
{
    private const int FewestCandidates = 3, MostCandidates = 6;

    /// <summary>The wait for the next round grows with each year beyond this age, and with each attempt.</summary>
    private const int OldestWithoutWait = 26, MinutesPerYear = 10, MinutesPerAttempt = 5;

    private readonly MarriageScreen screen = ScreenManager.Instance.GetScreenInstance<MarriageScreen>();
    private readonly VillagerSave originalStatus = original.status!;
    private readonly int originalAge = original.DisplayAge();
    private readonly int candidateCount = RandomController.GetInt(MostCandidates + 1, FewestCandidates);
    private int candidatesViewed;
    private int startingBalance;
    private Villager? preview;

    public void Open()
    {
        originalStatus.orientation = originalOrient;
        screen.SetData(NextCandidate(), startingBalance, candidateCount, candidatesViewed, Marry, Reject);
        screen.OnClosed += EndRound;
        screen.OpenAbout(original);
    }

    /// <summary>Only a round that has ended counts. If the game is closed before, the next letter comes soon.</summary>
    private void EndRound()
    {
        screen.OnClosed -= EndRound;
        DismissCandidate();
        GameSave.DatingAttempts++;
        int minutes = MinutesPerYear * Math.Max(0, originalAge - OldestWithoutWait) + MinutesPerAttempt * GameSave.DatingAttempts;
        GameSave.DatingTimer = GameSystem.GetGameDateTime().AddMinutes(minutes);
    }

    private static int DrawDowry()
    {
        SimLoopInfo.PeepCreationInfo tuning = SimLoopInfo.GetPeepCreateData();
        int coins = tuning.marriageCoinsBase + RandomController.GetInt(tuning.marriageCoinsRand, 0);
        if (RandomController.Chance(tuning.marriageCoinsDoubledOdds))
            coins *= 2;
        return VillagerManager.AbusingEviction() ? 0 : coins;
    }

    private Villager NextCandidate()
    {
        VillagerManager household = VillagerManager.Instance;
        startingBalance = DrawDowry();
        candidatesViewed++;
        bool originalMale = originalStatus.gender == VillagerGender.male;
        VillagerSave nextVill = household.GenerateRandomVillagerSave(
            child: false,
            marriage: true,
            originalMale,
            originalAge,
            originalOrient);
        return preview = household.CreatePreviewVillager(nextVill, isGhost: false)!;
    }

    private bool IsSuitorHere() => original != null && original.IsHere();

    private void Marry()
    {
        if (DismissCandidate() is not { } candidate)
            return;

        // Life goes on behind the window.
        if (IsSuitorHere())
        {
            Wedding.Hold(original, candidate, screen.GetNewName(), startingBalance);
            Report("MARRIAGE.AcceptProposal", candidate);
        }

        screen.Close();
    }

    private void Reject()
    {
        if (DismissCandidate() is not { } candidate)
            return;

        Report("MARRIAGE.RejectProposal", candidate);
        if (candidatesViewed < candidateCount && IsSuitorHere())
        {
            screen.SetData(NextCandidate(), startingBalance, candidateCount, candidatesViewed);
            return;
        }

        AdNetworkController.TryShowInterstitial();
        if (IsSuitorHere() && original.HasTime())
            original.StartPlan("MatchmakingReject");
        screen.Close();
    }

    /// <returns>Null if the player has answered already.</returns>
    private VillagerSave? DismissCandidate()
    {
        if (preview.Ref() is not { } shown)
            return null;
        preview = null;
        EngineObject.Destroy(shown.Owner);
        return shown.status;
    }

    private void Report(string name, VillagerSave candidate) => AnalyticSystem.ReportEvent(name, new()
    {
        ["PeepInformation"] = new PeepInformationPackage(originalStatus).ToJson(),
        ["MarriedPeepInformation"] = new PeepInformationPackage(candidate).ToJson(),
        ["IsSameSexProposal"] = originalStatus.gender == candidate.gender,
    });
}
