using Engine;

/// <content>What the page says about a person. Only the heads of the household have a job and a family of their own.</content>
public sealed partial class ProfileMenu
{
    private void ShowNeeds(Villager person)
    {
        happiness.percent = person.Happiness / 100f;
        health.percent = person.Health / 100f;
        fed.percent = (100 - person.Hunger) / 100f;
        energy.percent = person.Energy / 100f;
        age.Show("calendar", person.DisplayAge().ToString(), "");
        gender.Show(
            person.Gender == VillagerGender.male ? "male" : "female",
            Utils.FirstLetterToUpper(Utils.Localize(person.Gender.ToString())) ?? "");
        wantKids.Show("heart", person.WantsKids);
        likes.Show(PersonCard.NamesOf(person.LikesList()));
        dislikes.Show(PersonCard.NamesOf(person.DislikesList()));
    }

    private void ShowPerson(Villager person, bool isParent)
    {
        foreach (SceneObject part in _adultOnlyFields)
            part.SetActive(person.IsWorkingAdult());
        Villager? mother = VillagerManager.Instance.GetMatriarch(), father = VillagerManager.Instance.GetPatriarch();
        bool isMarried = isParent && mother is not null && father is not null && mother != father;
        married.Show("rings", $"{Utils.Localize("married").ToUpperInvariant()}: {Utils.Localize(isMarried ? "Yes" : "No")}");
        children.Show("baby", $"{Utils.Localize("uiProfileChildren")}: {(isParent ? GameSave.FamilyTree.GetChildrenCount() : 0)}");
        ShowWork(isParent ? person : null);
        _takingCareOfBabyRow.Owner.SetActive(isParent);
        ShowCare(person);
        _upgradeButton.Clicked = isParent ? OpenAdultUpgradeMenu : OpenKidsUpgradeMenu;
    }

    // Who was just relieved still carries the babies until somebody has come for them.
    private void ShowCare(Villager person)
    {
        _takingCareOfBabyToggle.SetSilently(person.CareGiver);
        _babies.Text = person.CareGiver && person.IsCaringForBaby()
            ? Utils.Localize("uiProfileMinding", [string.Join(", ", GameSave.PendingKids.Select(static baby => baby.FirstName))])
            : Utils.Localize("uiProfileBaby");
    }

    private void ShowWork(Villager? worker)
    {
        string nothing = Utils.Localize("NA");
        profession.Text = $"{Utils.Localize("uiProfileJob")}: {nothing}";
        level.Text = $"{Utils.Localize("uiProfileLevel")}: {nothing}";
        salary.Text = nothing;
        progress.percent = 0;
        string? complaint = worker?.WorkroomComplaint;
        _noWorkroom.Text = Utils.Localize(complaint) ?? "";
        progress.Owner.SetActive(complaint is null);
        if (worker is null)
            return;
        VillagerCareerData.CareerData careers = VillagerCareerData.GetCareerData();
        int step = (int)worker.CareerLevel, last = careers.careerTitles.Length - 1;
        profession.Text = worker.Profession;
        if (worker.CareerLevel != CareerLevel.none && last >= 0)
            level.Text = $"{Utils.Localize(careers.careerTitles[Math.Min(step, last)])} ({step + 1})";
        salary.Text = Utils.NumberFormat(worker.Salary);
        bool isOnTop = step >= (int)CareerLevel.maxLevels - 1 && worker.CareerLevel != CareerLevel.none;
        progress.percent = (isOnTop ? careers.maxProgress : worker.CareerProgress) / (float)Math.Max(1, careers.maxProgress);
    }
}
