using CheatsMenu.Attributes;
using Engine.Interface;

namespace Screens;

/// <summary>A person's dating profile. It can only be left by searching.</summary>
public sealed partial class MarriageProfileScreen : PersonCardScreen
{
    private const int attributeLimit = 3;

    private bool villagerMale;
    private Action? _searchAction;

    /// <summary>What the two gender toggles say; both or neither mean anybody.</summary>
    public PeepOrientation orientation => _genderMale.IsOn == _genderFemale.IsOn ? PeepOrientation.Bisexual
        : _genderMale.IsOn == villagerMale ? PeepOrientation.Gay
        : PeepOrientation.Straight;

    [Cheat("Show Marriage Profile Screen", "ScreenManager")]
    public static void CheatShow()
    {
        MarriageProfileScreen screen = ScreenManager.Instance.GetScreenInstance<MarriageProfileScreen>();
        screen._searchAction = screen.Close;
        screen.Open();
    }

    public void SetData(Villager villager, Action searchAction)
    {
        ShowName(villager);
        ShowPicture(villager);
        _caption.Text = $"{villager.FirstName}, {villager.DisplayAge()}";
        List<string> likes = DataStorage.likesLoc();
        foreach ((Label label, int like) in _attributes.Zip(RandomController.GetRandomUniqueNumbers(likes.Count, _attributes.Count)))
            label.Text = likes[like];
        _searchAction = searchAction;
        villagerMale = villager.Gender == VillagerGender.male;
    }

    public void BtnSearchHandler()
    {
        HidePicture();
        OnNameInput();
        _searchAction?.Invoke();
    }

    protected override void GoBack() => Kit.Sound("Denied");

    private void LimitAttributes()
    {
        List<Toggle> chosen = _attributesToggles.FindAll(toggle => toggle.IsOn);
        if (chosen.Count > attributeLimit)
            chosen[0].SetSilently(false);
        _attributeCount.Text = Utils.Localize("uiDatingCount").Replace("[value]", $"{Math.Min(chosen.Count, attributeLimit)}");
    }
}
