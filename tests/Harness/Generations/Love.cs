/*
 * Sends one parent to the other when both are fit and no baby is on the way, then watches whether
 * a pregnancy follows. Failed attempts are counted across rounds and reported with the next
 * success.
 */
namespace Harness.Generations;

/// <summary>Brings the couple together until they have three children.</summary>
internal sealed class Love(FamilyPlay play) : Chore(play)
{
    private const int Children = 3, TooLate = 48;

    private static readonly string[] s_embrace = ["WaitForContact", "HugSprite", "GoInHouse", "GoInHouseTarget"];

    private int _refusals;

    public override double Every => 3;

    private static bool IsBabyExpected => Household.villagers.Exists(person => person.IsPregnant());

    // Love comes before work.
    private static bool IsReady(Villager one) =>
        one.IsHere() && one.Health > 0 && one.DisplayAge() < TooLate && !one.IsHidden() && !one.IsSick();

    public override void Do()
    {
        // The list pattern asks for exactly two parents, so a single one ends the round here.
        if (Household.GetParentVillagers() is not [var one, var other] || !IsReady(one) || !IsReady(other)
            || GameSave.FamilyTree.GetChildrenCount() >= Children || IsBabyExpected || GameSave.CurrentBabyTimer < TimeSpan.Zero
            || IsSomethingBroken)
            return;

        Play.Send(one, other);
        Play.Pass(2);
        // The wait also ends when the first parent's plan is none of s_embrace, as after a
        // refusal, so the pregnancy has to be asked about once more.
        if (HappensWithin(240, () => IsBabyExpected || !s_embrace.Contains(one.GetCurrentPlanId())) && IsBabyExpected)
        {
            Note($"a baby is expected, after {_refusals} refusals");
            _refusals = 0;
        }
        else
        {
            _refusals++;
        }
    }
}
