using System.Globalization;
using Engine;
using Engine.Interface;

namespace Screens;

public sealed partial class AdoptionScreen
{
    private PersonCard _card = null!;
    private InputField _nameText = null!;
    private Image _preview = null!;
    private Fact _ageText = null!, _genderText = null!, _professionText = null!, _salaryText = null!, _wantKidsText = null!;
    private Button adoptButton = null!, retryButton = null!, cancelButton = null!;

    protected override void Layout()
    {
        _card = Kit.PersonCard(Colour.Parse("#F9D9A0"),
            Kit.Pair(
                _ageText = Kit.Fact(),
                _genderText = Kit.Fact()),
            Kit.Pair(
                _professionText = Kit.Fact(),
                _wantKidsText = Kit.Fact()),
            _salaryText = Kit.Fact());
        _nameText = _card.NameField;
        _preview = _card.Picture;
        this.With(Popup(
            Kit.Window(Accent.People, 66,
                _card.At(44, 66, 900, 430),
                Kit.Row(16,
                    cancelButton = Kit.Button("uiAdoptCancel", Theme.Sand, BtnCancelHandler).PreferredSize(170, 60).Hidden(),
                    retryButton = Kit.Button("uiAdoptRetry", Theme.Sand, BtnRetryHandler, size: 20).PreferredSize(170, 60),
                    adoptButton = Kit.Button("uiAdoptAccept", Theme.Teal, BtnAdoptHandler, "heart").PreferredSize(170, 64).Grows())
                    .At(420, 438, 520, 66))
                    .At(150, 104, 980, 528),
            Kit.Ribbon("uiAdoptTitle", 640, 62, 440)));
    }

    private void ShowFacts(Villager villager, int startingBalance, bool isChild)
    {
        VillagerInfo.AgeData ages = VillagerInfo.GetAgeData();
        string age = villager.DisplayAge() >= YoungestOnFeet
            ? villager.DisplayAge().ToString(CultureInfo.CurrentCulture)
            : (int)(villager.Age / (float)Math.Max(1, ages.ageSlices) * 12) + Utils.Localize(" months");
        _ageText.Show("calendar", age, "uiAdoptAge");
        _genderText.Show(
            villager.Gender == VillagerGender.male ? "male" : "female",
            Utils.FirstLetterToUpper(Utils.Localize(villager.Gender.ToString())) ?? "");
        _professionText.Show($"career-{CareerIcon(villager)}", $"eString_{villager.CareerObject.name}".ToUpperInvariant(), "uiAdoptCareer");
        _salaryText.Show(
            "coin",
            Utils.Localize("ReportSalary").Replace("[value]", $"{villager.Salary}").Replace("%u", $"{startingBalance}"),
            "uiAdoptSalary");
        _wantKidsText.Show("baby", villager.WantsKids, "uiAdoptChildren");
        foreach (Fact row in (Fact[])[_professionText, _salaryText, _wantKidsText])
            row.Owner.SetActive(!isChild);
        _card.ShowLikes(villager.LikesList(), villager.DislikesList());
    }

    private static string CareerIcon(Villager villager) => villager.CareerType switch
    {
        CareerType.kitchen => "Kitchen",
        CareerType.office => "Office",
        CareerType.workshop => "WorkShop",
        _ => "none",
    };
}
