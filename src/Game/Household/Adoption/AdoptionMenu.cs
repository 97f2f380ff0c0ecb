/*
 * Runs one adoption card: Open finds the candidates, shows the first and hands Adopt, Retry and
 * Cancel to the screen as its button actions. Candidates are either family, built as adults into a
 * list that Retry cycles through, or strangers, generated one at a time; fromChildren tells which.
 * The person on show is manager.Preview, which is destroyed before another takes its place.
 */
using Engine;
using Screens;

/// <summary>Manages the candidates on one adoption card, from opening to closing.</summary>
internal sealed class AdoptionMenu(VillagerManager manager, AdoptionScreen screen, bool isChild)
{
    private readonly List<VillagerSave> survivingChildrenGenerated = [];
    /// <summary>
    /// Also true for a clone, since it goes into the same list.
    /// </summary>
    private bool fromChildren;
    /// <summary>
    /// Index of the next candidate to show, not of the one on the card.
    /// </summary>
    private int currentChild;
    private bool childAdopted;
    private int startingBalance;

    /// <param name="wantsHeir">Whether a surviving child of the family should found the household, if there is one.</param>
    /// <param name="chosen">The person chosen on the family tree.</param>
    /// <param name="fromCloning">Whether the chosen person is being cloned.</param>
    public void Open(bool wantsHeir, VillagerRecord? chosen, bool fromCloning)
    {
        // The card may be open already, with somebody else on it.
        DismissPreview();
        int count = FindCandidates(wantsHeir, chosen, fromCloning);
        screen.SetAvailableCount(count);
        // ShowAs picks the picture into which SetData draws a baby, so it must come first.
        screen.ShowAs(isHeir: fromChildren, isChild);
        // Null leaves no way out: a child's card has none, nor has a stranger's while nobody lives
        // in the house.
        screen.OfferWayBack(fromChildren || !isChild && !GameController.NobodyLives() ? Cancel : null);
        // An heir takes over the coins the household already has; a stranger brings a drawn sum.
        startingBalance = fromChildren ? SaveController.GetCurrency(Currency.Coins) : DrawBalance();
        screen.SetData(manager.Preview!, startingBalance, isChild, Adopt, Retry, Cancel, fromCloning);
        screen.Open();
    }

    private int FindCandidates(bool wantsHeir, VillagerRecord? chosen, bool fromCloning)
    {
        List<VillagerRecord> heirs = GameSave.FamilyTree.GetHeirs();
        // The chosen person comes first and is filtered out of the heirs, so as not to appear
        // twice.
        if (chosen is not null && fromCloning)
            survivingChildrenGenerated.Add(manager.ClonePeepAsAdult(chosen));
        else if (wantsHeir && (chosen is not null || heirs.Count > 0))
            survivingChildrenGenerated.AddRange(
                heirs.Where(child => child.uniqueID != chosen?.uniqueID)
                    .Prepend(chosen)
                    .OfType<VillagerRecord>()
                    .Select(manager.ClonePeepAsAdult));

        fromChildren = survivingChildrenGenerated.Count > 0;
        if (!fromChildren)
        {
            // Another stranger can always be found.
            manager.GenerateRandomVillager(isChild);
            // Any count above 1 keeps the retry button visible.
            return 2;
        }

        ShowNextOfFamily();
        return survivingChildrenGenerated.Count;
    }

    private void ShowNextOfFamily()
    {
        // Wraps around and stays in range after the list has shrunk: with 2 left, an index of 2
        // becomes 0.
        currentChild %= survivingChildrenGenerated.Count;
        Villager adult = manager.CreatePreviewVillager(survivingChildrenGenerated[currentChild++], isGhost: false)!;
        manager.Preview = adult;
        VillagerRecord? child = GameSave.FamilyTree.GetCurrentFamily()?.FindChild(adult.UniqueId);
        // The record keeps the child's present age: 11 now and 18 on the card gives 7 years.
        screen.ShowYearsUntilThen(child is null ? 0 : adult.DisplayAge() - child.DisplayAge);
    }

    /// <summary>Whether this is a child of the family who died while the card was open.</summary>
    private bool HasDied(VillagerSave candidate) => GameSave.FamilyTree.GetCurrentFamily()?.FindChild(candidate.uniqueId) is not null
        && !manager.VillagerExists(candidate.uniqueId, excludeLeftHome: false, mustBeAlive: true);

    private int DrawBalance()
    {
        SimLoopInfo.PeepCreationInfo tuning = SimLoopInfo.GetPeepCreateData();
        return isChild || VillagerManager.AbusingEviction() ? 0 : tuning.startCoinsBase + RandomController.GetInt(tuning.startCoinsRand, 0);
    }

    private void Adopt()
    {
        if (childAdopted)
            return;
        // Retry drops the dead candidate from the list and shows another, or closes the card if
        // none is left.
        if (HasDied(manager.Preview!.status!))
        {
            Retry();
            return;
        }

        childAdopted = true;
        manager.HandleBtnAdopt(screen, isChild, fromChildren, startingBalance);
    }

    private void Retry()
    {
        DismissPreview();
        if (fromChildren)
        {
            survivingChildrenGenerated.RemoveAll(HasDied);
            if (survivingChildrenGenerated.Count == 0)
            {
                Cancel();
                return;
            }

            screen.SetAvailableCount(survivingChildrenGenerated.Count);
            ShowNextOfFamily();
        }
        else
        {
            manager.GenerateRandomVillager(isChild);
            startingBalance = DrawBalance();
        }

        // This overload leaves the button actions from Open in place.
        screen.SetData(manager.Preview!, startingBalance, isChild);
    }

    private void Cancel()
    {
        DismissPreview();
        screen.Close();
        // Closing the card must not leave a family that is due for a new generation without a
        // head, so the question is put again.
        if (GameSave.FamilyTree.CanStartNextGeneration(checkTreeFull: false))
            AdoptionScreen.AskForNextHead();
    }

    private void DismissPreview()
    {
        if (manager.Preview != null)
            EngineObject.Destroy(manager.Preview.Owner);
    }
}
