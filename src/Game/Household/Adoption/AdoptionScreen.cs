using System.Collections;
using CheatsMenu.Attributes;
using Engine;
using Hearthvale.Character;

namespace Screens;

/// <summary>
/// The card on which the player meets somebody before taking them into the household. The roster decides what its buttons do.
/// </summary>
public sealed partial class AdoptionScreen : AbstractScreen
{
    private const int YoungestOnFeet = 2;

    private Action? _adoptAction, _retryAction, _cancelAction;
    private string oldName = "";
    private bool inputLock;

    /// <summary>Whether somebody is being offered right now.</summary>
    public static bool MenuActive { get; private set; }

    /// <summary>Shows the retry button only if there is another candidate.</summary>
    public void SetAvailableCount(int numChildren) => retryButton.Owner.SetActive(numChildren > 1);

    /// <param name="startingBalance">Coins that the candidate brings along.</param>
    /// <param name="fromCloning">Whether the candidate is a clone: the player can cancel but can't pick someone else.</param>
    public void SetData(
        Villager villager, int startingBalance, bool isChild, Action adoptAction, Action retryAction, Action cancelAction, bool fromCloning)
    {
        if (GameSave.CloningMachine && fromCloning)
        {
            retryButton.Owner.SetActive(false);
            cancelButton.Owner.SetActive(true);
            _cancelAction = cancelAction;
        }

        SetData(villager, startingBalance, isChild, adoptAction, retryAction);
    }

    public void SetData(Villager villager, int startingBalance, bool isChild, Action adoptAction, Action retryAction)
    {
        SetData(villager, startingBalance, isChild);
        _adoptAction = adoptAction;
        _retryAction = retryAction;
    }

    public void SetData(Villager villager, int startingBalance, bool isChild)
    {
        _nameText.SetSilently(oldName = $"{villager.FirstName} {villager.LastName}");
        ShowFacts(villager, startingBalance, isChild);
        villager.SetBodyForAdoption();
        if (villager.DisplayAge() < YoungestOnFeet)
            ShowBaby(villager);
        else
            ScreenManager.Instance.StartRoutine(ShowPreview(villager));
    }

    public string GetNewName() => _nameText.Text;

    /// <summary>Reverts a name that contains a banned word.</summary>
    public void OnNameInput()
    {
        if (inputLock)
            return;
        inputLock = true;
        if (_nameText.Text != oldName)
        {
            if (!Utils.PossiblyContainsBadWords(_nameText.Text))
                oldName = _nameText.Text;
            else
                RefuseName();
            _nameText.SetSilently(oldName);
        }

        inputLock = false;
    }

    public override void Open()
    {
        _canvasGroup.Interactable = true;
        ScreenManager.Instance.OpenScreen(this);
        Fade(0, 1, null);
        oldName = _nameText.Text;
    }

    // The screen can't be closed until someone has moved in.
    public override void OnBackPressed()
    {
        if (retryButton.Owner.ActiveSelf)
            BtnRetryHandler();
    }

    public void BtnAdoptHandler()
    {
        HidePicture();
        OnNameInput();
        _adoptAction?.Invoke();
        if (!TutorialWindowController.IsTutorialCompleted("tutorial_first_load"))
            TutorialWindowController.DisplayTutorialState("tutorial_first_load", isResort: false);
    }

    public void BtnRetryHandler()
    {
        HidePicture();
        _retryAction?.Invoke();
    }

    public void BtnCancelHandler()
    {
        HidePicture();
        _cancelAction?.Invoke();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _nameText.EndEdit = _ => OnNameInput();
    }

    protected override void OnEnabled() => MenuActive = true;

    protected override void OnDisabled() => MenuActive = false;

    private void RefuseName()
    {
        _card.NameBox.Refuse();
        AlertPop.ShowAlert("badWord", "AP_BadName_Title", "AP_BadName_Msg", null, priority: false, 600, showBG: true);
    }

    private void HidePicture() => _preview.Colour = Colour.Clear;

    private void ShowBaby(Villager villager)
    {
        _preview.Sprite = StaticAvatarManager.CreateBabyTexture(villager.status!.skinTone, null).Texture;
        _preview.Colour = Colour.White;
    }

    // Waits until the new figure is posed before showing its preview.
    private IEnumerator ShowPreview(Villager villager)
    {
        HidePicture();
        for (int i = 0; i < 2; i++)
            yield return null;
        if (villager == null || this == null)
            yield break;
        villager.UsesDynamicTexture = true;
        _preview.Sprite = villager.CharacterTexture;
        _preview.Colour = Colour.White;
    }

    [Cheat("Show Adoption Screen", "ScreenManager")]
    private static void CheatShow() => ScreenManager.Instance.GetScreenInstance<AdoptionScreen>().Open();

    [Cheat("Show Cloning Adoption Screen", "Cloning")]
    private static void CheatShowCloning()
    {
        if (GameSave.FamilyTree.GetCurrentFamily() is { } family && (family.parent1 ?? family.parent2) is { } parent)
            GameController.ReAdoptIndividual(parent, fromCloning: true);
    }
}
