namespace Harness.Generations;

/// <summary>Adopts when the couple has no child of its own by its late thirties.</summary>
internal sealed class Adoption(FamilyPlay play) : Chore(play)
{
    private const int Late = 37, Savings = 600;

    public override double Every => 10;

    public override void Do()
    {
        if (GameSave.AdoptionPending || Money.Balance < Savings || GameSave.FamilyTree.GetChildrenCount() > 0 || Adults.Count == 0
            || Adults.Min(one => one.DisplayAge()) < Late)
            return;
        Player.OpenStore("uiStoreSpecial");
        Player.Buy("Adoption");
        Play.Answer();
        Note("applies for a child");
    }
}
