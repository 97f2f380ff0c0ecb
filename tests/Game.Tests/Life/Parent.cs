using System.Runtime.CompilerServices;
using Engine;
using Screens;
using EmailMessage = Metadata.EmailMessage;

namespace Game.Tests.Life;

/// <summary>A player who raises a family by clicks and absences, and answers each window as it comes.</summary>
internal sealed class Parent(int seed, bool meetsEvents = false) : IDisposable
{
    private const int DearestCure = 200;

    private int _founderId;

    public Player Player { get; } = new(new GameSetup { Seed = seed, FrameSeconds = 1 / 16.0, HasIslandEvents = meetsEvents });

    /// <summary>The types of all windows that have been answered.</summary>
    public HashSet<Type> Seen { get; } = [];

    public List<string> Letters { get; } = [];

    public static List<Villager> People => VillagerManager.Instance.villagers;

    public static FamilyRecord Family => GameSave.FamilyTree.GetCurrentFamily()!;

    /// <summary>Null after the burial.</summary>
    public Villager? Founder => VillagerManager.Instance.GetVillagerByUniqueId(_founderId);

    public Villager Spouse => VillagerManager.Instance.GetVillagerByUniqueId(Family.parent2!.uniqueID)!;

    /// <summary>For the message of a failure.</summary>
    public string Situation => $"{string.Join(", ", People.Select(Describe))}. Food: {GameSave.GetCurrency(Currency.Food)}. "
        + $"Window: {Player.TopWindow?.GetType().Name}.";

    private static bool IsPoor => GameSave.GetCurrency(Currency.Coins) < DearestCure;

    private bool CandidateWantsChildren => Player.Sees("Definitely") || Player.Sees("WouldBeNice");

    public void Found()
    {
        Player.Launch();
        Player.EnterHouse();
        Player.WaitUntil(() => Player.TopWindow is AdoptionScreen, seconds: 30);
        for (int i = 0; i < 30 && !CandidateWantsChildren; i++)
            Player.Click("uiAdoptRetry");
        Player.Click("uiAdoptAccept");
        _founderId = People[0].UniqueId;
    }

    /// <summary>Begins with a couple and their daughter instead of a founder.</summary>
    public void MoveIn()
    {
        Player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.Add("Tom Park", VillagerGender.male, 32);
        Residents.Add("Lina Park", VillagerGender.female, 7);
        Residents.SkipOpening();
        Player.EnterHouse();
        _founderId = People[0].UniqueId;
        HeadNewGeneration();
    }

    /// <summary>The same couple heads the next page of the family tree, without anybody having to die.</summary>
    public void HeadNewGeneration()
    {
        GameSave.FamilyTree.StartFamilyTree(Founder);
        GameSave.FamilyTree.UpdateParents(Founder!, People[1]);
    }

    public void Dispose() => Player.Dispose();

    public bool HasSeen<T>() => Seen.Contains(typeof(T));

    /// <summary>Repeats an action until its goal is reached, watching for a while after each try.</summary>
    public void Repeat(Action action, Func<bool> goal, double seconds, int tries = 12)
    {
        string trouble = "";
        for (; !goal(); tries--)
        {
            Assert.True(tries > 0, $"{action.Method.Name} failed. {Situation} {trouble}");
            Pass(seconds: 0);
            try
            {
                action();
                HappensWithin(seconds, goal);
            }
            catch (PlayException error)
            {
                // A window may open in mid-move, or somebody step in front. A logged error fails the next step again.
                trouble = error.Message;
                Pass(seconds: 5);
            }
        }
    }

    /// <summary>Waits for something that must happen, answering the windows that open meanwhile.</summary>
    public void Await(Func<bool> condition, double seconds, [CallerArgumentExpression(nameof(condition))] string wanted = "")
    {
        if (!HappensWithin(seconds, condition))
            throw new PlayException($"Waited {seconds} s in vain for {wanted}. {Situation}");
    }

    public void SendToWork() => Player.Drag(Founder!, Founder!.CareerType == CareerType.office
        ? World.Find<HotspotComputers>()!
        : World.Find<KitchenCounterIntObject>()!);

    public void ReadMail()
    {
        if (DataStorage.GetEmailMessage() != EmailMessage.None)
            Player.Drag(Founder!, World.Find<HotspotComputers>()!);
    }

    /// <summary>Reads the mail, or waits for the next round of candidates.</summary>
    public void LookForLove()
    {
        if (DataStorage.GetEmailMessage() == EmailMessage.None)
            StayAway(Math.Max(0.1, -GameSave.CurrentDatingEventTime.TotalHours));
        ReadMail();
    }

    /// <summary>Treats infections, which unlike other illnesses don't pass by themselves.</summary>
    public void LookAfterFamily()
    {
        foreach (Villager person in People.ToArray())
            Repeat(() => Treat(person), () => person == null || !person.IsHere() || CureFor(person) is null || IsPoor, seconds: 20);
    }

    public void TakeCall() => Player.Drag(Founder!, World.Find<HotspotOfficePhone>()!);

    public void Hug()
    {
        LookAfterFamily();
        if (GameSave.CurrentBabyTimer < TimeSpan.Zero || Founder!.IsSick() || Spouse.IsSick())
            StayAway(hours: 1);
        // Nobody is in the mood beside a leak, and whoever mends it isn't to be disturbed. The family may leave it to a plumber.
        if (Breakdowns.All.FirstOrDefault(static one => one.IsActive)?.Service is { } service && RepairCalls.IsNeeded(service.Id))
            RepairCalls.SpawnRepairPerson(service.Id);
        Await(static () => !Breakdowns.All.Any(breakdown => breakdown.IsActive), seconds: 180);
        Player.Drag(Founder!, Spouse);
        Player.Wait(3);
        Await(() => Founder!.GetBev() is not ("GoInHouse" or "GoInHouseTarget"), seconds: 90);
    }

    public void StayAway(double hours)
    {
        Player.ComeBackAfter(TimeSpan.FromHours(hours));
        Pass(seconds: 3);
    }

    /// <summary>Stays away until the family's next letter is due within so many hours.</summary>
    public void StayAwayUntilLetter(double hoursBefore)
    {
        double hours = (GameSave.EmailToPlayerTimer - GameSystem.GetGameDateTime()).TotalHours - hoursBefore;
        if (hours > 0)
            StayAway(hours);
    }

    public void ApplyForAdoption()
    {
        Player.OpenStore("uiStoreSpecial");
        Player.Buy("Adoption");
        Player.Click("uiAdoptAccept");
    }

    private static string? CureFor(Villager person) => person.status!.disease switch
    {
        { hasSevereInfection: true } => "Meds8",
        { hasInfection: true } => "Meds7",
        _ => null,
    };

    private void Treat(Villager person)
    {
        string cure = CureFor(person)!;
        if (InventoryBar.Instance.Stock.CountOf(cure) == 0)
        {
            Player.OpenStore("uiStoreFood");
            Player.Buy(cure);
            Player.CloseWindows();
        }

        Player.Use(cure, person);
        Player.Click("uiSettingsDone");
    }

    private static string Describe(Villager person) =>
        $"{person.Name} ({person.DisplayAge()}, health {person.Health}, sick {person.IsSick()}, hunger {person.Hunger}): {person.GetBev()}";

    /// <summary>Plays until it is true or the time is up, and then until no window is left to answer.</summary>
    private bool HappensWithin(double seconds, Func<bool> condition)
    {
        DateTime end = Player.Game.Time.UtcNow.AddSeconds(seconds);
        do
            Player.WaitUntil(() => Player.TopWindow is not null || condition() || Player.Game.Time.UtcNow >= end, seconds + 1);
        while (Answer());
        return condition();
    }

    private void Pass(double seconds) => HappensWithin(seconds, static () => false);

    /// <returns>False if no window is open, or one that chooses who moves in.</returns>
    private bool Answer()
    {
        if (Player.CanClick("GoalReached"))
        {
            Player.Click("GoalReached");
            return true;
        }

        if (Player.TopWindow is not { } window || window is FamilyTreeScreen or AdoptionScreen)
            return false;

        Player.Wait(0.6);
        if (!ReferenceEquals(Player.TopWindow, window))
            return true;

        Seen.Add(window.GetType());
        switch (window)
        {
            case RoulettePopup:
                Player.Click("uiWheelSpin");
                Player.WaitUntil(() => !ReferenceEquals(Player.TopWindow, window));
                break;
            case MarriageProfileScreen:
                Player.Click(Founder!.Gender == VillagerGender.male ? "uiDatingWoman" : "uiDatingMan");
                Player.Click("uiDatingSearch");
                break;
            case MarriageScreen:
                Player.Click(CandidateWantsChildren ? "uiMarryAccept" : "uiMarryReject");
                break;
            case EventPopup or LetterScreen { IsAsking: true }:
                Player.AnswerEvent();
                break;
            case LetterScreen letter:
                Letters.Add(letter.Content);
                Player.CloseWindow();
                break;
            case AlertPop when Player.CanClick("OK"):
                Player.Click("OK");
                break;
            default:
                Player.CloseWindow();
                break;
        }

        return true;
    }
}
