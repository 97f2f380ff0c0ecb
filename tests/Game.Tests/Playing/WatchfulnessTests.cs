using System.Numerics;
using Engine;
using Engine.Interface;

namespace Game.Tests.Playing;

public sealed class WatchfulnessTests
{
    [Fact]
    public void What_looks_wrong_for_long_fails_a_step()
    {
        using var player = new Player();
        player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.Add("Tom Park", VillagerGender.male, 30);
        GameSave.Pets.SetObject(new PetSave { Id = 1, UniqueId = 77, Name = "Rex", Age = 100 });
        Residents.SkipOpening();
        player.EnterHouse();
        player.Wait(1);
        List<Villager> people = VillagerManager.Instance.villagers;
        Vector3 spot = people[0].Position;

        AssertNoticed("Two people are in one spot", () => people.ForEach(StandAtSpot));
        AssertNoticed("Rex is nearly invisible", () => VillagerManager.Instance.Pets[0].AnimationController.Skeleton.Alpha = 0.1f);
        AssertNoticed("30 years old and 2.00 instead of 1.00 tall", () => people[0].AnimationController.Transform.LocalScale = new(2));
        AssertNoticed(
            "button of the HUD is out of view",
            () => World.FindAll<Button>().First(IsOfHud).Rect().AnchoredPosition = new(5000, 0));
        player.Game.Ticked += people[0].GiveUp;
        AssertNoticed("Somebody begins one thing after another: Ann", static () => { });

        // Walkers are drawn side by side.
        void StandAtSpot(Villager person)
        {
            person.StartPlan("Sub-Vigil");
            person.SetPosition(spot);
        }

        void AssertNoticed(string complaint, Action spoil)
        {
            PlayException noticed = Assert.Throws<PlayException>(() =>
            {
                for (int i = 0; i < 30; i++)
                {
                    spoil();
                    player.Wait(1);
                }
            });
            Assert.Contains(complaint, noticed.Message);
            player.Allow(complaint);
        }

        static bool IsOfHud(Button button) =>
            button.Owner.GetInParents<GameHUD>() is not null && button.Owner.GetInParents<ToolBar>() is null;
    }
}
