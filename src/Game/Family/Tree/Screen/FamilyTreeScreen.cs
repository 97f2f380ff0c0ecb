using CheatsMenu.Attributes;
using Engine;
using Hearthvale.Character;

namespace Screens;

/// <summary>The family through its generations, and the place where the next one is started.</summary>
public sealed partial class FamilyTreeScreen : AbstractScreen
{
    private const int AlertWidth = 700;

    private readonly List<FamilyTreeScreenItem> _familyTreeScreenItems = [];

    public override void Open()
    {
        base.Open();
        StaticAvatarManager.CreateMissingBabyTextures();
        BuildTree();
        nextGenButton.Owner.SetActive(GameSave.FamilyTree.CanStartNextGeneration(checkTreeFull: false) && GameController.IsMainHouse());
        SwitchScreen(0);
        ScrollToPresent();
    }

    public override void OnBackPressed()
    {
        if (_famePage.Owner.ActiveSelf)
            SwitchScreen(0);
        else if (cancelButton.Owner.ActiveSelf)
            CloningCancel();
        else
            Close();
    }

    /// <param name="screen">0 for the tree, 1 for the family's fame.</param>
    public void SwitchScreen(int screen)
    {
        _treePage.Owner.SetActive(screen == 0);
        _famePage.Owner.SetActive(screen == 1);
        if (screen == 1)
            _famePage.Show(HeritageDataManager.Instance);
        ShowTitle(screen == 1 ? "uiTreeFameTitle" : "uiTreeTitle");
    }

    /// <summary>With cloning the player picks the next head on the tree; without it, on the card that follows.</summary>
    public void CloningAdoptionSelector()
    {
        if (GameSave.CloningMachine)
            SetChoosing(isChoosing: true);
        else
            StartNewGeneration();
    }

    public void CloningCancel() => SetChoosing(isChoosing: false);

    /// <summary>A parent is cloned; a child takes over the house.</summary>
    public void CloneSelected(VillagerRecord vil) => LeaveFor(() =>
        GameController.ReAdoptIndividual(vil, fromCloning: GameSave.FamilyTree.GetCurrentFamily()!.ContainsParents(vil)));

    public void StartNewGeneration() => LeaveFor(GameController.ReAdoptFamily);

    protected override void OnLateFrame() => ShowVisibleRows();

    /// <summary>Closes the tree and shows the card of the next head.</summary>
    private void LeaveFor(Action showCard)
    {
        if (!GameSave.FamilyTree.TreeIsFull())
        {
            Leave();
            return;
        }

        // The oldest generation goes only when the heir is accepted.
        AlertPop.AskToDestroy("FTFull", "", Utils.Localize("FamilyTreeFull"), "Continue", "NotYet", (_, button) =>
        {
            if (button == 0)
                Leave();
            else
                Close();
        }, AlertWidth);

        void Leave()
        {
            nextGenButton.Owner.SetActive(false);
            // The tree may have come by itself over any window. The new generation begins in the house.
            NewMenuController.instance?.CloseAllMenus();
            showCard();
        }
    }

    private void SetChoosing(bool isChoosing)
    {
        foreach (Component button in (Component[])[nextGenButton, doneButton, _fameButton])
            button.Owner.SetActive(!isChoosing);
        cancelButton.Owner.SetActive(isChoosing);
        ShowTitle(isChoosing ? "uiTreeChoose" : "uiTreeTitle");
        ScrollToPresent();
        foreach (FamilyTreeScreenItem row in _familyTreeScreenItems)
            row.HighlightAll(isChoosing);
    }

    private void BuildTree()
    {
        _familyTreeScreenItems.Clear();
        FamilyRecord? current = GameSave.FamilyTree.GetCurrentFamily();
        _container.Refill(GameSave.FamilyRecords.Where(family => family.parent1 is not null), family =>
        {
            bool isSelectable = family == current && GameSave.CloningMachine;
            int generation = GameSave.FamilyTree.OldestGeneration + _familyTreeScreenItems.Count;
            var row = FamilyTreeScreenItem.Create(family, generation, isSelectable ? CloneSelected : null);
            row.ConnectTo(_familyTreeScreenItems.LastOrDefault());
            _familyTreeScreenItems.Add(row);
            return row;
        });
    }

    private void ScrollToPresent()
    {
        _scroll.NormalisedPosition = default;
        ShowVisibleRows();
    }

    // A full tree has hundreds of portraits, each a file: a row is filled only when it comes into view.
    // The vine of an heir reaches up to three lines above it.
    private void ShowVisibleRows()
    {
        Rect view = _scroll.View.WorldRect;
        foreach (FamilyTreeScreenItem row in _familyTreeScreenItems)
        {
            Rect place = row.Rect().WorldRect;
            row.SetVisible(place.MaxY + 3 * place.Height > view.Y && place.Y < view.MaxY);
        }
    }

    [Cheat("Set CloneMachine True", "Cloning")]
    public static void CheatCloningTrue() => GameSave.CloningMachine = true;

    [Cheat("Set CloneMachine False", "Cloning")]
    public static void CheatCloningFalse() => GameSave.CloningMachine = false;
}
