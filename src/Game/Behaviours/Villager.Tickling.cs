using Engine;

// A chase through the house, with tickling at its end.
public partial class Villager
{
    private static readonly string[] s_chases = ["GoToOfficeEntrance", "GoToKitchenEntrance", "GoToHallwayEntrance", "GoToKitchenCenter", "GoToOfficeRug"];

    /// <summary>Finds somebody to play with. When the other one has begun the game, it only goes on.</summary>
    internal void PlayTickling(bool isTickler)
    {
        (string own, string theirs) = isTickler ? ("Tickeling", "BeingTickeled") : ("BeingTickeled", "Tickeling");
        if (VillagerManager.Instance.GetVillagerDoing(theirs, false, false, default).Ref() is { } partner && partner == currentObject)
        {
            Append($"Sub-{own}-1");
            if (isTickler)
                planObject = partner;
            return;
        }

        if (VillagerManager.Instance.GetOtherAvailableVillagers(this, false, false, false).GetRandom().Ref() is not { } other)
        {
            GiveUp();
            return;
        }

        currentObject = other;
        other.StartPlan($"Sub-{theirs}-0");
        other.currentObject = this;
        string chase = AnyOf(s_chases);
        other.Append(chase);
        Append(chase);
        Append($"Sub-{own}-1");
        other.Append($"Sub-{theirs}-1");
        if (isTickler)
            planObject = other;
        else
            other.planObject = this;
    }
}
