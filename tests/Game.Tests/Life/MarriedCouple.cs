using System.Numerics;
using System.Runtime.CompilerServices;
using Game.Tests.Plans;
using Hearthvale.Character;
using Navigation;
using Screens;

namespace Game.Tests.Life;

/// <summary>Ann and Tom, who head the family tree, want children and can have them.</summary>
internal sealed class MarriedCouple : LivingHouse
{
    public MarriedCouple(int seed = 1)
        : base(
            seed,
            new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc),
            ("Ann", VillagerGender.female, 25),
            ("Tom", VillagerGender.male, 26))
    {
        Ann = People[0];
        Tom = People[1];
        if (GameSave.FamilyTree.GetCurrentFamily() is null)
            GameSave.FamilyTree.StartFamilyTree(Ann);
        GameSave.FamilyTree.UpdateParents(Ann, Tom);
        GameSave.SetCurrency(Currency.Food, 5000);
        foreach (Villager person in People)
        {
            person.Fertility = 100;
            person.ProcreationDesire = 100;
            person.Hunger = 10;
            // The game lets people begin amid whatever they do, wherever that is.
            person.GiveUp();
            ((PeepAnimationController)person.AnimationController).IsSeated = false;
            person.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(new Vector3(1150 + 100 * People.IndexOf(person), 1060, 0)));
        }
    }

    public Villager Ann { get; }

    public Villager Tom { get; }

    public static List<VillagerRecord> ChildrenOnTree => GameSave.FamilyTree.GetCurrentFamily()!.children;

    /// <summary>As if the player had dropped Tom on Ann.</summary>
    public void Hug()
    {
        Tom.SetPosition(Ann.Position);
        Tom.UpdateCurrentNode();
        Ann.InteractWithObject(Ann.Position, Tom, userInteraction: true);
    }

    /// <summary>Plays until it is true, closing every window that opens.</summary>
    public void Await(Func<bool> condition, double seconds, [CallerArgumentExpression(nameof(condition))] string wanted = "")
    {
        LiveUntil(CloseAndAsk, seconds, wanted);
        Assert.Empty(Complaints);

        bool CloseAndAsk()
        {
            ScreenManager.Instance.CloseAll();
            return condition();
        }
    }
}
