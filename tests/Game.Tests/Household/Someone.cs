namespace Game.Tests.Household;

/// <summary>Records of people who are well.</summary>
internal static class Someone
{
    public static VillagerSave Aged(int years, VillagerGender gender = VillagerGender.female)
    {
        var person = new VillagerSave($"{(gender == VillagerGender.female ? "Ann" : "Tom")} Park", gender, years)
        {
            health = 90,
            energy = 60,
            happiness = 60,
            hunger = 30,
            dirtiness = 20,
            poo = 20,
            outfitGranted = true,
        };
        if (years > 18)
            person.career.SetSpecificCareer("SoupTaster");
        return person;
    }
}
