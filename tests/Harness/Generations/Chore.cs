using Engine;
using Metadata;

namespace Harness.Generations;

/// <summary>One concern of the player who looks after a family.</summary>
internal abstract class Chore(FamilyPlay play)
{
    /// <summary>Game minutes from one time to the next.</summary>
    public virtual double Every => 0;

    public DateTime Next { get; set; }

    /// <summary>How often in a row it couldn't be done.</summary>
    public int Failures { get; set; }

    protected static VillagerManager Household => VillagerManager.Instance;

    protected static List<Villager> Family => FamilyPlay.Family;

    /// <summary>Whether somebody must read the mail, answer the phone or see to a repair.</summary>
    protected static bool HasMessages => DataStorage.GetEmailMessage() != EmailMessage.None || DataStorage.IsPhoneRinging
        || (IsSomethingBroken && !IsRepairCalled);

    /// <summary>Until it's repaired, people hardly do anything but complain.</summary>
    protected static bool IsSomethingBroken => Island.instance.Ref()?.IsAnyMalfunctionActive() == true;

    /// <summary>A tutor repairs nothing, and may wait for hours.</summary>
    protected static bool IsRepairCalled => GameSave.CalledRepairs.Any(static job => job != "TutoringKid");

    protected static bool IsLaundryOnFire => HouseQueries.HasFurniture("DryerBroken") || HouseQueries.HasFurniture("WasherBroken");

    protected static int Food => GameSave.GetCurrency(Currency.Food);

    protected FamilyPlay Play { get; } = play;

    protected Player Player => Play.Player;

    /// <summary>The adults who can be sent somewhere: the player lets everybody finish first.</summary>
    protected List<Villager> Adults =>
        Family.FindAll(one => one.CareerType != CareerType.none && !one.IsCaringForBaby() && Play.IsFree(one));

    /// <summary>Does what is due, if anything.</summary>
    public abstract void Do();

    protected static bool IsThere(Component? thing) => thing != null && thing.Owner.ActiveInHierarchy;

    protected static bool IsToDo(string task) => TodoManager.DoesTodoItemExist(task) && !TodoManager.IsTodoItemComplete(task);

    protected static bool Owns(string item) => InventoryBar.Instance.Stock.CountOf(item) > 0;

    protected void Note(string happening) => Play.Diary.Note(happening);

    protected bool HappensWithin(double seconds, Func<bool> condition)
    {
        for (; seconds > 0 && !condition(); seconds--)
            Play.Pass(1);
        return condition();
    }

    protected void Buy(string store, string item)
    {
        Player.OpenStore(store);
        Player.Buy(item);
        Player.CloseWindows();
    }

    /// <summary>Uses an item of the inventory bar and closes the bar.</summary>
    protected void Use(string item, InteractiveObject on, Func<bool> isDone)
    {
        Player.Use(item, on);
        if (!HappensWithin(25, isDone))
            throw Player.Game.Failure($"{item} had no effect.");
        Play.Answer();
    }
}
