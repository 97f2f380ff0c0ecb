namespace Screens;

/// <summary>The card on which the player meets somebody before taking them into the household.</summary>
public partial class AdoptionScreen : AbstractScreen
{
    private Action? _adoptAction, _retryAction, _cancelAction;
    private string _name = "";

    /// <summary>Whether somebody is being offered right now.</summary>
    public static bool MenuActive => ScreenManager.IsNotNull() && ScreenManager.Instance.ScreenIsOpen<AdoptionScreen>();

    public void SetAvailableCount(int numChildren)
    {
    }

    public void SetData(
        Villager villager, int startingBalance, bool isChild, Action adoptAction, Action retryAction, Action cancelAction, bool fromCloning)
    {
        SetData(villager, startingBalance, isChild);
        (_adoptAction, _retryAction, _cancelAction) = (adoptAction, retryAction, cancelAction);
    }

    public void SetData(Villager villager, int startingBalance, bool isChild) => _name = villager.Name;

    public string GetNewName() => _name;

    public void BtnAdoptHandler() => _adoptAction?.Invoke();

    public void BtnRetryHandler() => _retryAction?.Invoke();

    public void BtnCancelHandler() => _cancelAction?.Invoke();
}
