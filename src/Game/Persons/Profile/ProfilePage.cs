using Engine;
using Engine.Interface;
using Hearthvale.Character;
using Screens;

/// <summary>A page of the family album: shows whoever is selected, and gives them a new name.</summary>
public abstract partial class ProfilePage : Component, IBackButtonHandler
{
    private const float Dimness = 0.52f;

    private AbstractVillager? _shown;
    private Block _dim = null!;
    private CanvasGroup _view = null!;
    private Chip _condition = null!;

    // What the field held before the player touched it.
    private string _givenName = "";

    private bool inputLock;

    protected InputField peepNameField { get; set; } = null!;

    protected Image _previewImage { get; set; } = null!;

    public BackLayer BackLayer => BackLayer.Pages;

    /// <summary>The person or pet shown.</summary>
    protected AbstractVillager? Shown
    {
        get => _shown.Ref();
        set
        {
            // The selection may change before the new name is stored.
            WriteNewName();
            _shown = value;
            if (value is null)
                return;
            ShowName(value);
            VillagerSelectionAndReportController.ShowCondition(_condition, value);
            _previewImage.Sprite = value.StandingSprite;
        }
    }

    /// <summary>Refreshes the page, or switches between the person and pet pages to match the selection.</summary>
    public abstract void PopulateScreen();

    public void DoBackAction() => Close();

    public void HandlePeepUpgraded() => PopulateScreen();

    /// <summary>Reverts a name that can't be taken.</summary>
    public void OnNameInput()
    {
        if (inputLock)
            return;
        if (Shown is not { } one || peepNameField.Text == NameOf(one))
            return;
        inputLock = true;
        if (!NameField.Accepts(peepNameField))
            ShowName(one);
        inputLock = false;
    }

    /// <summary>Stores a changed name, in the family tree too.</summary>
    public void WriteNewName()
    {
        if (inputLock)
            return;
        string name = peepNameField.Text;
        if (Shown is not { } one || string.IsNullOrWhiteSpace(name) || name == _givenName)
            return;
        inputLock = true;
        if (NameField.Accepts(peepNameField))
        {
            one.Name = name;
            Rename(one, one.Name);
            ShowName(one);
        }

        inputLock = false;
    }

    protected abstract string NameOf(AbstractVillager one);

    protected abstract void Rename(AbstractVillager one, string name);

    protected abstract void SetMenuActive(bool isActive);

    protected override void OnWake()
    {
        peepNameField.EndEdit = _ =>
        {
            OnNameInput();
            WriteNewName();
            if (Owner.ActiveInHierarchy)
                PopulateScreen();
        };
    }

    protected override void OnEnabled()
    {
        BackButtonController.Register(this);
        PopulateScreen();
        SetMenuActive(true);
        EventManager.Game.PeepChanged += Refresh;
        EventManager.Game.PeepUpgraded += Refresh;
        StaticAvatarManager.OnTextureUpdated += HandlePortraitReady;
    }

    protected override void OnDisabled()
    {
        BackButtonController.Unregister(this);
        WriteNewName();
        SetMenuActive(false);
        EventManager.Game.PeepChanged -= Refresh;
        EventManager.Game.PeepUpgraded -= Refresh;
        StaticAvatarManager.OnTextureUpdated -= HandlePortraitReady;
        // Only to refresh the panel: whoever was selected meanwhile stays selected.
        if (Shown is { } one && VillagerSelectionAndReportController.SelectedAbstractVillager == one)
            VillagerSelectionAndReportController.SelectedAbstractVillager = one;
    }

    protected override void OnFrame()
    {
        // A window that opens over the page takes its place.
        bool isCovered = ScreenManager.Instance.TopScreen is not null;
        _view.Alpha = isCovered ? 0 : 1;
        if (isCovered)
            StopTyping();
        if (_shown is not null && (Shown is not { } one || one.LeavingHome() || one.LeftHome()))
            Close();
    }

    // Its dimming gives way as a window's comes, and the other way round, so that the house stays equally dark.
    protected override void OnLateFrame() =>
        _dim.Colour = Theme.Dim.WithAlpha(MathF.Max(0, 1 - (1 - Dimness) / (1 - ScreenManager.Instance.Dimness)));

    protected void Close() => Owner.SetActive(false);

    // Whoever gets selected while the player types has to wait for the end of the name.
    private void Refresh()
    {
        if (!peepNameField.IsWriting)
            PopulateScreen();
    }

    // While it is blank, nobody knows how far down the feet are.
    private void HandlePortraitReady(string key) => _previewImage.Sprite = Shown?.StandingSprite;

    /// <summary>Whatever is typed from now on isn't meant for this page.</summary>
    private void StopTyping()
    {
        if (Focus.Current == peepNameField)
            Focus.Current = null;
    }

    private void ShowName(AbstractVillager one)
    {
        peepNameField.SetSilently(NameOf(one));

        // A name from before there was a longest length is only cut when the player changes it.
        _givenName = peepNameField.Text;
    }
}
