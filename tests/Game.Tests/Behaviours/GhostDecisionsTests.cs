using System.Numerics;
using Engine;
using Game.Tests.Plans;

namespace Game.Tests.Behaviours;

public sealed class GhostDecisionsTests(Couple house) : DecisionTest(house)
{
    [Fact]
    public void The_girl_keeps_away_from_persons_and_haunts_only_furniture_that_is_there()
    {
        Ann.SetPosition(Island.instance!.GetTargetWayPointV3("OfficeRug"));
        Tom.SetPosition(Island.instance.GetTargetWayPointV3("KitchenCenter"));
        Assert.Equal(["| GGDigInGround"], Acts());
        Place("CookieCrumbsSofa");
        Assert.Equal(["| GGDigInGround", "| GGPlacedCouch"], Acts());

        static IEnumerable<string> Acts() => Enumerable.Range(0, 40).Select(_ => Decide(Ann, "HauntingHouse")).Distinct().Order();
    }

    [Fact]
    public void The_girl_leaves_if_her_couch_is_gone()
    {
        VillagerManager.Instance.SpawnTempWorkersDoing("GGPlacedCouch", setFocus: false, VillagerType.ghost, lastOfCrew: false, null);
        House.Live(1);
        Assert.False(VillagerManager.Instance.IsVisiting(VillagerType.ghost));
        Assert.Empty(House.Complaints);
    }

    [Fact]
    public void The_girl_plays_in_the_office_where_she_is_seen()
    {
        VillagerManager.Instance.SpawnTempWorkersDoing("GGPlayInOffice", setFocus: false, VillagerType.ghost, lastOfCrew: false, null);
        House.Live(5);
        Villager girl = Assert.Single(VillagerManager.Instance.tempWorkers);
        Assert.False(DepthOrder.Hides(girl.Position.AsVector2(), PersonalSpace.SizeOf(girl)));
        girl.Kill();
    }

    [Fact]
    public void Wet_footprints_stay_until_they_have_been_followed()
    {
        Ann.StartPlan("ChaseFootprints");
        House.LiveUntil(static () => Ann.GetBev() != "ChaseFootprints", seconds: 60);
        Assert.Equal(16, World.FindAll<FloatingAnimControl>().Count(static effect => effect.id == "Footprint"));
    }

    [Fact]
    public void A_family_discussion_has_six_to_ten_turns() =>
        Assert.All(Enumerable.Range(0, 40), _ => Assert.InRange(Decide(Ann, "FamilyDiscussion").Split(' ').Length - 1, 6, 10));
}
