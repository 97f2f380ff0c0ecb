namespace Game.Tests.Goals.Trips;

/// <summary>A founder with coins, on a day when a trip is on offer.</summary>
public abstract class TripTest : IDisposable
{
    protected const string LakeDay = "2027-04-20 10:00";

    protected Player Player { get; private set; } = null!;

    protected static int Coins => GameSave.GetCurrency(Currency.Coins);

    protected static int Funds => GameSave.GetCurrency(Currency.TravelFunds);

    protected static Villager Founder => VillagerManager.Instance.villagers[0];

    public void Dispose()
    {
        Player.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static int Owned(string item) => GameSave.GetServerInventoryItem(item) is { } owned ? Math.Max(1, owned.RemainingUses) : 0;

    /// <summary>A new game, with the few coins that it begins with.</summary>
    protected void Begin(string time, bool showsOffers = false)
    {
        var start = DateTime.Parse(time, System.Globalization.CultureInfo.InvariantCulture);
        Player = new Player(new GameSetup { Start = DateTime.SpecifyKind(start, DateTimeKind.Utc), ShowsOffers = showsOffers });
        Player.StartNewGame();
    }

    protected void Start(string time = LakeDay, bool showsOffers = false)
    {
        Begin(time, showsOffers);
        GameSave.SetCurrency(Currency.Coins, 5000);
        GameSave.InterestTimer = GameSystem.GetGameDateTime().AddYears(2);
        Player.Wait(4);
    }

    protected void ReadGoals()
    {
        for (Player.Wait(0.6); Player.CanClick("GoalReached"); Player.Wait(1))
            Player.Click("GoalReached");
    }

    /// <summary>Plays the rest of the stay in long frames.</summary>
    protected void LetTimeRunOut()
    {
        Player.Game.PlayUntil(() => !FamilyTripTimer.TimerActive, seconds: 2000, frame: 0.25);
        Player.Wait(1);
        Assert.IsType<FamilyTripTimerOverScreen>(Player.TopWindow);
    }
}
