using Engine;
using Game.Tests.Household;
using Metadata;
using Screens;

namespace Game.Tests.DesignData;

public sealed class EmailTests : IClassFixture<TestHouse>, IDisposable
{
    private readonly TestHouse _house;
    private readonly List<EmailMessage> _first = [];

    public EmailTests(TestHouse house)
    {
        _house = house;
        house.MoveIn(3, Someone.Aged(30));
        ScreenManager.Instance.CloseAll();
        DataStorage.ResetEmailQueue();
        EventManager.Game.EmailAdded += _first.Add;
    }

    private Villager Reader => _house.Manager.villagers[0];

    public void Dispose() => EventManager.Game.EmailAdded -= _first.Add;

    [Fact]
    public void Letters_are_read_in_the_order_in_which_they_came()
    {
        DataStorage.AddEmailMessage(EmailMessage.Dating);
        DataStorage.AddEmailMessage(EmailMessage.IslandEvent);
        DataStorage.ShowEmailMessage(Reader);
        Assert.Equal([EmailMessage.Dating, EmailMessage.Dating, EmailMessage.IslandEvent], _first);
    }

    [Theory]
    [InlineData("IslandEvent", "None")]
    [InlineData("Dating IslandEvent IslandEvent", "Dating")]
    public void Clearing_pending_events_keeps_the_letters(string waiting, string told)
    {
        string[] kinds = waiting.Split(' ');
        foreach (string kind in kinds)
            DataStorage.AddEmailMessage(Enum.Parse<EmailMessage>(kind));
        GameSave.IslandEventPending = ["TheYardSale"];
        _first.Clear();

        DataStorage.ClearEmailPhoneEvents();

        Assert.Equal(told, string.Join(' ', _first));
        Assert.Empty(GameSave.IslandEventPending);
        Assert.Equal(kinds[0] == "Dating", DataStorage.EmailMessageQueued(EmailMessage.Dating));
        Assert.False(DataStorage.EmailMessageQueued(EmailMessage.IslandEvent));
    }

    [Fact]
    public void The_envelope_goes_out_when_the_next_generation_takes_over()
    {
        DataStorage.AddEmailMessage(EmailMessage.Dating);
        GameController.ResetForNextGeneration();
        Assert.Equal([EmailMessage.Dating, EmailMessage.None], _first);
    }

    [Fact]
    public void An_adopted_baby_waits_for_arms_that_hold_no_other()
    {
        Apply(0);
        GameSave.ClearPendingKids();
        GameSave.AddPendingKid(new VillagerSave { uniqueId = 100 });
        Reader.status!.isPregnant = true;
        DataStorage.AddEmailMessage(EmailMessage.AdoptKidSuccess);
        DataStorage.AddEmailMessage(EmailMessage.IslandEvent);
        DataStorage.ClearEmailPhoneEvents();
        Assert.Equal(EmailMessage.None, _first[^1]);
        DataStorage.AddEmailMessage(EmailMessage.Dating);

        DataStorage.ShowEmailMessage(Reader);
        Assert.False(DataStorage.EmailMessageQueued(EmailMessage.Dating));
        ScreenManager.Instance.CloseAll();
        DataStorage.ShowEmailMessage(Reader);
        Assert.Equal((true, 1), (DataStorage.EmailMessageQueued(EmailMessage.AdoptKidSuccess), GameSave.PendingKids.Count));

        GameSave.ClearPendingKids();
        Reader.status.isPregnant = false;
        DataStorage.ShowEmailMessage(Reader);
        Assert.False(DataStorage.EmailMessageQueued(EmailMessage.AdoptKidSuccess));
    }

    [Theory]
    [InlineData(8)]
    [InlineData(0)]
    public void An_adopted_child_moves_in_and_a_baby_is_carried(int years)
    {
        Apply(years);
        DataStorage.AddEmailMessage(EmailMessage.AdoptKidSuccess);
        DataStorage.ShowEmailMessage(Reader);
        _house.Live(0.5);

        Assert.Contains("Tom", World.Find<DailyEmailScreen>()!.Content);
        Assert.Equal(years > 0 ? 2 : 1, _house.Manager.villagers.Count);
        Assert.Equal(years == 0, Reader.IsCaringForBaby());
        Assert.Equal((1, false), (GameSave.FamilyTree.GetChildrenCount(), GameSave.AdoptionPending));
        Assert.Null(GameSave.AdoptionPendingQueue);
        Assert.Empty(_house.Complaints);
    }

    [Fact]
    public void A_rejected_adoption_is_refunded()
    {
        Apply(8);
        SaveController.SetCurrency("CN", 0);
        DataStorage.AddEmailMessage(EmailMessage.AdoptKidFailureBeds);
        DataStorage.ShowEmailMessage(Reader);
        Assert.Equal(DataStorage.GetStoreItem("Adoption")!.Cost, SaveController.GetCurrency("CN"));
        Assert.Equal((1, false), (_house.Manager.villagers.Count, GameSave.AdoptionPending));
    }

    private void Apply(int years)
    {
        GameSave.FamilyTree.StartFamilyTree(Reader);
        VillagerSave child = Someone.Aged(years, VillagerGender.male);
        child.id = child.uniqueId = -1;
        GameSave.AdoptionPendingQueue = new AdoptionQueue { Save = child, adoptedAge = child.age };
        GameSave.AdoptionPending = true;
    }
}
