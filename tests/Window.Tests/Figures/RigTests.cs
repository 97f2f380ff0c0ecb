using System.Numerics;
using Engine;
using Engine.Rigs;
using Hearthvale.Character;
using Window.Tests.Screens;

namespace Window.Tests.Figures;

/// <summary>The rigs with the game's own skeletons and clips. They need no window.</summary>
public sealed class RigTests : IDisposable
{
    private readonly SceneObject _owner = new("somebody");

    public RigTests() => GameContent.Load();

    public void Dispose() => World.Clear();

    private PeepAnimationController Peep() => CharacterFigures.AddPeep(_owner.Transform, VillagerGender.female);

    private static void Play(float seconds)
    {
        for (int i = 0; i < seconds * 30; i++)
            World.Tick(1 / 30f);
    }

    [Theory]
    [InlineData(1, 0, BodyDirection.SouthEast)]
    [InlineData(-1, 0, BodyDirection.SouthWest)]
    [InlineData(0, 1, BodyDirection.NorthWest)]
    [InlineData(0, -1, BodyDirection.SouthWest)]
    [InlineData(0, 0, BodyDirection.NorthEast)]
    [InlineData(0.3f, 0.2f, BodyDirection.NorthEast)]
    public void Faces_the_nearest_diagonal_and_looks_there(float x, float y, BodyDirection expected)
    {
        PeepAnimationController rig = Peep();
        rig.BodyDirection = BodyDirection.NorthEast;
        rig.SetDirection(new Vector2(x, y));
        Assert.Equal((expected, expected.ToLookDirection()), (rig.BodyDirection, rig.LookDirection));
    }

    [Fact]
    public void Head_keeps_its_size_whatever_the_size_of_the_body()
    {
        PeepAnimationController rig = Peep();
        rig.HeadScale = 1.2f;
        rig.BodyScale = 0.8f;
        Assert.Equal(1.5f, rig.Skeleton.FindBone("Head_Control")!.Scale.X, 0.001);
        rig.BodyScale = 1;
        Assert.Equal(1.2f, rig.Skeleton.FindBone("Head_Control")!.Scale.X, 0.001);
    }

    [Fact]
    public void Legs_fade_with_the_body_and_come_back_alone()
    {
        PeepAnimationController rig = Peep();
        rig.BodyAlpha = 0.5f;
        Assert.Equal((1, 0.5f, 0.5f), (rig.HeadAlpha, rig.BodyAlpha, rig.LegAlpha));
        rig.LegAlpha = 1;
        Assert.Equal((1, 0.5f, 1), (rig.HeadAlpha, rig.BodyAlpha, rig.LegAlpha));
    }

    [Fact]
    public void Action_of_the_other_side_is_played_mirrored_and_turns_the_body()
    {
        PeepAnimationController rig = Peep();
        rig.PlayAction("Sit In Chair NE");
        Play(0.1f);
        Assert.Equal(("Sit In Chair NW", -1f, BodyDirection.NorthEast), (rig.Skeleton.Clip!.Name, rig.Skeleton.ScaleX, rig.BodyDirection));
        Assert.True(rig.GetCarryPoint() is { FlipX: true, Position.Z: > 0 });

        rig.StopAction();
        rig.BodyDirection = BodyDirection.SouthWest;
        Play(0.1f);
        Assert.Equal(("idle1_front", 1f, null), (rig.Skeleton.Clip!.Name, rig.Skeleton.ScaleX, rig.CurrentAction));
        Assert.True(rig.GetCarryPoint() is { FlipX: false, Position.Z: < 0 });
    }

    [Fact]
    public void Whoever_turns_to_the_player_for_a_gesture_turns_their_head_too()
    {
        PeepAnimationController rig = Peep();
        rig.SetDirection(new Vector2(-1, 1));
        rig.PlayAction("Nod");
        Play(0.1f);
        Assert.Equal((BodyDirection.SouthWest, LookDirection.Southwest), (rig.BodyDirection, rig.LookDirection));
        rig.PlayAction("Reach");
        Assert.Equal((BodyDirection.NorthWest, LookDirection.Northwest), (rig.BodyDirection, rig.LookDirection));
    }

    [Fact]
    public void A_gesture_that_comes_twice_is_made_twice()
    {
        PeepAnimationController rig = Peep();
        rig.PlayAction("Twirl_CW");
        Play(1.1f);
        rig.FinishAction();
        rig.PlayAction("Twirl_CW");
        Play(0.5f);
        Assert.False(rig.Skeleton.IsClipOver);
    }

    [Fact]
    public void Whoever_puts_down_their_plate_takes_up_no_fork()
    {
        PeepAnimationController rig = Peep();
        rig.IsCarrying = true;
        rig.PlayAction("Eat");
        Play(0.1f);
        rig.FinishAction();
        rig.IsCarrying = false;
        Play(0.1f);
        Assert.True(rig.Skeleton.HasFullHands);
        rig.StopFinishedAction();
        Play(0.1f);
        Assert.False(rig.Skeleton.HasFullHands);
    }

    [Fact]
    public void Whoever_has_walked_to_their_meal_does_not_walk_on_after_it()
    {
        PeepAnimationController rig = Peep();
        rig.Speed = 0.5f;
        Play(0.1f);
        rig.Speed = 0;
        rig.PlayAction("Eat");
        Play(1);
        rig.StopAction();
        Play(1 / 30f);
        Assert.Equal("idle1_front", rig.Skeleton.Clip!.Name);
    }

    [Fact]
    public void Bending_goes_down_stays_there_and_comes_up_when_it_may()
    {
        PeepAnimationController rig = Peep();
        var seen = new List<string>();
        rig.StopAction();
        rig.StartBend();
        for (int i = 0; i < 90; i++)
        {
            rig.EndBend = i >= 40;
            World.Tick(1 / 30f);
            if (seen.LastOrDefault() != rig.Skeleton.Clip!.Name)
                seen.Add(rig.Skeleton.Clip.Name);
        }

        Assert.Equal(["Bend_Start", "Bend_Looping", "Bend_End", "idle1_front"], seen);
    }

    [Fact]
    public void Mowing_and_dragging_block_other_clips()
    {
        PeepAnimationController rig = Peep();
        rig.IsUltimateMowing = true;
        rig.IsMowing = true;
        rig.PlayAction("Jump");
        Play(0.1f);
        Assert.Equal(("UltimateLawnmowerSW", null), (rig.Skeleton.Clip!.Name, rig.CurrentAction));
        rig.IsMowing = false;
        Assert.False(rig.IsUltimateMowing);

        rig.IsDragging = true;
        rig.PlayAction("Jump");
        rig.StopAction();
        Play(0.1f);
        Assert.Equal(("Dragged", true), (rig.Skeleton.Clip.Name, rig.HeadFollowsAnimation));
    }

    [Fact]
    public void Reading_on_a_seat_leaves_the_legs_where_they_are()
    {
        PeepAnimationController rig = Peep();
        rig.PlayAction("Sit In Chair SW");
        Play(0.5f);
        Vector2 foot = rig.Skeleton.FindBone("Foot_R")!.Position;
        rig.IsSeated = true;
        rig.PlayAction("Read");
        Play(0.5f);
        Assert.Equal("Read SW", rig.Skeleton.Clip!.Name);
        Assert.True(Vector2.Distance(foot, rig.Skeleton.FindBone("Foot_R")!.Position) < 0.5f);
    }

    [Fact]
    public void A_person_without_a_seat_eats_standing()
    {
        PeepAnimationController rig = Peep();
        rig.PlayAction("Eat");
        Play(0.5f);
        Assert.Equal((0f, true), (rig.Skeleton.RestHeight, rig.Skeleton.FindBone("Foot_R")!.Position.Y < 6));
        rig.IsSeated = true;
        Play(0.5f);
        Assert.Equal(23, rig.Skeleton.RestHeight);
    }

    [Theory]
    [InlineData("", 1, 50)]
    [InlineData("", 0.5f, 50)] // a child runs to keep this pace
    [InlineData("", 1, 20)]
    [InlineData("Cat:Tabby", 1, 40)]
    [InlineData("Dog:Terrier", 1, 45)]
    [InlineData("Horse:Pony", 1, 60)]
    [InlineData("Turtle:BoxTurtle", 1, 15)]
    public void Walking_and_running_feet_stay_where_they_stand(string breed, float size, float pace)
    {
        // The seed decides where in its cycle the clip starts.
        for (int seed = 0; seed < 8; seed++)
        {
            RandomSource.Looks.Seed(seed);
            AbstractAnimationController rig = breed.Length == 0 ? Peep() : CharacterFigures.AddPet(_owner.Transform, PetBreed(breed));
            rig.Skeleton.FindBone(rig is PetsAnimationController ? "root" : "BodyRoot")!.Scale = new Vector2(size);
            Assert.InRange(SlideOf(rig, pace), 0, 0.2f);
        }
    }

    /// <summary>
    /// How far the planted foot slides, as a share of the distance covered. Only the stiller half of the frames counts: a runner
    /// has both feet in the air for two fifths of the time.
    /// </summary>
    private static float SlideOf(AbstractAnimationController rig, float pace)
    {
        Vector2 way = Vector2.Normalize(new Vector2(-1, -0.5f)) * pace / 30;
        FigureBone[] feet = [.. rig.Skeleton.Rig.Bones.Where(bone => bone.Name.Split('_')[0] is "Foot" or "Leg")
            .Select(bone => rig.Skeleton.FindBone(bone.Name)!)];
        rig.Speed = pace / 100;
        Play(1);
        List<float> slides = [];
        Vector2[] before = [.. feet.Select(Sole)];
        for (int i = 0; i < 60; i++)
        {
            World.Tick(1 / 30f);
            Vector2[] now = [.. feet.Select(Sole)];
            slides.Add(now.Zip(before, (a, b) => (a - b + way).Length()).Min());
            before = now;
        }

        return slides.Order().Take(slides.Count / 2).Average() / way.Length();
    }

    private static Vector2 Sole(FigureBone foot) => Vector2.Transform(foot.Data.Front with { Y = 0 }, foot.ToFigure);

    private static PetBreedDataObject PetBreed(string key)
    {
        CharacterTemplates.Register();
        if (AssetLoader.Instance is null)
            new SceneObject("AssetLoader").Add<AssetLoader>();
        return AssetLoader.GetAsset<PetBreedsList>("PetBreedList", null)!.PetBreedMap[key];
    }
}
