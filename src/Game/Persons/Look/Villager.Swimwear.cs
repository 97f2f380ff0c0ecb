using System.Numerics;

public partial class Villager
{
    /// <summary>The bodies in trunks and bathing suits, which have the same numbers for both genders.</summary>
    private static readonly int[] s_swimwear = [27, 38, 58];

    /// <summary>The plan for which the person has changed into swimwear, or an empty string.</summary>
    private string _bathingPlan = "";

    private int BodyWorn => status is null ? 0
        : _bathingPlan.Length == 0 || s_swimwear.Contains(status.bodySkinId) ? status.bodySkinId
        : s_swimwear[Math.Abs(status.headSkinId) % s_swimwear.Length];

    /// <summary>Whether the person bathes or showers. Hats and glasses are taken off with the usual clothes.</summary>
    internal bool IsInSwimwear => _bathingPlan.Length > 0;

    private bool EntersWater => CurrentStep is { action: "swim" }
        || CurrentStep is { action: "dive" } leap && (leap.data.miscStr2 == "HotTub" || planObject is { ObjectType: "Pool" });

    private bool IsInShower =>
        ObjectLook.FindSeat(Position.AsVector2()) is var (thing, _) && thing.Owner.Get<ShowerInterObject>() is not null;

    /// <summary>Puts on swimwear at the water, and the usual clothes when the plan is over and the shower left.</summary>
    private void ChangeForWater()
    {
        string doing = GetBev();
        string plan = "";
        if (EntersWater || doing == _bathingPlan || IsShower(doing) && IsInShower)
            plan = doing;
        else if (IsShower(_bathingPlan) && IsInShower)
            plan = _bathingPlan;
        if (plan == _bathingPlan)
            return;
        _bathingPlan = plan;
        UpdateAppearance();
    }

    private static bool IsShower(string plan) => plan.StartsWith("Shower", StringComparison.Ordinal);
}
