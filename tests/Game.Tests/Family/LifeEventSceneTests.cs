using Engine;
using Engine.Interface;
using Game.Tests.Household;
using Hearthvale.Character;
using Screens;

namespace Game.Tests.Family;

/// <summary>Who is on stage when the family's great moments are played.</summary>
public sealed class LifeEventSceneTests : IClassFixture<TestHouse>, IDisposable
{
    private readonly TestHouse _house;
    private readonly Dictionary<string, Villager> _family = [];

    public LifeEventSceneTests(TestHouse house) => _house = house;

    private static FamilyTreeSave Tree => GameSave.FamilyTree;

    public void Dispose()
    {
        ScreenManager.Instance.CloseAll();
        GameSave.LifeEvents.ResetLifeEventQueue();
        GameSave.ClearPendingKids();
    }

    /// <param name="household">Names with ages, in the order of the list; "+" marks the parents, "-" those at college.</param>
    private void MoveIn(string household)
    {
        string[] members = household.Split(' ');
        _house.MoveIn(3, [.. members.Select((member, i) =>
        {
            string[] parts = member.TrimEnd('+', '-').Split(':');
            VillagerGender gender = parts[0][0] is 'T' or 'O' ? VillagerGender.male : VillagerGender.female;
            VillagerSave person = Someone.Aged(int.Parse(parts[1]), gender);
            person.name = parts[0].TrimEnd('2') + " Park";
            person.skinTone = i / 10f;
            return person;
        })]);
        for (int i = 0; i < members.Length; i++)
            _family[members[i].Split(':')[0]] = _house.Manager.villagers[i];

        Villager[] parents = [.. members.Where(member => member.EndsWith('+')).Select(member => _family[member.Split(':')[0]])];
        Tree.StartFamilyTree(parents[0]);
        if (parents.Length > 1)
            Tree.UpdateParents(parents[0], parents[1]);
        foreach (Villager child in _family.Values.Except(parents))
            Tree.AddOffspring(child.status!);
        foreach (string away in members.Where(member => member.EndsWith('-')))
            _family[away.Split(':')[0]].LeftHouse();
    }

    private void Play(ELifeEventId what, VillagerSave? who)
    {
        GameSave.LifeEvents.QueueLifeEventPending(what, who, null);
        GameSave.LifeEvents.PopLifeEventPending(peekEvent: false);
        _house.Live(0.1);
    }

    private string NameOf(StageLook look) =>
        _family.FirstOrDefault(member =>
            look is PersonLook actor && PersonLook.Of(member.Value) with { Mood = actor.Mood } == actor).Key ?? "somebody";

    /// <summary>Role and name of those on stage, without people from outside; "*" stands for a baby in the arms.</summary>
    private string Stage() => string.Join(", ", World.Find<AnimatedScreenBase>()!.Actors
        .Where(actor => actor.Owner.Name is not ("guest" or "colleague" or "builder"))
        .Select(actor => $"{actor.Owner.Name} {NameOf(actor.Look)}{new string('*', actor.Babies.Count)}")
        .Order());

    [Theory]
    [InlineData(ELifeEventId.eLifeEvent_College, 10, "")]
    [InlineData(ELifeEventId.eLifeEvent_Death, 95, "sad")]
    public void The_occasion_chooses_the_faces_of_the_family(ELifeEventId occasion, int happiness, string mood)
    {
        MoveIn("Ann:38+ Tom:41+ Kim:18");
        foreach (Villager person in _family.Values)
            person.Happiness = happiness;

        Play(occasion, _family["Kim"].status);

        Assert.All(
            World.Find<AnimatedScreenBase>()!.Actors.Select(static actor => actor.Look).OfType<PersonLook>(),
            look => Assert.Equal(mood, look.Mood));
    }

    [Fact]
    public void No_wedding_guest_can_be_taken_for_another()
    {
        MoveIn("Ann:28+ Tom:31+");

        Play(ELifeEventId.eLifeEvent_Wedding, _family["Ann"].status);

        PersonLook[] people = [.. World.Find<AnimatedScreenBase>()!.Actors.Select(actor => actor.Look).OfType<PersonLook>()];
        Assert.Equal(6, people.Length);
        Assert.Equal(people.Length, people.DistinctBy(look => (look.Gender, look.Body)).Count());
        Assert.Equal(people.Length, people.DistinctBy(look => (look.Gender, look.Head)).Count());
    }

    [Theory]
    [InlineData("Ann:38+ Tom:41+", 1, "parent Ann*, partner Tom")]
    [InlineData("Ann:38+ Kim:15 Tom:41+", 1, "parent Ann*, partner Tom, sibling Kim")] // a half-grown daughter between them
    [InlineData("Ann:38+ Tom:41+", 2, "parent Ann*, partner Tom*")]
    [InlineData("Ann:38+ Tom:41+", 3, "parent Ann**, partner Tom*")]
    [InlineData("Kim:15 Ann:38+", 2, "parent Ann**, sibling Kim")] // a widow
    public void Parents_hold_their_own_babies(string household, int babies, string expected)
    {
        MoveIn(household);
        for (int i = 0; i < babies; i++)
            GameSave.AddPendingKid(new VillagerSave { uniqueId = 100 + i, skinTone = 0.7f });

        Play(ELifeEventId.eLifeEvent_Birth, GameSave.PendingKids[0]);

        Assert.Equal(expected, Stage());
        Assert.Equal(
            GameSave.PendingKids.Select(NewbornLook.Of).Order(Comparer<NewbornLook>.Create((a, b) => a.UniqueId - b.UniqueId)),
            World.Find<AnimatedScreenBase>()!.Actors.SelectMany(actor => actor.Babies).OrderBy(baby => baby.UniqueId));
    }

    [Fact]
    public void Twins_whose_birth_waits_in_an_older_save_are_both_shown()
    {
        MoveIn("Ann:38+ Tom:41+");
        for (int id = 100; id < 102; id++)
            GameSave.AddPendingKid(new VillagerSave { uniqueId = id });
        GameSave.LifeEvents.eventQueue.Add(new LifeEventSave { lifeEvent = ELifeEventId.eLifeEvent_Birth, villagerUniqueID = 100 });

        GameSave.LifeEvents.PopLifeEventPending(peekEvent: false);
        _house.Live(0.1);

        Assert.Equal("parent Ann*, partner Tom*", Stage());
    }

    [Fact]
    public void A_baby_that_was_born_in_an_absence_is_no_twin_of_a_child_of_its_age()
    {
        MoveIn("Ann:38+ Tom:41+ Kim:4 Ida:4");
        GameSave.AddPendingKid(_family["Ida"].status!);
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Birth, GameSave.PendingKids[0], null);
        GameSave.ClearPendingKids();

        GameSave.LifeEvents.PopLifeEventPending(peekEvent: false);
        _house.Live(0.1);

        Assert.Equal("parent Ann*, partner Tom, sibling Kim", Stage());
        Assert.Contains(World.FindAll<Label>(), label => label.Text == Utils.Localize("uiBirthTitle"));
    }

    [Fact]
    public void A_scene_that_is_shown_again_at_once_is_played_by_others()
    {
        MoveIn("Ann:38+ Tom:41+ Kim:15");
        Play(ELifeEventId.eLifeEvent_Promotion, _family["Ann"].status);
        Play(ELifeEventId.eLifeEvent_Promotion, _family["Tom"].status);
        Assert.Equal("person Tom", Stage());
    }

    [Theory]
    [InlineData("Tom:41+ Ann:38+ Tom2:18-", ELifeEventId.eLifeEvent_College, "Tom2", "parent Ann, parent Tom, person Tom2")]
    [InlineData("Kim:16 Ann:38+ Ida:18-", ELifeEventId.eLifeEvent_College, "Ida", "parent Ann, person Ida, sibling Kim")]
    [InlineData("Ann:38+ Otto:19 Tom:18-", ELifeEventId.eLifeEvent_College, "Tom", "parent Ann, person Tom, sibling Otto")] // a widow
    [InlineData("Ann:78+ Tom:81+ Kim:32-", ELifeEventId.eLifeEvent_Death, "Tom", "mourner Ann, mourner Kim")] // who has come home
    [InlineData("Ann:38+ Tom:41+ Kim:15", ELifeEventId.eLifeEvent_Promotion, "Tom", "person Tom")]
    [InlineData(
        "Kim:15 Ann:38+ Tom:41+",
        ELifeEventId.eLifeEvent_Wedding,
        "Ann",
        "friend Kim, friend somebody, friend somebody, friend somebody, partner1 Ann, partner2 Tom")]
    public void Whom_an_event_is_about_plays_the_main_part(string household, ELifeEventId what, string who, string expected)
    {
        MoveIn(household);
        Play(what, _family[who].status);
        Assert.Equal(expected, Stage());
    }

    [Fact]
    public void A_student_waves_to_nobody_who_leaves_on_the_same_day()
    {
        MoveIn("Ann:38+ Kim:18 Ida:18-");
        _family["Kim"].status!.leavingHome = true;
        Play(ELifeEventId.eLifeEvent_College, _family["Ida"].status);
        Assert.Equal("parent Ann, person Ida", Stage());
    }

    [Theory]
    [InlineData("Ann:26+", "person Ann")] // an heir who lives alone
    [InlineData("Kim:15 Ann:38+ Tom:41+", "child Kim, partner Tom, person Ann")]
    [InlineData("Ann:38+ Kim:15 Ida:17", "child Kim, person Ann")] // a widow has no new partner
    public void A_new_room_is_celebrated_by_those_who_live_in_it(string household, string expected)
    {
        MoveIn(household);
        ScreenManager.Instance.GetScreenInstance<HomeRenoScreenAnimated>().Open();
        _house.Live(0.1);
        Assert.Equal(expected, Stage());
    }

    [Theory]
    [InlineData("Ann:38+ Tom:41+", "parent Ann, parent Tom")]
    [InlineData("Ann:38+ Tom:41+ Kim:15 Ida:9 Eva:7", "child Kim, parent Ann, parent Tom, sibling Eva, sibling Ida")]
    public void The_whole_family_stands_at_a_pets_grave(string household, string expected)
    {
        MoveIn(household);
        ScreenManager.Instance.GetScreenInstance<PetDeathScreenAnimated>().Open();
        _house.Live(0.1);
        Assert.Equal(expected, Stage());
    }

    [Fact]
    public void A_son_is_mourned_in_front_of_his_own_picture()
    {
        MoveIn("Tom:71+ Ann:70+ Tom2:17 Kim:15");
        var portraits = new SceneObject("Portraits");
        portraits.Add<StaticAvatarManager>();
        foreach (string name in (string[])["Tom", "Tom2"])
        {
            _family[name].Health = 0;
            _family[name].UpdateRecordDeath();
        }

        int father = Tree.GetCurrentFamily()!.parent1!.uniqueID, son = Tree.GetCurrentFamily()!.children[0].uniqueID;
        Assert.NotEqual(Keepsakes.OfPerson(father)!.Name, Keepsakes.OfPerson(son)!.Name);

        GameSave.LifeEvents.PopLifeEventPending(peekEvent: false);
        _house.Live(0.1);
        Assert.Equal("mourner Ann, mourner Kim", Stage());
        EngineObject.DestroyNow(portraits);
    }
}
