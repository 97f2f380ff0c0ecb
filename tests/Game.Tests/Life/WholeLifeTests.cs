using Screens;

namespace Game.Tests.Life;

public sealed class WholeLifeTests
{
    public enum Heir { Born, Adopted, Clone }

    [Theory]
    [InlineData(Heir.Born, 5)]
    [InlineData(Heir.Adopted, 4)]
    [InlineData(Heir.Clone, 3)]
    public void A_founder_works_marries_raises_a_child_dies_and_is_followed_by_an_heir(Heir heir, int seed)
    {
        using var parent = new Parent(seed);
        parent.Found();

        parent.Repeat(parent.SendToWork, () => parent.Founder!.CareerProgress > 10, seconds: 180);
        parent.Repeat(parent.LookForLove, () => Parent.Family.married, seconds: 45, tries: 30);
        Assert.True(parent.HasSeen<MarriageProfileScreen>());

        // The wheel comes after one piece of work in ten, which takes a while: one of the three lives waits for it.
        if (heir == Heir.Born)
            parent.Repeat(parent.SendToWork, parent.HasSeen<RoulettePopup>, seconds: 120, tries: 60);

        if (heir == Heir.Born)
            HaveBaby(parent);
        else
            Adopt(parent);
        VillagerRecord child = Parent.Family.children[0];
        RaiseChild(parent, child.uniqueID);

        VillagerRecord founder = Parent.Family.parent1!;
        parent.Repeat(() => LetTimePass(parent), parent.HasSeen<PromotionScreenAnimated>, seconds: 5);
        int level = LiveToTheEnd(parent);
        Inherit(parent.Player, heir == Heir.Clone ? founder : child);
        Assert.InRange(HeritageDataManager.Instance.heritageData.GetTotalFame(), Math.Max(1, level), int.MaxValue);
    }

    [Fact]
    public void A_founder_who_dies_without_a_child_is_followed_by_a_stranger()
    {
        using var parent = new Parent(seed: 1);
        parent.Found();

        parent.Founder!.Health = 0;
        parent.Await(() => parent.Player.TopWindow is AdoptionScreen, seconds: 120);
        parent.Player.Click("uiAdoptAccept");

        Assert.True(parent.HasSeen<DeathScreenAnimated>());
        Assert.True(parent.HasSeen<AlertPop>());
        Assert.Equal(Parent.Family.parent1!.uniqueID, Assert.Single(Parent.People).UniqueId);
    }

    private static void HaveBaby(Parent parent)
    {
        parent.Repeat(HugInTime, parent.HasSeen<BabyScreenAnimated>, seconds: 8, tries: 60);
        Villager mother = VillagerManager.Instance.GetMatriarch()!, father = VillagerManager.Instance.GetPatriarch()!;
        Assert.True(mother.IsCaringForBaby());
        parent.Repeat(() => parent.Player.Drag(mother, father), father.IsCaringForBaby, seconds: 40, tries: 5);

        parent.StayAwayUntilLetter(hoursBefore: 0);
        parent.Await(IsBabyInLetter, seconds: 1500, $"the baby in {string.Join('\n', parent.Letters)}");

        // A birth is news for four hours.
        void HugInTime()
        {
            parent.StayAwayUntilLetter(hoursBefore: 3.4);
            parent.Hug();
        }

        bool IsBabyInLetter() =>
            parent.Letters.Exists(letter => letter.Contains(Parent.Family.children[0].mName, StringComparison.Ordinal));
    }

    private static void Adopt(Parent parent)
    {
        parent.Repeat(parent.ApplyForAdoption, () => GameSave.AdoptionPending, seconds: 1, tries: 3);
        parent.StayAway(hours: 0.6);
        parent.Repeat(parent.ReadMail, () => Parent.Family.children.Count > 0, seconds: 45);
    }

    private static void RaiseChild(Parent parent, int childId)
    {
        parent.StayAway(hours: 8);
        parent.Repeat(() => parent.StayAway(hours: 8), () => Child().DisplayAge() >= 4, seconds: 0, tries: 3);
        Assert.True(Child().DisplayAge() >= 4);

        parent.Repeat(() => LetTimePass(parent), parent.HasSeen<CollegeScreenAnimated>, seconds: 20);
        // Somebody who is ill needs minutes to cross the island.
        parent.Await(() => Child().LeftHome(), seconds: 400);
        Assert.True(Child().LeftHomeFor("College"), parent.Situation);

        Villager Child() => VillagerManager.Instance.GetVillagerByUniqueId(childId)!;
    }

    private static void LetTimePass(Parent parent)
    {
        parent.LookAfterFamily();
        parent.StayAway(hours: 25);
    }

    /// <returns>The last level of the founder's career.</returns>
    private static int LiveToTheEnd(Parent parent)
    {
        int level = 0;
        parent.Repeat(GrowOld, () => parent.Founder?.IsAlive() != true, seconds: 0, tries: 20);
        parent.Await(() => parent.Founder is null && parent.HasSeen<DeathScreenAnimated>(), seconds: 120);
        Assert.True(parent.HasSeen<DeathScreenAnimated>());
        return level;

        void GrowOld()
        {
            level = (int)parent.Founder!.CareerLevel;
            parent.StayAway(hours: 25);
        }
    }

    private static void Inherit(Player player, VillagerRecord heir)
    {
        int furniture = GameSave.FurnitureSaveNew.Count;
        if (player.TopWindow is not FamilyTreeScreen)
        {
            player.Click("uiHudMenu");
            player.Click("uiTreeTitle");
        }

        player.Click("uiTreeNext");
        player.Click(heir.mName.Trim());
        player.Click("uiHeirAccept");
        player.ComeBackAfter(TimeSpan.FromMinutes(10));

        Villager head = Assert.Single(Parent.People);
        Assert.Equal((2, heir.mName.Trim()), (GameSave.FamilyTree.CurrentGeneration, head.FirstName));
        Assert.Equal(head.UniqueId, Parent.Family.parent1!.uniqueID);
        Assert.True(head.IsHere() && head.IsWorkingAdult());
        Assert.Equal(furniture, GameSave.FurnitureSaveNew.Count);
    }
}
