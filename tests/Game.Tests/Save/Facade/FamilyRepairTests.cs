using Newtonsoft.Json;

namespace Game.Tests.Save.Facade;

/// <summary>Persons and the family tree are stored apart; each load brings them together again.</summary>
public sealed class FamilyRepairTests : GameTest
{
    private const int Ann = 0, Tom = 1, Ida = 2;

    private readonly Dictionary<string, string> _save = SavedHousehold.OfVersion(13);

    [Fact]
    public void A_valid_family_is_not_changed()
    {
        StartWith(_save);
        Assert.Equal([Ann, Tom, Ida], GameSave.Villagers.Select(person => person.uniqueId));
        Assert.Equal([Tom, Ann, Ida], TreeIds());
    }

    [Fact]
    public void A_person_sharing_an_id_with_a_parent_gets_a_new_one_and_letters_are_updated()
    {
        // Ida was given Ann's id, and the letters about Ida too.
        Change<List<VillagerSave>>("villagers_000", persons => persons[Ida].uniqueId = Ann);
        Change<List<FamilyRecord>>("families_000", families => families[1].children.Clear());
        Change<LifeEventQueue>("lifeEvents", queue => queue.eventQueue[0].villagerUniqueID = Ann);
        Change<DailyEmailSave>("dailyEmail", letters => letters.eventHistory[0].targetUniqueId = Ann);
        StartWith(_save);

        int newId = GameSave.Villagers.GetObject(Ida)!.uniqueId;
        Assert.True(newId > 100);
        Assert.Equal([Ann, Tom, newId], GameSave.Villagers.Select(person => person.uniqueId));
        Assert.Equal([Tom, Ann, newId], TreeIds());
        Assert.Equal(newId, GameSave.LifeEvents.eventQueue[0].villagerUniqueID);
        Assert.Equal(newId, GameSave.DailyEmail.eventHistory[0].targetUniqueId);
    }

    [Fact]
    public void A_person_is_matched_to_the_tree_record_with_the_same_appearance()
    {
        Change<List<VillagerSave>>("villagers_000", persons => persons[Ida].uniqueId = 50);
        StartWith(_save);
        Assert.Equal([Tom, Ann, 50], TreeIds());
        Assert.Equal(50, GameSave.Villagers.GetObject(Ida)!.uniqueId);
    }

    [Fact]
    public void A_daughter_who_bears_her_mothers_name_and_face_keeps_her_own_record()
    {
        Change<List<VillagerSave>>("villagers_000", persons =>
        {
            (persons[Ann].name, persons[Ida].name) = ("Ida Park Senior", "Ida Park");
            persons[Ida].headSkinId = persons[Ann].headSkinId;
        });
        Change<List<FamilyRecord>>("families_000", families =>
        {
            (VillagerRecord mother, VillagerRecord daughter) = (families[1].parent2!, families[1].children[0]);
            (mother.mName, daughter.mName) = ("Ida Park Senior", "Ida Park");
            daughter.headSkin = mother.headSkin;
        });
        StartWith(_save);
        Assert.Equal([Tom, Ann, Ida], TreeIds());
    }

    [Fact]
    public void Unborn_and_adopted_children_never_share_an_id_with_the_living()
    {
        Change<List<VillagerSave>>("pendingKids", children => children[0].uniqueId = Tom);
        Change<AdoptionQueue>("adoptionQueue", queue => queue.Save!.uniqueId = Ann);
        StartWith(_save);
        int[] ids = [.. GameSave.Villagers.Concat(GameSave.PendingKids)
            .Append(GameSave.AdoptionPendingQueue!.Save!)
            .Select(person => person.uniqueId)];
        Assert.Equal(5, ids.Distinct().Count());
        Play(30);
        Assert.Contains($"\"uniqueId\":{ids[^1]}", Stored().UserData["adoptionQueue"]);
    }

    [Fact]
    public void Empty_and_doubled_records_leave_the_tree_and_missing_persons_join_it()
    {
        Change<List<FamilyRecord>>("families_000", families =>
        {
            families[0].parent1 = null;
            families[1].children = [families[1].children[0], families[1].children[0], null!];
            families[1].parent2 = null;
        });
        Change<List<VillagerSave>>("villagers_000", persons => persons[Ann].lastProcessed = default);
        StartWith(_save);
        Assert.Single(GameSave.FamilyRecords);
        Assert.Equal([Tom, Ida, Ann], TreeIds());
        Assert.Equal(GameSave.VillagerLastSave, GameSave.Villagers.GetObject(Ann)!.lastProcessed);
    }

    private static IEnumerable<int> TreeIds()
    {
        FamilyRecord family = GameSave.FamilyTree.GetCurrentFamily()!;
        return family.children.Prepend(family.parent2).Prepend(family.parent1).OfType<VillagerRecord>().Select(record => record.uniqueID);
    }

    private void Change<T>(string key, Action<T> change)
    {
        T record = JsonConvert.DeserializeObject<T>(_save[key])!;
        change(record);
        _save[key] = JsonConvert.SerializeObject(record);
    }
}
