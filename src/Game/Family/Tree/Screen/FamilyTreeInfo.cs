using UI;

namespace Screens;

/// <summary>The card of a person or pet on the family tree.</summary>
public sealed partial class FamilyTreeInfo : AbstractScreen
{
    public override bool DisableScreenUnderneath => false;

    public void SetData(IDisplayableRecord record, int generation)
    {
        _nameText.Text = record.Name;
        string place = (InWhoseArms(record) ?? Utils.Localize(WhereAway(record))) is { } where ? $" · {where}" : "";
        _generationText.Text = $"{Utils.Localize("uiTreeGeneration")} {generation}{place}";
        PeepAvatarHolder.Attach(_image, _spinner, record, showsWholeFigure: true);
        _villagerFields.Owner.SetActive(record is VillagerRecord);
        if (record is not VillagerRecord person)
            return;

        bool isGrown = person.DisplayAge >= VillagerInfo.GetAgeData().ageUntilLeaveHome;
        _jobHolder.Owner.SetActive(isGrown && !string.IsNullOrWhiteSpace(person.career));
        _jobHolder.Show("need-career", person.career, "uiTreeJob");
        _likes.Show(PersonCard.NamesOf(person.likes ?? []));
        _dislikes.Show(PersonCard.NamesOf(person.dislikes ?? []));
    }

    /// <returns>Null unless it's a baby that somebody carries.</returns>
    private static string? InWhoseArms(IDisplayableRecord record)
    {
        if (record is not VillagerRecord person || !GameSave.PendingKids.Exists(baby => baby.uniqueId == person.uniqueID))
            return null;
        return VillagerManager.Instance.PeepCaringForBaby() is { } carrier ? Utils.Localize("uiTreeInArms", [carrier.FirstName]) : null;
    }

    /// <returns>Null for those at home and for those who won't come back.</returns>
    private static string? WhereAway(IDisplayableRecord record)
    {
        ISaveData? one = record switch
        {
            PetRecord pet => GameSave.Pets.FirstOrDefault(other => other.UniqueId == pet.uniqueID),
            VillagerRecord person => GameSave.Villagers.FirstOrDefault(other => other.uniqueId == person.uniqueID),
            _ => null,
        };
        return one is not { LeftHome: true } ? null : one.LeftHomeReason switch
        {
            "PetDayCareShortTerm" or "PetDayCareLongTerm" => "uiTreeAtDayCare",
            "ShortTermBoardingSchool" or "LongTermBoardingSchool" => "uiTreeAtSchool",
            _ => null,
        };
    }
}
