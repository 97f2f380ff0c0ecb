using Game.Tests.Household;
using Metadata;
using Screens;
using static ELifeEventId;

namespace Game.Tests.Family;

public sealed class LetterTests : IClassFixture<TestHouse>
{
    private readonly TestHouse _house;
    private readonly Villager _writer, _other;

    public LetterTests(TestHouse house)
    {
        _house = house;
        house.MoveIn(1, Someone.Aged(25), Someone.Aged(19, VillagerGender.male));
        _writer = house.Manager.villagers[0];
        _other = house.Manager.villagers[1];
        Mail.Reset();
        DataStorage.ResetEmailQueue();
        GameSave.FirstEmailToPlayerWritten = true;
    }

    private static DailyEmailSave Mail => GameSave.DailyEmail;

    private void Record(ELifeEventId news) => Mail.RecordLifeEvent(news, _other.UniqueId, _other.FirstName, "male");

    private bool Tells(string letter, params string[] keys) => keys.Any(key =>
        letter.Contains(Utils.LocalizeGenderReplace(Utils.Localize(key), "male").Replace("[name]", _other.FirstName)));

    [Theory]
    [InlineData(new[] { eLifeEvent_Wedding, eLifeEvent_Birth }, "babyMessage3", 0)]
    [InlineData(new[] { eLifeEvent_Promotion, eLifeEvent_Wedding }, "WeddingMessage1 WeddingMessage2 WeddingMessage3", 1)]
    [InlineData(new[] { eLifeEvent_Birth, eLifeEvent_Death }, "deathMessage1 deathMessage2 deathMessage3 deathMessage4", 0)]
    [InlineData(new[] { eLifeEvent_College }, "CollegeMessage1 CollegeMessage2 CollegeMessage3", 0)]
    [InlineData(
        new[] { eLifeEvent_Promotion, eLifeEvent_Promotion },
        "partnerPromotionMessage1 partnerPromotionMessage2 partnerPromotionMessage3",
        0)]
    public void A_letter_tells_the_most_important_news_once(ELifeEventId[] events, string texts, int left)
    {
        Array.ForEach(events, Record);

        string letter = Mail.GenerateEmailContent(_writer);

        Assert.True(Tells(letter, texts.Split(' ')), letter);
        Assert.EndsWith(_writer.FirstName, letter);
        Assert.Equal(left, Mail.eventHistory.Count);
        Assert.Equal(GameSystem.GetGameDateTime().AddHours(18), GameSave.EmailToPlayerTimer, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void A_letter_tells_of_a_departure_once_the_child_has_gone()
    {
        Record(eLifeEvent_College);
        _other.status!.leavingHome = true;
        Mail.GenerateEmailContent(_writer);
        Assert.Single(Mail.eventHistory);

        _other.LeftHouse();
        string letter = Mail.GenerateEmailContent(_writer);
        Assert.True(Tells(letter, GameSettings.emailCollegeMessages), letter);
    }

    [Fact]
    public void A_widow_tells_nothing_of_her_wedding_before_the_burial()
    {
        Mail.RecordLifeEvent(eLifeEvent_Wedding, _writer.UniqueId, _writer.FirstName, "female");
        _other.Health = 0;
        Assert.False(Tells(Mail.GenerateEmailContent(_writer), GameSettings.emailWeddingMessages));
    }

    [Theory]
    [InlineData(true, "babyMessage4")]
    [InlineData(false, "babyMessage3")] // the twins are the next ones
    public void A_letter_calls_a_baby_by_its_new_name_and_knows_its_twin(bool isTwin, string text)
    {
        GameSave.AddPendingKid(new VillagerSave { uniqueId = 70, name = "Bobbin" });
        GameSave.AddPendingKid(new VillagerSave { uniqueId = 71 });
        GameSave.LifeEvents.QueueLifeEventPending(eLifeEvent_Birth, isTwin ? GameSave.PendingKids[0] : _other.status, null);
        GameSave.LifeEvents.PopLifeEventPending(peekEvent: false);
        ScreenManager.Instance.CloseAll();
        GameSave.PendingKids[0].name = _other.FirstName;

        string letter = Mail.GenerateEmailContent(_writer);
        GameSave.ClearPendingKids();

        Assert.True(Tells(letter, text), letter);
    }

    [Fact]
    public void A_letter_tells_of_a_new_room()
    {
        Record(eLifeEvent_HomeRenovation);

        string letter = Mail.GenerateEmailContent(_writer);

        Assert.True(Tells(letter, GameSettings.emailHomeRenovationMessages), letter);
    }

    [Fact]
    public void After_two_years_news_gives_way_to_the_most_pressing_worry()
    {
        Record(eLifeEvent_Wedding);
        _house.Wait(TimeSpan.FromHours(4.1));
        _house.Live(0.1);
        _writer.status!.disease = new VillagerDisease();
        GameSave.SetCurrency(Currency.Food, 0);
        GameSave.SetCurrency(Currency.Coins, 0);

        string letter = Mail.GenerateEmailContent(_writer);

        Assert.True(Tells(letter, GameSettings.emailHungryMessages), letter);
        Assert.Empty(Mail.eventHistory);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Mail_from_college_comes_only_while_somebody_is_there(bool isAway)
    {
        if (isAway)
        {
            _other.status!.leftHomeReason = "College";
            _other.LeftHouse();
        }

        GameSave.CollegeKidEmailTimer = GameSystem.GetGameDateTime().AddSeconds(-1);
        Island.instance!.MaybeSendCollegeKidEmail();

        Assert.Equal(isAway, DataStorage.EmailMessageQueued(EmailMessage.FromCollegeKid));
        // The queue isn't stored, so an unread letter is sent again.
        DataStorage.ResetEmailQueue();
        Island.instance!.MaybeSendCollegeKidEmail();
        Assert.Equal(isAway, DataStorage.EmailMessageQueued(EmailMessage.FromCollegeKid));
        Assert.Equal(isAway, DailyEmailSave.GenerateCollegeEmailContent(forceShow: false).EndsWith(_other.FirstName));
    }

    [Fact]
    public void A_damaged_life_event_does_not_block_the_queue()
    {
        GameSave.LifeEvents.eventQueue = [new LifeEventSave(), new LifeEventSave { lifeEvent = eLifeEvent_College }];

        Assert.Equal(eLifeEvent_College, GameSave.LifeEvents.PopLifeEventPending(peekEvent: true));
        GameSave.LifeEvents.ResetLifeEventQueue();
    }
}
