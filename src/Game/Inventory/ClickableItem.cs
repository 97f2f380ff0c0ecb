using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Something to pick up from the edge of the screen and use on a person or thing.</summary>
public partial class ClickableItem : Component, IBackButtonHandler
{
    private const double DoubleClickSeconds = 0.4;

    public string itemID = "";

    /// <summary>Identifies the message shown when the item is selected.</summary>
    public string status = "";

    /// <summary>Shows while the item is selected.</summary>
    public SceneObject? container;

    /// <summary>The icon, which pulses while the item is selected.</summary>
    public Image? item;
    public Vector3 normalSize = Vector3.One, largerSize = new(1.4f, 1.4f, 1.4f);

    /// <summary>Seconds for half a pulse.</summary>
    public float sizeTime = 0.5f;

    private double _clickedAt = double.NegativeInfinity;

    /// <summary>Whether it looks selected, and Escape puts it back.</summary>
    private bool _isShown;

    /// <summary>Whether it is the next one of several, which came into the hand by itself.</summary>
    private bool _isNext;

    /// <summary>Whether this frame's click leaves it selected, as the one does that chose it.</summary>
    private bool _ignoresClick;

    /// <summary>The tile of the inventory bar that counts it.</summary>
    public InventoryItemUI? ThisItem { get; set; }

    /// <summary>Whether a person takes it, and no thing in the house.</summary>
    public virtual bool IsForSomebody => false;

    /// <summary>Text key that says what to click with it.</summary>
    protected virtual string Hint => "ItemForSomebody";

    protected virtual string Message => $"{Utils.Localize(Hint)} {Utils.Localize(itemID + "ShortDesc")}";

    /// <summary>Selects it and deselects any other item. A second click puts it back.</summary>
    public void OnPointerClick()
    {
        bool isDoubleClick = Clock.SinceStart - _clickedAt < DoubleClickSeconds;
        _clickedAt = Clock.SinceStart;
        if (InventoryBar.SelectedClickable == this && !isDoubleClick && !_isNext)
        {
            DoBackAction();
            return;
        }

        _isNext = false;
        IgnoreClick();
        InventoryBar.SelectedClickable = this;
        if (!_isShown)
            BackButtonController.Register(this);
        _isShown = true;
        container?.SetActive(true);
        EventManager.Game.OnDealerSay(new StatusReport(status, Message, null));
    }

    public void DoBackAction() => InventoryBar.SelectedClickable = null;

    /// <summary>Keeps it selected although the player clicks elsewhere in this frame.</summary>
    internal void IgnoreClick() => _ignoresClick = true;

    /// <summary>
    /// Keeps it in the hand for the next use, if there are more of it. Whoever clicks it again now wants the next one, too.
    /// </summary>
    internal void StayInHand() => _isNext = _ignoresClick = ThisItem is { ItemCount: > 0 };

    /// <summary>Removes one from the inventory.</summary>
    public void Consume()
    {
        if (TakeFromInventory(itemID))
            ThisItem?.IncrementCount(-1);
    }

    /// <returns>False if there is none.</returns>
    internal static bool TakeFromInventory(string itemId)
    {
        if (GameSave.GetServerInventoryItemExcludeConsuming(itemId) is not { } owned)
            return false;
        GameSave.ConsumingInstance(owned.ItemInstanceId, owned.RemainingUses);
        EventManager.Cloud.OnConsumeItem(owned);
        return true;
    }

    public void ReportUse(AbstractVillager user) =>
        AnalyticSystem.ReportEvent("ITEM.Use", new() { ["ItemId"] = itemID, ["ItemType"] = GetType().Name, ["PeepId"] = user.Identifier });

    /// <summary>Asks the player, then throws one away.</summary>
    public void ThrowAway() => AskToDelete("ThrowTrash");

    /// <summary>Asks the player, then gives one to the needy.</summary>
    public void DonateItem() => AskToDelete("DonateItem");

    protected override void OnFrame()
    {
        if (!_isShown)
            return;
        if (InventoryBar.SelectedClickable != this)
            Rest();
        else if (item is not null)
            item.Transform.LocalScale = Vector3.Lerp(normalSize, largerSize, Beat((Clock.SinceStart - _clickedAt) / sizeTime));
    }

    // Whoever was clicked has taken it by now. A click anywhere else puts it back, but not a look around.
    protected override void OnLateFrame()
    {
        if (InventoryBar.SelectedClickable == this && !_ignoresClick
            && Input.ButtonWentUp(0) && Input.PressTravel <= GameInputControl.TapReach)
            DoBackAction();
        _ignoresClick = false;
    }

    protected override void OnDisabled()
    {
        if (InventoryBar.SelectedClickable == this)
            InventoryBar.SelectedClickable = null;
        Rest();
    }

    // A triangle wave between 0 and 1.
    private static float Beat(double halves) => 1 - MathF.Abs((float)(halves % 2) - 1);

    private void Rest()
    {
        if (_isShown)
            BackButtonController.Unregister(this);
        _isShown = _isNext = false;
        container?.SetActive(false);
        if (item is not null)
            item.Transform.LocalScale = normalSize;
    }

    private void AskToDelete(string question)
    {
        AlertPop.AskToDestroy(question, Utils.Localize(question), "", "uiDeed" + question, "uiKeepIt", HandleAnswer, 1200);

        void HandleAnswer(string id, int button)
        {
            if (id == question && button == 0)
                Consume();
        }
    }
}
