using Game.Tests.Screens;
using Screens;
using static ELifeEventId;

namespace Game.Tests.Family;

public sealed class LifeEventQueueTests : ScreenTest
{
    private readonly LifeEventQueue _queue = new();
    private readonly VillagerSave _ann = Person(1, "Ann", VillagerGender.female), _tom = Person(2, "Tom", VillagerGender.male);

    private string Waiting =>
        string.Join(", ", _queue.eventQueue.Select(one => $"{one.lifeEvent.ToString()["eLifeEvent_".Length..]} {one.targetName1}".Trim()));

    [Fact]
    public void A_death_drops_all_other_life_events_and_is_queued_once()
    {
        _queue.QueueLifeEventPending(eLifeEvent_Promotion, _ann, null);
        _queue.QueueLifeEventPending(eLifeEvent_Promotion, _ann, null);
        _queue.QueueLifeEventPending(eLifeEvent_Promotion, _tom, null);
        Assert.Equal("Promotion Ann, Promotion Tom", Waiting);

        _queue.QueueLifeEventPending(eLifeEvent_Death, _tom, null);
        _queue.QueueLifeEventPending(eLifeEvent_Wedding, _ann, _tom);
        _queue.QueueLifeEventPending(eLifeEvent_Death, _ann, null);
        _queue.QueueLifeEventPending(eLifeEvent_Death, _tom, null);
        Assert.Equal("Death Ann, Death Tom", Waiting);
    }

    [Fact]
    public void Events_are_shown_one_by_one_in_their_order()
    {
        ScreenManager.Create();
        var cat = new PetSave { Name = "Biscuit", Gender = PetGender.Female };
        _queue.QueueLifeEventPending(eLifeEvent_Wedding, _ann, _tom);
        _queue.QueueLifeEventPending(eLifeEvent_HomeRenovation, null, null);
        _queue.QueueLifeEventPending(eLifeEvent_PetDeath, cat, null);
        Assert.Equal(
            ("female", "male", "Female"),
            (_queue.eventQueue[0].target1Gender, _queue.eventQueue[0].target2Gender, _queue.eventQueue[2].target1Gender));
        Assert.Equal(eLifeEvent_Wedding, _queue.PopLifeEventPending(peekEvent: true));
        Assert.Equal(3, _queue.eventQueue.Count);

        Assert.Equal(eLifeEvent_Wedding, _queue.PopLifeEventPending(peekEvent: false));
        Assert.True(ScreenManager.Instance.ScreenIsOpen<MarriageScreenAnimated>());
        Assert.Equal(eLifeEvent_HomeRenovation, _queue.PopLifeEventPending(peekEvent: false));
        Assert.Equal(eLifeEvent_PetDeath, _queue.PopLifeEventPending(peekEvent: false));
        Assert.True(ScreenManager.Instance.ScreenIsOpen<PetDeathScreenAnimated>());
        Assert.Equal(eLifeEvent_None, _queue.PopLifeEventPending(peekEvent: false));
    }

    [Fact]
    public void The_dead_are_called_by_their_first_name()
    {
        ScreenManager.Create();
        _queue.QueueLifeEventPending(eLifeEvent_Death, Person(3, "Anna Maria Park", VillagerGender.female), null);
        LifeEventSave death = _queue.eventQueue[0];
        _queue.PopLifeEventPending(peekEvent: false);
        Assert.Equal("Anna Maria", death.targetName1);
    }

    [Fact]
    public void A_scene_that_opens_again_while_it_closes_opens_its_curtain()
    {
        ScreenManager.Create();
        HomeRenoScreenAnimated scene = ScreenManager.Instance.GetScreenInstance<HomeRenoScreenAnimated>();
        scene.Open();
        Tick(1);
        scene.Close();
        Tick(0.2f);

        scene.Open();
        Tick(0.1f);

        Assert.True(scene.Owner.GetInChildren<Curtain>()!.IsOpen);
    }

    [Fact]
    public void Letters_tell_of_a_promotion_once_and_of_nothing_else_after_a_death()
    {
        var letters = new DailyEmailSave();
        letters.RecordLifeEvent(eLifeEvent_Wedding, -1, "Ann", "female");
        letters.RecordLifeEvent(eLifeEvent_Promotion, -1, "Ann", "female");
        letters.RecordLifeEvent(eLifeEvent_Promotion, -1, "Ann", "female");
        Assert.Equal([eLifeEvent_Wedding, eLifeEvent_Promotion], letters.eventHistory.Select(told => told.eventId));
        letters.RecordLifeEvent(eLifeEvent_PetDeath, -1, "Biscuit", "Female");
        letters.RecordLifeEvent(eLifeEvent_Birth, 99, "Nobody", "none");
        Assert.Equal([eLifeEvent_PetDeath], letters.eventHistory.Select(told => told.eventId));
    }

    [Fact]
    public void Letters_tell_of_a_death_after_that_of_a_pet_but_not_after_a_wedding()
    {
        var letters = new DailyEmailSave();
        letters.RecordLifeEvent(eLifeEvent_Death, -1, "Ann", "female");
        letters.RecordLifeEvent(eLifeEvent_PetDeath, -1, "Biscuit", "Female");
        Assert.Equal(["Ann", "Biscuit"], letters.eventHistory.Select(told => told.targetName));
        letters.RecordLifeEvent(eLifeEvent_Wedding, -1, "Tom", "male");
        Assert.Equal("Tom", Assert.Single(letters.eventHistory).targetName);
    }

    private static VillagerSave Person(int id, string name, VillagerGender gender) => new() { uniqueId = id, name = name, gender = gender };
}
