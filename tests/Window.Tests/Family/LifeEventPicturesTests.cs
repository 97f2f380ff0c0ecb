using Engine;
using Engine.Drawing;
using Engine.Rigs;
using Screens;
using static ELifeEventId;

namespace Window.Tests.Family;

/// <summary>The great moments of one family, for the eye.</summary>
public sealed class LifeEventPicturesTests : PlayedWindow
{
    [Fact]
    public void A_family_plays_its_births_farewells_and_new_rooms()
    {
        Player.Launch();
        Residents.Add("Kim Park", VillagerGender.female, 15);
        Residents.Add("Ann Park", VillagerGender.female, 35);
        Residents.Add("Tom Park", VillagerGender.male, 38);
        foreach ((VillagerSave person, float tone) in GameSave.Villagers.GetObjects().Zip([0.85f, 0.8f, 0.9f]))
            person.skinTone = tone;
        Residents.SkipOpening();
        Player.EnterHouse();
        (Villager kim, Villager ann, Villager tom) =
            (VillagerManager.Instance.villagers[0], VillagerManager.Instance.villagers[1], VillagerManager.Instance.villagers[2]);
        GameSave.FamilyTree.StartFamilyTree(ann);
        GameSave.FamilyTree.UpdateParents(ann, tom);
        GameSave.FamilyTree.AddOffspring(kim.status!);

        Pregnancy.Impregnate(ann, tom, twins: true, triplets: false);
        GameSave.LifeEvents.QueueLifeEventPending(eLifeEvent_Birth, GameSave.PendingKids[0], null);
        Watch<BabyScreenAnimated>("story-twins");
        Player.Click("GoalReached");
        NewMenuController.instance!.openFamilyTreeMenu();
        Player.Wait(2);
        Photograph("story-twins-on-tree");
        Player.Click("CloseCross");
        GameSave.LifeEvents.QueueLifeEventPending(eLifeEvent_College, kim.status, null);
        Watch<CollegeScreenAnimated>("story-farewell");
        GameSave.UncelebratedRooms = ["Kitchen"];
        Villager.RoomDonePopup();
        Watch<HomeRenoScreenAnimated>("story-room");
    }

    [Fact]
    public void Nobody_is_seen_on_stage_before_all_their_clothes_are_loaded()
    {
        BeginWedding();
        Camera stage = World.FindAll<Camera>().Single(camera => camera.Transform.Parent?.Owner.Name == "Play wedding");
        StageActor[] guests = [.. World.Find<MarriageScreenAnimated>()!.Actors];
        Player.WaitUntil(() =>
        {
            Capture();
            bool isSeen = stage.CullingMask != 0;
            Assert.True(!isSeen || guests.All(guest => guest.Owner.GetInChildren<FigureRenderer>()!.Figure.RequestSprites()));
            return isSeen;
        });
    }

    [Fact]
    public void The_stage_doesnt_show_through_its_curtain_while_the_window_fades_in()
    {
        BeginWedding();
        Player.Game.Play(0.25);
        do
            Capture();
        while (TexturePages.IsLoading);
        byte[] seen = Capture();
        World.FindAll<Engine.Interface.Image>().Single(static image => image.Name == "Stage").Owner.SetActive(false);
        Assert.Equal(Capture(), seen);
    }

    /// <summary>The curtain stays closed until the play has loaded.</summary>
    private void BeginWedding()
    {
        Player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 35);
        Residents.SkipOpening();
        Player.EnterHouse();
        TexturePages.IsImmediate = false;
        MarriageScreenAnimated.CheatShow();
    }

    private void Watch<T>(string name) where T : AbstractScreen
    {
        Player.WaitUntil(() => Player.TopWindow is T);
        Player.Wait(2);
        Photograph(name);
        Player.Click(Target.OnScreen(Screen.Size / 2));
        Player.WaitUntil(() => World.Find<T>() is null);
    }
}
