using Engine;
using Game.Tests.House;
using Game.Tests.Plans;
using Hearthvale.Character;
using Screens;

namespace Game.Tests.Presentation.Sound;

public sealed class EverydaySoundsTests : IClassFixture<FurnishedHouse>
{
    private readonly FurnishedHouse _house;

    public EverydaySoundsTests(FurnishedHouse house)
    {
        _house = house;
        SoundController.SetSFXVolume(1);
    }

    [Fact]
    public void What_many_do_again_and_again_gets_quieter_and_rarer_until_they_rest()
    {
        ClipSound cry = ClipSound.Find("scream", isPerson: true, "", "Panic SW")!;
        List<float> volumes = [];
        for (int i = 0; i < 5 * 60; i++)
        {
            volumes.Add(Repetition.NextVolume(cry));
            _house.Game.Time.Advance(0.2);
        }

        Assert.Equal(1, volumes[0]);
        Assert.InRange(volumes[^100..].Count(volume => volume > 0), 1, 10);
        Assert.InRange(volumes[^100..].Max(), 0.1f, 0.5f);
        _house.Game.Time.Advance(120);
        Assert.Equal(1, Repetition.NextVolume(cry));
    }

    [Fact]
    public void The_fridge_opens_once_and_only_an_open_one_closes()
    {
        Assert.Equal(["FridgeOpen"], Heard(static () => EventManager.Game.OnPropActivate("Fridge")));
        Assert.Equal(["DoorClose"], Heard(static () => EventManager.Game.OnPropDeactivate("Fridge")));
        Assert.Empty(Heard(static () => EventManager.Game.OnPropDeactivate("Fridge")));
    }

    [Fact]
    public void A_window_is_heard_when_it_begins_to_close()
    {
        NewMenuController.OpenScreen<SettingsMenu>();
        _house.Live(1);
        Assert.Contains("Window Close", Heard(static () => ScreenManager.Instance.TopScreen!.Close()));
        Assert.DoesNotContain("Window Close", Heard(() => _house.Live(1)));
        Assert.Null(ScreenManager.Instance.TopScreen);
    }

    [Fact]
    public void Windows_that_close_together_are_heard_once()
    {
        NewMenuController.OpenScreen<SettingsMenu>();
        NewMenuController.OpenScreen<HelpMenu>();
        _house.Live(1);
        Assert.Single(Heard(ScreenManager.Instance.CloseAll), "Window Close");
    }

    [Fact]
    public void The_phone_falls_silent_with_its_house()
    {
        HotspotOfficePhone phone = World.Find<HotspotOfficePhone>()!;
        GameSave.IslandEventPending =
            [IslandEventsManager.IslandEvents().Values.First(static call => call.eventType == IslandEventDefinition.Phone).id];
        _house.Live(0.1);
        SoundSource source = phone.phoneRing!;
        phone.Owner.SetActive(false);
        _house.Live(0.1);
        Assert.False(source.Playing);
        phone.Owner.SetActive(true);
        GameSave.IslandEventPending = [];
        _house.Live(0.1);
    }

    [Fact]
    public void The_phone_rings_until_somebody_answers_also_after_another_sound_took_its_source()
    {
        GameSave.IslandEventPending =
            [IslandEventsManager.IslandEvents().Values.First(static call => call.eventType == IslandEventDefinition.Phone).id];
        _house.Live(0.1);
        SoundSource source = World.Find<HotspotOfficePhone>()!.phoneRing!;
        source.Play(SoundController.Play("Television")!.soundInfo!, 1, 0, 1);

        Assert.Contains("PhoneRinging", Heard(() => _house.Live(0.1)));
        GameSave.IslandEventPending = [];
        _house.Live(0.3);
        Assert.True(source.Playing);
        Assert.DoesNotContain(World.FindAll<SoundSource>(), static one => one is { Playing: true, soundInfo.ID: "PhoneRinging" });
        SoundController.StopAllSFX();
    }

    [Theory]
    [InlineData("ClockMantel", true)]
    [InlineData("ClockStopped", false)]
    public void A_clock_ticks_unless_it_has_stopped(string clock, bool ticks) =>
        Assert.Equal(ticks, FurnishedHouse.Take(clock).Owner.GetInChildren<LastingSound>() is not null);

    [Theory]
    [InlineData("Drumset", "DrumsPlaying")]
    [InlineData("PinballStd", "Arcade")]
    public void Only_a_piano_sounds_like_one(string item, string sound)
    {
        PlaceableInteractiveObject piece = FurnitureInUse.Put(FurnitureInUse.Take(item));
        Villager person = LivingHouse.People[0];
        person.SetPosition(piece.GetStandPointInWorld(ensureWalkablePoint: true));
        person.UpdateCurrentNode();
        piece.InteractWithObject(person.Position, person, userInteraction: true);

        List<string> heard = Heard(() =>
        {
            for (int i = 0; i < 200; i++)
            {
                // The view would go to whoever was chosen last.
                CameraController.instance!.SetPosition(piece.Transform.Position);
                _house.Live(0.1);
            }
        });

        Assert.Contains(sound, heard);
        Assert.DoesNotContain("PianoPlaying", heard);
        FurnitureInUse.Remove(piece);
    }

    [Theory]
    [InlineData("Clap")]
    [InlineData("Hammer")]
    [InlineData("Chop")]
    public void Each_stroke_is_heard_however_long_it_goes_on(string action)
    {
        int seen = 0;
        List<string> heard = Heard(() => Act(action, 40, happening =>
            seen += happening.Equals(action, StringComparison.OrdinalIgnoreCase) ? 1 : 0));
        Assert.Equal(seen, heard.Count(sound => sound == action));
        Assert.InRange(seen, 30, 200);
    }

    [Theory]
    [InlineData(30, 2, true)]
    [InlineData(30, 3, false)]
    [InlineData(3, 2, false)]
    public void Some_adults_snore(int years, int voice, bool snores)
    {
        VillagerSave status = LivingHouse.People[0].status!;
        (int age, int tone) = (status.age, status.audioTone);
        status.age = years * VillagerInfo.GetAgeData().ageSlices;
        status.audioTone = voice;
        Assert.Equal(snores, Heard(() => Act("Sleep", 5)).Contains("Snore"));
        (status.age, status.audioTone) = (age, tone);
    }

    [Theory]
    [InlineData("Type", "Typing", false)]
    [InlineData("Drink", "Drink", true)]
    public void Hands_fall_silent_with_the_person_but_mouths_finish(string action, string sound, bool finishes)
    {
        Assert.Contains(sound, Heard(() => Act(action, 1)));
        Assert.Equal(finishes, World.FindAll<SoundSource>().Exists(one => one.Playing && one.soundInfo!.EffectCollection == sound));
    }

    [Theory]
    [InlineData(ELifeEventId.eLifeEvent_Promotion, "LifeEventSting")]
    [InlineData(ELifeEventId.eLifeEvent_Death, "LifeEventSting_Farewell")]
    [InlineData(ELifeEventId.eLifeEvent_PetDeath, "LifeEventSting_Farewell")]
    public void A_farewell_has_a_sound_of_its_own(ELifeEventId what, string sting)
    {
        GameSave.LifeEvents.QueueLifeEventPending(what, LivingHouse.People[0].status, null);
        Assert.Contains(sting, Heard(static () => GameSave.LifeEvents.PopLifeEventPending(peekEvent: false)));
        ScreenManager.Instance.CloseAll();
    }

    [Fact]
    public void Escape_is_silent_right_after_it_has_closed_an_alert()
    {
        AlertPop.ShowAlert("note", "Title", "Message");
        _house.Live(1);
        Escape();
        Assert.False(AlertPop.IsShowing("note"));
        Assert.DoesNotContain("Denied", Heard(Escape));

        void Escape()
        {
            Input.Push(InputEvent.Down(Key.Escape));
            Input.Push(InputEvent.Up(Key.Escape));
            _house.Live(0.3);
        }
    }

    /// <summary>Lets somebody do something before the player's eyes, and stop. The others are hidden, so that they make no sound.</summary>
    private void Act(string action, double seconds, Action<string>? happened = null)
    {
        Villager person = LivingHouse.People[0];
        AbstractAnimationController rig = person.AnimationController;
        PlaceController.Current!.Enabled = false;
        foreach (Villager other in LivingHouse.People.Skip(1))
            other.AnimationController.Renderer.Enabled = false;
        rig.Renderer.Figure.ClipEventRaised += happened;
        for (; seconds > 0; seconds -= 0.1)
        {
            if (rig.CurrentAction != action)
                rig.PlayAction(action);
            CameraController.instance!.SetPosition(person.Position);
            _house.Live(0.1);
        }

        rig.StopAction();
        _house.Live(0.3);
        rig.Renderer.Figure.ClipEventRaised -= happened;
        foreach (Villager other in LivingHouse.People.Skip(1))
            other.AnimationController.Renderer.Enabled = true;
        PlaceController.Current.Enabled = true;
    }

    private static List<string> Heard(Action action)
    {
        List<string> heard = [];
        List<SoundSource> sources = World.FindAll<SoundSource>(includeInactive: true);
        sources.ForEach(source => source.AudioStarted += Note);
        action();
        sources.ForEach(source => source.AudioStarted -= Note);
        return heard;

        void Note(SoundSource source, SoundInfo sound) => heard.Add(sound.EffectCollection);
    }
}
