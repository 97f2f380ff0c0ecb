using System.Globalization;
using Engine;

/// <summary>The card of somebody who may join the household: age, gender, work, wish for children and tastes.</summary>
internal sealed class CandidateFacts
{
    /// <summary>In years. Younger children are shown as babies, with their age in months.</summary>
    public const int YoungestOnFeet = 2;

    private readonly Fact _ageText = Kit.Fact(), _genderText = Kit.Fact();
    private readonly Fact _professionText = Kit.Fact(), _wantKidsText = Kit.Fact(), _salaryText = Kit.Fact();

    /// <param name="wall">The colour behind the person in the photo.</param>
    public CandidateFacts(Colour wall) =>
        Card = Kit.PersonCard(wall,
            Kit.Pair(_ageText, _genderText),
            Kit.Pair(_professionText, _wantKidsText),
            _salaryText);

    public PersonCard Card { get; }

    /// <param name="startingBalance">Coins that the candidate brings along.</param>
    public void Show(Villager person, int startingBalance, bool isChild)
    {
        string salary = Utils.Localize("ReportSalary")
            .Replace("[value]", Utils.NumberFormat(person.Salary))
            .Replace("%u", NumberFormatting.FormatNumberWithSuffix(startingBalance, shorten: true));
        _ageText.Show("calendar", AgeOf(person), "uiAdoptAge");
        _genderText.Show(person.Gender.ToString(), Utils.FirstLetterToUpper(Utils.Localize(person.Gender.ToString())) ?? "");
        _professionText.Show(CareerIcons.Of(person.CareerType), $"eString_{person.CareerObject.name}".ToUpperInvariant(), "uiAdoptCareer");
        _salaryText.Show("coin", salary, "uiAdoptSalary");
        _wantKidsText.Show("baby", person.WantsKids, "uiAdoptChildren");
        foreach (Fact row in (Fact[])[_professionText, _salaryText, _wantKidsText])
            row.Owner.SetActive(!isChild);
        Card.ShowLikes(person.LikesList(), person.DislikesList());
    }

    private static string AgeOf(Villager person) => person.DisplayAge() >= YoungestOnFeet
        ? person.DisplayAge().ToString(CultureInfo.CurrentCulture)
        : person.Age * 12 / Math.Max(1, VillagerInfo.GetAgeData().ageSlices) + Utils.Localize(" months");
}
