/*
 * Checks the game's account of the family against notes of its own. Compare, run whenever
 * FamilyPlay settles, first refreshes the entries of those at home, then holds the tree against
 * them and the closed generations against their earlier state. Watch and Read are called by
 * Answers while a scene or a letter is still open; for a death, Watch relies on the entry that the
 * last Compare left. Faults go through Blame, which passes the same text to the diary once.
 */
using Newtonsoft.Json;
using Screens;

namespace Harness.Generations;

/// <summary>
/// Remembers the family beside the game, and compares what the game tells of it: the tree, the scenes with their portraits, and the
/// letters.
/// </summary>
internal sealed class Chronicle(Diary diary)
{
    private static readonly string[] s_strangers = ["guest", "friend", "colleague", "neighbour", "builder", "pet", "goose"];

    /// <summary>
    /// By unique id. Entries are overwritten but not removed, so the dead and those who left can
    /// still be compared.
    /// </summary>
    private readonly Dictionary<int, Entry> _people = [];
    private readonly Dictionary<int, string> _closedGenerations = [];
    private readonly HashSet<string> _told = [];

    /// <summary>A member of the family as last seen at home.</summary>
    private sealed record Entry(string Name, VillagerGender Gender, float SkinTone, int Head, string? Portrait);

    private static FamilyTreeSave Tree => GameSave.FamilyTree;

    /// <summary>Takes down who lives in the house, and reads the tree.</summary>
    public void Compare()
    {
        if (!VillagerManager.IsReady || Tree.GetCurrentFamily() is not { } family)
            return;
        // Must come before the records are compared, or a change since the last call would look
        // like a fault of the tree.
        foreach (Villager person in FamilyPlay.Family)
            _people[person.UniqueId] = new Entry(
                person.FirstName, person.Gender, person.status!.skinTone, person.status.headSkinId, person.CharacterTextureGuid);
        foreach (VillagerRecord record in family.Persons())
            CompareRecord(record);
        foreach (Villager person in FamilyPlay.Family.Where(person => family.Persons().All(record => record.uniqueID != person.UniqueId)))
            Blame($"{person.Name} lives here, but isn't on the tree");
        foreach (FamilyRecord closed in GameSave.FamilyRecords.GetObjects().SkipLast(1))
            CompareClosed(closed);
    }

    /// <summary>Looks at who is on stage.</summary>
    public void Watch(AnimatedScreenBase scene)
    {
        if (scene is IntroScreenAnimated)
            return;
        string title = scene.GetType().Name;
        foreach (StageActor actor in scene.Actors.Where(actor => !s_strangers.Contains(actor.Owner.Name)))
        {
            // They grow older and change their mood while the scene is played, and twins look alike.
            IEnumerable<Villager> family = VillagerManager.Instance.villagers.OrderByDescending(one => one.UniqueId == scene.SubjectId);
            // Age and mood are taken over from the actor, so the other features decide. The
            // descending sort puts the scene's subject first, who thus wins over a twin with the
            // same look.
            Villager? player = family.FirstOrDefault(person =>
                person.status is { } status && actor.Look is PersonLook look
                && PersonLook.Of(status) with { Age = look.Age, Mood = look.Mood } == look);
            // The role is checked once the look has found a person: a parent or partner must be
            // among the parents of the current family, and a "person" must be the scene's subject,
            // unless that id is -1.
            if (player is null)
                Blame($"{title}: nobody knows the {actor.Owner.Name}");
            else if (actor.Owner.Name is "parent" or "partner"
                && Tree.GetCurrentFamily()!.Parents().All(parent => parent.uniqueID != player.UniqueId))
                Blame($"{title}: {player.Name} plays the {actor.Owner.Name}");
            else if (actor.Owner.Name == "person" && scene.SubjectId != -1 && player.UniqueId != scene.SubjectId)
                Blame($"{title}: {player.Name} plays somebody else's part");
            foreach (NewbornLook baby in actor.Babies)
                if (Tree.GetCurrentFamily()!.FindChild(baby.UniqueId) is not { } child || child.skinTint != baby.SkinTone)
                    Blame($"{title}: {player?.Name} holds a baby that isn't theirs");
        }

        // The entry holds the portrait last seen at home: for a portrait "a7" the keepsake must be
        // called "avatar_a7", and a missing keepsake is a fault too.
        if (scene is DeathScreenAnimated && _people.TryGetValue(scene.SubjectId, out Entry? dead)
            && Keepsakes.OfPerson(scene.SubjectId)?.Name != $"avatar_{dead.Portrait}")
            Blame($"{title}: the picture doesn't show {dead.Name}");
    }

    /// <summary>Looks for a letter that says nothing.</summary>
    public void Read(LetterScreen letter)
    {
        // Two line breaks part paragraphs; a third in a row means that one between them is empty.
        if (letter.Content.Contains("\n\n\n", StringComparison.Ordinal))
            Blame($"A letter has an empty paragraph: {letter.Content}");
    }

    private void CompareRecord(VillagerRecord record)
    {
        Villager? person = VillagerManager.Instance.GetVillagerByUniqueId(record.uniqueID);
        if (record.isDead && person is not null && person.IsAlive())
            Blame($"{record.mName} is dead on the tree, but lives");
        if (!_people.TryGetValue(record.uniqueID, out Entry? known))
            return;
        // The tree may add to the first name: "Anna Hill" passes for "Anna".
        if (!record.mName.StartsWith(known.Name, StringComparison.Ordinal) || record.gender != known.Gender)
            Blame($"{known.Name} is called {record.mName} on the tree");
        if (record.skinTint != known.SkinTone || record.headSkin != known.Head)
            Blame($"{known.Name} looks different on the tree");
        if (!record.isDead && person is null)
            Blame($"{known.Name} is gone, but not dead on the tree");
    }

    private void CompareClosed(FamilyRecord closed)
    {
        string now = JsonConvert.SerializeObject(closed.Persons());
        // The first sight of a closed generation stores it and ends here, as does an unchanged
        // one.
        if (_closedGenerations.TryAdd(closed.id, now) || _closedGenerations[closed.id] == now)
            return;
        Blame($"A closed generation has changed from {_closedGenerations[closed.id]} to {now}");
        // The new state becomes the measure, so one change is blamed once.
        _closedGenerations[closed.id] = now;
    }

    /// <summary>Once for each fault, however often it is met.</summary>
    private void Blame(string fault)
    {
        if (_told.Add(fault))
            diary.Blame("Chronicle: " + fault);
    }
}
