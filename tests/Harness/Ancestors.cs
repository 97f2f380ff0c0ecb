/*
 * Fills the save with dead forebears, one married family in each round of a loop. The second child
 * of a family becomes the first parent of the next, and one running id gives every person and pet
 * its number. Names, looks and gender follow from that id, so the same arguments give the same
 * people. The tree is saved once, after the loop.
 */
namespace Harness;

/// <summary>Writes earlier generations into the family tree. Each is headed by the second child of the one before.</summary>
public static class Ancestors
{
    private const int FirstId = 1000;

    private static readonly string[] s_names = ["Gus", "Vera", "Jo", "Otto", "Ida", "Sam", "Maximiliane", "Noor", "Bertil", "Ada", "Milo"];

    public static void Add(int generations, int children, int pets = 0)
    {
        int id = FirstId;
        VillagerRecord head = Person(id++, years: 70);
        for (int i = 0; i < generations; i++)
        {
            // Ids are handed out in the order of these lines. With two children and no pets, the
            // first family has parents 1000 and 1001 and children 1002 and 1003, aged 24 and 22.
            var family = new FamilyRecord
            {
                id = GameSave.FamilyTree.uniqueTreeId++,
                married = true,
                parent1 = head,
                parent2 = Person(id++, years: 70),
                children = [.. Enumerable.Range(0, children).Select(child => Person(id++, years: 24 - 2 * child))],
                pets = [.. Enumerable.Range(0, pets).Select(_ => Cat(id++))],
            };
            // The head is a record of its own, so its death doesn't mark the child it was made
            // from.
            family.parent1.isDead = family.parent2.isDead = true;
            GameSave.FamilyRecords.SetObject(family);
            head = children > 1 ? new VillagerRecord(family.children[1]) { prevGenerationLink = i } : Person(id++, years: 70);
        }

        GameSave.UpdateFamilyTreeSave();
    }

    /// <summary>
    /// Even ids are male and odd ones female. Id 1000 gives "Milo", head 7, torso 1 and tint 0.
    /// </summary>
    private static VillagerRecord Person(int id, int years) => new()
    {
        uniqueID = id,
        mName = s_names[id % s_names.Length],
        gender = id % 2 == 0 ? VillagerGender.male : VillagerGender.female,
        age = years * VillagerInfo.GetAgeData().ageSlices,
        headSkin = id % 7 + 1,
        torsoSkin = id % 5 + 1,
        skinTint = id % 4 / 4f,
        career = "Pastry designer",
        likes = [(VillagerLikes)1, (VillagerLikes)5],
    };

    private static PetRecord Cat(int id) => new() { uniqueID = id, mName = "Biscuit", type = PetType.Cat, breed = "Tabby", isDead = true };
}
