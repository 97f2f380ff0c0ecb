using Engine;
using UI.Store;

namespace Harness.Generations;

/// <summary>
/// Plays a family through its generations, two visits a day, by clicks and absences alone. What the player fails to do is tried
/// again later; what the game does wrong goes into the <see cref="Diary"/>.
/// </summary>
public sealed class FamilyPlay : IDisposable
{
    private const double VisitMinutes = 30, HoursBetweenVisits = 12, LongFrame = 0.1;

    /// <summary>After so many failures in a row, something can't be done at all.</summary>
    private const int MostFailures = 25;

    /// <summary>Each family begins in another season, shortly before a trip.</summary>
    private static readonly DateOnly[] s_seasons = [new(2026, 7, 6), new(2026, 4, 14), new(2026, 9, 8), new(2027, 1, 4), new(2026, 12, 28)];

    private readonly DateTime _start;
    private readonly Ledger _ledger;
    private readonly Timesheet _timesheet = new();
    private readonly Answers _answers;
    private readonly Chore[] _chores;
    private readonly Dictionary<int, DateTime> _busy = [];
    private readonly List<Chapter> _chapters = [];
    private Chapter _now = new(Generation: 0, Day: 0, Earned: 0, Rooms: 0, Level: 0, Children: 0);
    private int _bestLevel;

    public FamilyPlay(int seed, TextWriter output)
    {
        _start = s_seasons[seed % s_seasons.Length].ToDateTime(new TimeOnly(8, 0), DateTimeKind.Utc);
        Player = new Player(new GameSetup
        {
            Seed = seed,
            Start = _start,
            FrameSeconds = 1 / 16.0,
            HasIslandEvents = true,
            ShowsOffers = true,
            ShowsTutorials = true,
            AsksForRating = true,
        });
        Diary = new Diary(output, _start);
        _ledger = new Ledger(Diary);
        Chronicle = new Chronicle(Diary);
        Novelties = new Novelties(Diary);
        _answers = new Answers(this);
        var furnishing = new Furnishing(this);
        _chores =
        [
            new Repairs(this), new Larder(this), new Post(this), new Care(this), new Love(this), new Work(this), new Manners(this),
            furnishing, new Adoption(this), new Trip(this), new Resort(this), new Spending(this, furnishing), new Tidying(this),
        ];
    }

    public Diary Diary { get; }

    /// <summary>The generations that have ended.</summary>
    public IReadOnlyList<Chapter> Chapters => _chapters;

    internal Player Player { get; }

    internal Chronicle Chronicle { get; }

    internal Novelties Novelties { get; }

    internal static List<Villager> Family =>
        VillagerManager.Instance.villagers.FindAll(one => one != null && one.IsHere() && !one.IsHired());

    private static int Generation => GameSave.FamilyTree.CurrentGeneration;

    public void Dispose()
    {
        _ledger.Close();
        Player.Dispose();
    }

    /// <summary>Begins a new game and plays until so many generations have ended, or the days are over.</summary>
    public void Run(int generations, double days)
    {
        Enter();
        while (_chapters.Count < generations && Diary.Day < days)
        {
            Visit();
            CheckBalance();
            Try(Return);
        }
    }

    /// <summary>
    /// Whether a person is there and has had the time to finish what the player sent them to. Nobody is kept from fetching a new pet.
    /// </summary>
    internal bool IsFree(Villager one) =>
        one.Health > 0 && !one.IsHidden() && one.GetCurrentPlanId() != "RetrievePet"
        && !(_busy.TryGetValue(one.UniqueId, out DateTime until) && Clock.UtcNow < until);

    /// <summary>Drags a person somewhere and leaves them in peace for a while.</summary>
    internal void Send(Villager one, Target where, double seconds = 90)
    {
        Player.Drag(one, where);
        _busy[one.UniqueId] = Clock.UtcNow.AddSeconds(seconds);
    }

    /// <summary>Lets time go by in long frames.</summary>
    internal void Pass(double seconds)
    {
        if (VillagerManager.IsReady)
            Family.ForEach(one => _timesheet.Add(one, seconds));
        for (; seconds > 0; seconds -= LongFrame)
            Player.Game.Tick(LongFrame);
        Player.Wait(0.1);
    }

    internal void Answer() => _answers.Give();

    /// <summary>Does a part of a chore, which goes on if it fails.</summary>
    internal void Attempt(Chore chore, Action deed)
    {
        chore.Failures = Try(deed) ? 0 : chore.Failures + 1;
        if (chore.Failures == MostFailures)
            Diary.Blame($"{chore.GetType().Name} failed {MostFailures} times in a row.");
    }

    private void Enter()
    {
        Player.Launch();
        Player.CompareRecords();
        // The house pays out what was earned meanwhile, as soon as it opens.
        _ledger.Listen();
        Player.EnterHouse();
        Player.Wait(1.5);
    }

    private void Return()
    {
        Player.RememberRecords();
        Player.Quit();
        double hours = HoursBetweenVisits * (Math.Floor((Clock.UtcNow - _start).TotalHours / HoursBetweenVisits) + 1);
        Player.Game.Time.Advance((_start.AddHours(hours) - Clock.UtcNow).TotalSeconds);
        Enter();
    }

    private void Visit()
    {
        for (DateTime end = Clock.UtcNow.AddMinutes(VisitMinutes); Clock.UtcNow < end; Try(() => Pass(5)))
        {
            Settle();
            foreach (Chore chore in _chores.Where(chore => Clock.UtcNow >= chore.Next && Family.Exists(one => one.Health > 0)))
            {
                chore.Next = Clock.UtcNow.AddMinutes(chore.Every);
                Attempt(chore, chore.Do);
                Settle();
            }
        }
    }

    private void Settle()
    {
        // A handover may have ended since.
        NoteGeneration();
        _bestLevel = Family.Where(one => one.CareerType != CareerType.none)
            .Select(one => (int)one.CareerLevel + 1).Append(_bestLevel).Max();
        _now = Describe();
        Chronicle.Compare();
        Novelties.Look();
        Try(Answer);
        NoteGeneration();
    }

    private void NoteGeneration()
    {
        if (Generation == _now.Generation)
            return;
        if (_now.Generation > 0)
        {
            _chapters.Add(_now);
            Diary.Note($"{_now}: {_ledger}");
        }

        _bestLevel = 0;
        _now = Describe();
        Diary.Note($"generation {Generation} begins");
    }

    private Chapter Describe() => new(
        Generation,
        Math.Round(Diary.Day, 1),
        _ledger.Earned,
        StoreListing.Items("HomeReno").Count(room => RoomManager.IsRoomPurchased(room.Id)),
        _bestLevel,
        GameSave.FamilyTree.GetChildrenCount());

    private static string DescribeList() => $"to-do list {(GameSave.TodoListCompleted?.Count ?? 0) + 1}: "
        + string.Join(", ", TodoLine.Of(GameSave.CurrentTitleFlagTodoList()).Select(task => task.Title));

    private void CheckBalance()
    {
        Diary.Note($"leaves with {_ledger.Earned} coins earned so far and {GameSave.GetCurrency(Currency.Food)} food; {DescribeList()}");
        _timesheet.Close().ForEach(Diary.Note);
        if (_ledger.Balance == Money.Balance)
            return;
        Diary.Blame($"The coins don't add up: {_ledger.Balance} by the books, {Money.Balance} in the purse. {_ledger}");
        _ledger.Balance = Money.Balance;
    }

    /// <returns>Whether it could be done.</returns>
    private bool Try(Action deed)
    {
        try
        {
            deed();
            return true;
        }
        catch (PlayException error) when (error.IsFault)
        {
            Diary.Blame(error.Message);
            foreach (string known in Player.Game.Errors.Append(error.Text).OfType<string>())
                Player.Allow(known);
        }
        catch (PlayException error)
        {
            Diary.Note($"({deed.Method.DeclaringType?.Name}) {error.Message.Split('\n')[0]}");
        }

        return false;
    }
}
