using Engine;
using Engine.Drawing;
using Hearthvale;
using Metadata;
using Screens;

namespace Game.Tests.IslandEvents;

/// <summary>The timer, and what can come between an event and its answer.</summary>
public sealed class EventCourseTests : IClassFixture<EventHouse>
{
    private readonly EventHouse _house;

    public EventCourseTests(EventHouse house)
    {
        _house = house;
        house.Reset();
    }

    private static int Coins
    {
        get => GameSave.GetCurrency(Currency.Coins);
        set => GameSave.SetCurrency(Currency.Coins, value);
    }

    private static IslandEventMenu Popup => (IslandEventMenu)ScreenManager.Instance.TopScreen!;

    private static DailyEmailScreen Letter => (DailyEmailScreen)ScreenManager.Instance.TopScreen!;

    private static DateTime Now => GameSystem.GetGameDateTime();

    [Fact]
    public void The_timer_is_armed_then_chooses_the_welcome_and_the_next_check_delivers_it()
    {
        GameSave.IslandEventTimer = default;
        EventHouse.Check();
        Assert.Equal(("", Now.AddHours(8)), (GameSave.IslandEventToTrigger, GameSave.IslandEventTimer));

        GameSave.IslandEventTimer = Now;
        EventHouse.Check();
        Assert.Equal("TheNeighborWelcome", GameSave.IslandEventToTrigger);
        Assert.Empty(GameSave.IslandEventPending);

        EventHouse.Check();
        IslandEventsManager.Instance()!.Initialize();
        Assert.Equal(["TheNeighborWelcome"], GameSave.IslandEventPending);
        Assert.Equal(EmailMessage.IslandEvent, DataStorage.GetEmailMessage());
    }

    [Fact]
    public void A_chosen_event_that_can_no_longer_happen_is_replaced_if_the_timer_is_due()
    {
        GameSave.TriggerOnce("GGNeighborWelcome");
        GameSave.IslandEventToTrigger = "TheStorm";
        GameSave.IslandEventTimer = Now;
        Coins = 500;
        EventHouse.Check();
        Assert.Null(ScreenManager.Instance.TopScreen);
        Assert.StartsWith("Gg", GameSave.IslandEventToTrigger);
    }

    [Fact]
    public void An_event_waits_for_a_couple_on_its_way_to_bed()
    {
        GameSave.TriggerOnce(GhostStory.WelcomeFlag);
        GameSave.IslandEventToTrigger = "AdoptionDay";
        EventHouse.Ann.StartPlan("GoInHouse");
        EventHouse.Check();
        Assert.Null(ScreenManager.Instance.TopScreen);

        EventHouse.Ann.StartPlan("Idle");
        EventHouse.Check();
        Assert.IsType<IslandEventMenu>(ScreenManager.Instance.TopScreen);
    }

    [Theory]
    [InlineData("TheStorm", 500, false)]
    [InlineData("TheStorm", 501, true)]
    [InlineData("TheBitten2", 999, false)]
    [InlineData("TheBitten2", 1000, true)]
    [InlineData("TheCryptocurrency", 149, false)]
    [InlineData("TheSecretAdmirer", 2000, false)] // two adults
    [InlineData("RanOutOfDiapers", 2000, false)] // no baby
    [InlineData("GgGhostGirlCall", 2000, false)] // before the welcome
    public void An_event_needs_its_conditions(string id, int coins, bool canFire)
    {
        Coins = coins;
        Assert.Equal(canFire, IslandEventsManager.GetIslandEvent(id)!.canFire());
    }

    [Theory]
    [InlineData("TheProfessionalFee")]
    [InlineData("TheProfessionalBonus")]
    [InlineData("TheProfessionalAward")]
    public void Professional_mail_needs_a_profession(string id)
    {
        EventHouse.People.ForEach(person => person.status!.career.SetNoCareer());
        Assert.False(IslandEventsManager.GetIslandEvent(id)!.canFire());
    }

    [Fact]
    public void What_nobody_has_answered_yet_keeps_no_other_event_away()
    {
        GameSave.TriggerOnce(GhostStory.WelcomeFlag);
        GameSave.IslandEventPending = [.. IslandEventsManager.IslandEvents().Keys.Where(GhostStory.Contains)];
        for (int i = 0; i < 5; i++)
            Assert.DoesNotContain(IslandEventsManager.GetAvailableIslandEvent()!.id, GameSave.IslandEventPending);
    }

    [Theory]
    [InlineData("TheProfessionalAward")]
    [InlineData("TheProfessionalBonus")]
    public void A_letter_about_work_finds_the_one_whom_it_suits_when_it_is_opened(string id)
    {
        Villager other = EventHouse.People[1];
        other.CareerLevel = CareerLevel.maxLevels - 1;
        if (id == "TheProfessionalBonus")
            other.status!.career.SetNoCareer();
        for (int i = 0; i < 6; i++)
        {
            GameSave.IslandEventPending = [id];
            DataStorage.AddEmailMessage(EmailMessage.IslandEvent);
            DataStorage.ShowEmailMessage(other);
            Assert.Equal(EventHouse.Ann, IslandEventsManager.GetIslandEvent(id)!.villager);
            Letter.ChoiceA();
            ScreenManager.Instance.CloseAll();
            EventHouse.Ann.CareerLevel = 0;
        }
    }

    [Theory]
    [InlineData(15, "TheBiologyHomework TheScienceFair TheLANParty ThePiratedMusic TheCryptocurrency TheApprenticeship")]
    [InlineData(8, "ThePettingZoo")]
    [InlineData(3, "Binky ThePeanut")]
    public void Events_about_an_age_stop_when_the_child_has_grown_up(int years, string ids)
    {
        List<IslandEventDefinition> events = [.. ids.Split(' ').Select(id => IslandEventsManager.GetIslandEvent(id)!)];
        Assert.All(events, ev => Assert.True(ev.canFire(), ev.id));
        EventHouse.SetAge(EventHouse.People.Single(person => person.DisplayAge() == years), 30);
        Assert.All(events, ev => Assert.False(ev.canFire(), ev.id));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_teen_who_has_died_or_left_before_the_answer_is_left_alone(bool hasLeft)
    {
        Villager teen = EventHouse.Show("TheScienceFair").villager!;
        if (hasLeft)
            teen.SetLeftHome("College");
        else
            teen.Health = 0;
        _house.House.LiveUntil(() => !teen.IsHere(), seconds: 120);
        IslandEventMenu popup = World.FindAll<IslandEventMenu>(includeInactive: true).Single();
        Assert.Empty(HouseholdChanges.Of(() => popup.OptionSelected(1)));
        Assert.Contains("Zoltan", popup.Message);
        Assert.Empty(_house.House.Complaints);
    }

    [Fact]
    public void An_event_whose_window_was_open_when_the_game_ended_comes_again_until_it_is_answered()
    {
        GameSave.IslandEventToTrigger = "TheStorm";
        GameSave.IslandEventTimer = Now.AddHours(8);
        EventHouse.Check();
        Popup.CloseImmediately();
        IslandEventsManager.Instance()!.Initialize();

        EventHouse.Check();
        Popup.OptionSelected(0);
        Popup.CloseImmediately();
        EventHouse.Check();

        Assert.Null(ScreenManager.Instance.TopScreen);
    }

    [Fact]
    public void An_event_that_comes_again_is_still_about_the_same_person_and_pet()
    {
        for (int i = 0; i < 4; i++)
            Pet.AdoptPetCheat("Dog");
        GameSave.IslandEventToTrigger = "TheBitten2";
        GameSave.IslandEventTimer = Now.AddHours(8);
        EventHouse.Check();
        (Villager? owner, Pet? biter) = Shown();
        for (int start = 0; start < 5; start++)
        {
            Popup.CloseImmediately();
            IslandEventsManager.Instance()!.Initialize();
            EventHouse.Check();
            Assert.Equal((owner, biter), Shown());
        }

        Popup.OptionSelected(1);
        Assert.DoesNotContain(biter, VillagerManager.Instance.PetsAtHome);

        static (Villager?, Pet?) Shown() =>
            IslandEventsManager.GetIslandEvent("TheBitten2") is { } ev ? (ev.villager, ev.pet) : default;
    }

    [Fact]
    public void A_promotion_that_was_offered_comes_again_though_nobody_else_can_have_it()
    {
        EventHouse.People[1].CareerLevel = CareerLevel.maxLevels - 1;
        for (int start = 0; start < 10; start++)
        {
            GameSave.IslandEventToTrigger = "ProfessionalCareerTraining";
            GameSave.ShownInEvent = [EventHouse.Ann.UniqueId, -1, -1, int.MaxValue, int.MaxValue];
            EventHouse.Check();
            Assert.Equal(EventHouse.Ann, IslandEventsManager.GetIslandEvent("ProfessionalCareerTraining")!.villager);
            Popup.CloseImmediately();
            IslandEventsManager.Instance()!.Initialize();
        }
    }

    [Fact]
    public void An_event_that_comes_again_leaves_out_a_child_who_is_moving_out()
    {
        EventHouse.SetAge(EventHouse.People[3], 15);
        GameSave.IslandEventToTrigger = "TheApprenticeship";
        EventHouse.Check();
        Villager teen = IslandEventsManager.GetIslandEvent("TheApprenticeship")!.villager!;
        Popup.CloseImmediately();
        teen.SetLeftHome("College");
        IslandEventsManager.Instance()!.Initialize();
        EventHouse.Check();
        Assert.NotEqual(teen, IslandEventsManager.GetIslandEvent("TheApprenticeship")!.villager);
    }

    [Fact]
    public void An_event_does_not_come_again_once_its_child_has_outgrown_it()
    {
        GameSave.IslandEventTimer = Now.AddHours(8);
        GameSave.IslandEventToTrigger = "ThePeanut";
        EventHouse.Check();
        Villager toddler = IslandEventsManager.GetIslandEvent("ThePeanut")!.villager!;
        Popup.CloseImmediately();
        EventHouse.SetAge(toddler, 9);
        // Without another toddler it couldn't happen anyway.
        EventHouse.SetAge(EventHouse.People[3], 3);
        IslandEventsManager.Instance()!.Initialize();
        EventHouse.Check();
        Assert.Null(ScreenManager.Instance.TopScreen);
    }

    [Fact]
    public void A_call_whose_window_was_open_when_the_game_ended_comes_again_until_it_is_answered()
    {
        EventHouse.Show("TheCharityCall");
        Assert.False(DataStorage.IsPhoneRinging);
        Popup.CloseImmediately();
        Assert.True(DataStorage.IsPhoneRinging);

        EventHouse.Show("TheCharityCall");
        Popup.OptionSelected(0);
        Popup.CloseImmediately();
        Assert.False(DataStorage.IsPhoneRinging);
    }

    [Fact]
    public void A_price_that_cannot_be_paid_takes_the_balance_once()
    {
        EventHouse.Show("TheSchoolFundraiser");
        Coins = 10;
        Assert.Equal(["CN-10", "FD+100"], HouseholdChanges.Of(() => Popup.OptionSelected(0)));
        Assert.Empty(HouseholdChanges.Of(() => Popup.OptionSelected(0)));
    }

    [Fact]
    public void The_outcome_still_names_a_person_who_was_removed_before_the_answer()
    {
        Villager person = EventHouse.Show("TheComputerVirus").villager!;
        string name = person.FirstName;
        person.Kill();
        _house.House.Live(0.3);
        IslandEventsManager.Instance()!.Initialize();
        Assert.Contains("CN-100", HouseholdChanges.Of(() => Popup.OptionSelected(0)));
        Assert.Contains(name, Popup.Message);
        Assert.Empty(_house.House.Complaints);
    }

    [Fact]
    public void A_pet_that_was_given_away_before_the_answer_is_not_sold()
    {
        EventHouse.Show("WhatARareBreed").pet!.AbandonPet();
        Assert.Empty(HouseholdChanges.Of(() => Popup.OptionSelected(0)));
    }

    [Theory]
    [InlineData("WhatARareBreed")]
    [InlineData("TheBitten1")]
    public void Nothing_happens_with_a_pet_at_day_care(string id)
    {
        PetSave dog = VillagerManager.Instance.Pets[0].GetStatus();
        dog.LeftHome = true;
        bool canFire = IslandEventsManager.GetIslandEvent(id)!.canFire();
        dog.LeftHome = false;

        Assert.Equal((false, true), (canFire, IslandEventsManager.GetIslandEvent(id)!.canFire()));
    }

    [Fact]
    public void An_unanswered_mail_waits_again_and_a_second_reader_leaves_it_alone()
    {
        EventHouse.Show("ArtGallerySale");
        string page = Letter.Content;
        IslandEventsManager.TriggerIslandEvent("OhNo");
        DataStorage.ShowEmailMessage(EventHouse.People[1]);
        GameSave.DailyEmail.Show(EventHouse.People[1]);
        Assert.Equal(page, Letter.Content);

        ScreenManager.Instance.CloseAll();
        Assert.Equal(["ArtGallerySale", "OhNo"], GameSave.IslandEventPending);
        DataStorage.ShowEmailMessage(EventHouse.Ann);
        Assert.Equal((page, EmailMessage.IslandEvent), (Letter.Content, DataStorage.GetEmailMessage()));
    }

    [Theory]
    [InlineData("TheMineralRoyalties")]
    [InlineData("TheYardSale")]
    public void A_sum_that_was_promised_is_the_same_after_each_start(string id)
    {
        GameSave.IslandEventTimer = Now.AddHours(8);
        GameSave.IslandEventToTrigger = id;
        EventHouse.Check();
        DataStorage.ShowEmailMessage(EventHouse.Ann);
        EventText? first = IslandEventsManager.GetIslandEvent(id)!.Shown;
        Assert.NotNull(first);
        for (int start = 0; start < 5; start++)
        {
            ScreenManager.Instance.CloseAll();
            IslandEventsManager.Instance()!.Initialize();
            EventHouse.Check();
            DataStorage.ShowEmailMessage(EventHouse.People[1]);
            Assert.Equal(first, IslandEventsManager.GetIslandEvent(id)!.Shown);
        }
    }

    [Fact]
    public void A_second_letter_of_the_same_kind_names_a_sum_of_its_own()
    {
        IslandEventsManager.TriggerIslandEvent("TheTaxAuditGift");
        IslandEventsManager.TriggerIslandEvent("TheTaxAuditGift");
        Coins = 0;
        DataStorage.ShowEmailMessage(EventHouse.Ann);
        Assert.Equal(2, IslandEventsManager.GetIslandEvent("TheTaxAuditGift")!.Shown!.Award);
        Letter.HandleEventChoice(0);
        ScreenManager.Instance.CloseAll();

        Coins = 500;
        DataStorage.ShowEmailMessage(EventHouse.Ann);
        Assert.Equal(50, IslandEventsManager.GetIslandEvent("TheTaxAuditGift")!.Shown!.Award);
    }

    [Fact]
    public void The_back_key_leaves_an_event_only_after_its_answer_and_nothing_opens_over_it()
    {
        EventHouse.Show("TheStorm");
        IslandEventsManager.TriggerIslandEvent("OhNo");
        Popup.OnBackPressed();
        EventHouse.Ann.UpdateReadMail();
        Assert.True(Popup is { IsAsking: true, IsClosing: false });

        Popup.OptionSelected(1);
        Popup.OnBackPressed();
        _house.House.Live(1);
        Assert.Null(ScreenManager.Instance.TopScreen);
    }

    [Fact]
    public void Mail_and_calls_that_wait_outlast_a_restart_whatever_has_changed()
    {
        string[] waiting = ["TheFlatTire", "TheInfringementComplaint", "SorryAboutPost", "TheSecretAdmirerPhone"];
        GameSave.IslandEventPending = [.. waiting];
        Coins = 0;
        for (int i = 0; i < 5; i++)
            IslandEventsManager.Instance()!.Initialize();
        Assert.Equal(waiting, GameSave.IslandEventPending);

        DataStorage.ShowEmailMessage(EventHouse.Ann);
        Assert.InRange(IslandEventsManager.GetIslandEvent("TheFlatTire")!.reward, 16, 35);
        Assert.True(IslandEventsManager.IsShown("TheFlatTire"));
    }

    [Fact]
    public void A_chapter_that_was_sent_twice_pays_once()
    {
        GameSave.TriggerOnce("GgCrankyNeighborsEvent");
        GameSave.TriggerOnce("GgThePriestlyVisitEvent");
        IslandEventsManager.TriggerIslandEvent("GgTheParanormalInvestigators");
        IslandEventsManager.TriggerIslandEvent("GgTheParanormalInvestigators");
        DataStorage.ShowEmailMessage(EventHouse.Ann);
        Letter.ChoiceA();
        Assert.Empty(GameSave.IslandEventPending);
        Assert.Equal(EmailMessage.None, DataStorage.GetEmailMessage());
    }

    [Fact]
    public void Without_an_adult_no_popup_opens_and_mail_stays_unread()
    {
        IslandEventsManager.TriggerIslandEvent("OhNo");
        EventHouse.People.ForEach(person => EventHouse.SetAge(person, 10));
        IslandEventsManager.GetIslandEvent("OhNo")!.Reset();
        IslandEventsManager.TriggerIslandEvent("TheStorm");
        DataStorage.ShowEmailMessage(EventHouse.Ann);
        Assert.Null(ScreenManager.Instance.TopScreen);
        Assert.Equal(EmailMessage.IslandEvent, DataStorage.GetEmailMessage());
    }

    [Fact]
    public void The_envelope_blinks_until_the_mail_is_read()
    {
        SceneObject envelope = World.FindAll<EmailNotificationProp>(includeInactive: true).Single().Owner;
        SpriteRenderer icon = envelope.Get<Engine.Drawing.SpriteRenderer>()!;
        Assert.False(envelope.ActiveSelf);
        IslandEventsManager.TriggerIslandEvent("OhNo");
        _house.House.LiveUntil(() => icon.Enabled, seconds: 1);
        _house.House.LiveUntil(() => !icon.Enabled, seconds: 1);
        DataStorage.ShowEmailMessage(EventHouse.Ann);
        Assert.False(envelope.ActiveSelf);
    }

    [Fact]
    public void An_interrupted_search_for_the_toy_is_taken_up_again()
    {
        GameSave.TriggerOnce("GgTheDiscoveryEvent");
        EventHouse.Check();
        Assert.Contains(EventHouse.People, person => person.HasGhostToy());
    }
}
