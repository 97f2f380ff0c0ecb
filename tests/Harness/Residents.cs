namespace Harness;

/// <summary>Writes a household into the save while the game is in its menu; the house that opens next has it.</summary>
public static class Residents
{
    public static void Add(string name, VillagerGender gender, int years)
    {
        var person = new VillagerSave(name, gender, years);
        if (years > VillagerInfo.GetAgeData().ageUntilLeaveHome)
            person.career.Reset(isCareerChange: false);
        else
            person.career.SetNoCareer();
        person.InitStats();
        GameSave.Villagers.SetObject(person);
    }

    /// <summary>The household gets the furniture of a new one, but neither the intro nor the card of a founder.</summary>
    public static void SkipOpening()
    {
        GameSave.isNew = false;
        GameSave.IsNewVillage = true;
        FurnitureOnMapManager.OnFurnitureOnMapLoaded += static () => GameSave.IsNewVillage = false;
    }
}
