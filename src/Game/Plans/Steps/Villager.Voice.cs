// Voices: male, female and child variants of each sound, and a pitch for each person.
public partial class Villager
{
    /// <summary>
    /// The three "oh" lists hold 13 sounds apiece, so a tone picks the same position in whichever
    /// applies: 15 % 13 is 2, giving Ohkid3, ohwoman2 or ohman3.
    /// </summary>
    private static readonly string[] s_childOh = [.. Takes("Ohkid_First", "Ohkid", 2, 12), "Ohkid_Last"];

    private static readonly string[] s_womanOh =
    [
        "Ohwoman_First", "ohwoman1", "ohwoman2", "Ohwoman2", "ohwoman3", "Ohwoman3",
        "Ohwoman4", "OhWoman4", "Ohwoman5", "Ohwoman6", "Ohwoman7",
        "Ohwoman8", "Ohwoman_Last",
    ];

    private static readonly string[] s_manOh = [.. Takes("Ohman_First", "ohman", 2, 5), .. Takes("Ohman6", "Ohman", 7, 12), "Ohman_Last"];

    /// <summary>
    /// Both "no" lists must stay above s_voices, whose initializer reads them: static fields are
    /// set in textual order, so below it they would still be null there.
    /// </summary>
    private static readonly string[] s_womanNo = [.. Takes("Femaleno_First", "Femaleno", 2, 10), "Femaleno_Last"];

    private static readonly string[] s_manNo = [.. Takes("Maleno_First", "Maleno", 2, 9), "Maleno_Last"];

    /// <summary>Female and male variants, keyed by the male sound; one is picked at random.</summary>
    private static readonly Dictionary<string, (string[] Women, string[] Men)> s_voices = new()
    {
        ["Maleno_First"] = (s_womanNo, s_manNo),
        ["HmmMale1"] = ([.. Takes("HmmFemale1", "HmmFemale", 2, 5)], [.. Takes("HmmMale1", "HmmMale", 2, 10)]),
        ["MaleMumble1"] = ([.. Takes("FemaleMumble1", "FemaleMumble", 2, 3)], [.. Takes("MaleMumble1", "MaleMumble", 2, 3)]),
        ["MaleEwww_01"] = (["FemaleEwww_01", "FemaleEwww_02"], ["MaleEwww_01", "MaleEwww_02"]),
        ["MaleYay1"] = (["FemaleYay1", "FemaleYay2"], ["MaleYay1", "MaleYay2"]),
        ["MalePain1"] = (["FemalePain1", "FemalePain2"], ["MalePain1", "MalePain2"]),
        ["MaleWhiney_01"] = (["FemaleWhiney", "FemaleWhiney_01", "FemaleWhiney_02"], ["MaleWhiney_01", "MaleWhiney_02"]),
        ["MaleHey3"] = (["Ohwoman7"], ["MaleHey3", "MaleHey7", "MaleHey8", "MaleHey13"]),
        ["Ohman8"] = (["Ohwoman7"], ["Ohman8"]),
    };

    /// <summary>
    /// Without a status this is false, so the female sounds are used.
    /// </summary>
    private bool IsMan => status?.gender == VillagerGender.male;

    private bool HasChildsVoice => DisplayAge() < _ageData.ageAdult;

    public override string GetVocalization(string maleSound)
    {
        int tone = status?.audioTone ?? 0;
        if (maleSound == "oh_#")
            return ByTone(HasChildsVoice ? s_childOh : IsMan ? s_manOh : s_womanOh, tone);
        // There is no child variant here, so children get the list of their gender.
        if (maleSound == "no_#")
            return ByTone(IsMan ? s_manNo : s_womanNo, tone);
        if (s_voices.TryGetValue(maleSound, out (string[] Women, string[] Men) voices))
            return PlanVerbs.AnyOf(IsMan ? voices.Men : voices.Women);
        // A sound without an entry in s_voices has no female counterpart: a man plays it as given,
        // anyone else gets an empty name.
        return IsMan ? maleSound : "";
    }

    [PlanStep("sound on")]
    public override void UpdateSoundOn()
    {
        // Splitting an empty string yields one empty name, which is the signal to stop the sound.
        // Names are not trimmed, so a space after a comma would become part of the name.
        string[] names = CurrentStep!.data.miscStr.Split(',');
        if (names is [""])
            StopSound();
        else
            PlaySound(ChooseSound(names), CurrentStep.data.miscBool);
        StepFinished();
    }

    /// <summary>A voice list is ordered male, female and optionally child; from other lists a random sound is picked.</summary>
    private string ChooseSound(string[] names)
    {
        if (names.Length == 1)
            return names[0];
        // "woman" contains "man" and "female" contains "male", so this test catches either gender.
        // A list such as "GetVocalization,no_#" passes its second entry on as the sound to
        // translate.
        if (!names[0].Contains("man", StringComparison.OrdinalIgnoreCase) && !names[0].Contains("male", StringComparison.OrdinalIgnoreCase))
            return names[0].StartsWith("GetVocalization", StringComparison.Ordinal) ? GetVocalization(names[1]) : PlanVerbs.AnyOf(names);
        if (names.Length == 3 && HasChildsVoice)
            return names[2];
        // A first "no" take stands for the whole set. The length of the first name picks the take,
        // so a person keeps the same one: five letters give index 5, Maleno6 or Femaleno6.
        return (IsMan ? names[0] : names[1]) switch
        {
            "Femaleno_First" => s_womanNo[FirstName.Length % s_womanNo.Length],
            "Maleno_First" => s_manNo[FirstName.Length % s_manNo.Length],
            var sound => sound,
        };
    }

    /// <summary>
    /// The tone must not be negative, because % keeps the sign and the index would be out of range.
    /// </summary>
    private static string ByTone(string[] sounds, int tone) => sounds[tone % sounds.Length];

    /// <summary>
    /// Both bounds are included: from 2 to 10 makes nine numbered names after the first, ten in
    /// all.
    /// </summary>
    private static IEnumerable<string> Takes(string first, string name, int from, int to) =>
        Enumerable.Range(from, to - from + 1).Select(take => $"{name}{take}").Prepend(first);
}
