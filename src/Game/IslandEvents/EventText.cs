using Engine;

/// <summary>The texts of an event, with names, pronouns and amount filled in. Their keys are "eEvent", the id and a suffix.</summary>
public sealed record EventText(string Id, string Name, VillagerGender Gender, string SecondName, string PetName, int Award)
{
    public string Title => Get("Title");

    public string Desc => Get("Desc");

    public bool HasChoiceB => Has("ChoiceB");

    public string ChoiceA => Has("ChoiceA") ? Get("ChoiceA") : Utils.Localize("eOK");

    public string ChoiceB => HasChoiceB ? Get("ChoiceB") : "";

    public static EventText About(string id, Villager person, Villager? second = null, Pet? pet = null, int award = 0) =>
        new(
            id.Replace(" ", "", StringComparison.Ordinal), person.FirstName, person.Gender,
            second.Ref()?.FirstName ?? "", pet.Ref()?.Name ?? "", award);

    public static string Letter(int choice) => $"{(char)('A' + choice)}";

    /// <param name="variant">Only the first answer has variants.</param>
    /// <returns>Empty if the answer has no text.</returns>
    public string Result(int choice, int variant = 0)
    {
        string suffix = $"Result{Letter(choice)}{(choice == 0 && variant > 0 ? variant : "")}";
        return Has(suffix) ? Get(suffix) : "";
    }

    private bool Has(string suffix) => Utils.CanLocalize($"eEvent{Id}{suffix}");

    private string Get(string suffix) => Utils.LocalizeGenderReplace(Utils.Localize($"eEvent{Id}{suffix}"), Gender)
        .Replace("[award]", Utils.NumberFormat(Award), StringComparison.Ordinal)
        .Replace("[pet]", PetName, StringComparison.Ordinal)
        .Replace("[name2]", SecondName, StringComparison.Ordinal)
        .Replace("[name]", Name, StringComparison.Ordinal);
}
