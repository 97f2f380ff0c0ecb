/*
 * Tests how a figure poses and draws itself, on the small stick rig of TestRig. A test builds a
 * figure with Make, plays clips on it or sets bones by hand, lets time pass with Advance, then
 * reads a bone or the list from Shown. That list comes from Find, which the figure calls for its
 * sprites and which notes the names in _asked. Advance(0) works out the bones afresh without time
 * passing, which is how changes made by hand take effect. The last test sends a rig and skins
 * through RigFile instead.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Rigs;

namespace Engine.Tests.Rigs;

public class FigureTests
{
    private readonly List<string> _asked = [];

    /// <summary>
    /// Each call makes a new red skin, so a test may change figure.Skin without touching another
    /// figure.
    /// </summary>
    private Figure Make(Rig rig) => new(rig, Find) { Skin = TestRig.Skin("red") };

    /// <summary>
    /// Notes the name before it answers, so the order of the lookups is the order of drawing that
    /// the tests check.
    /// </summary>
    private Sprite Find(string name)
    {
        _asked.Add(name);
        return TestRig.Sprite(name);
    }

    /// <summary>The sprites that the figure would draw now, back to front.</summary>
    private string[] Shown(Figure figure)
    {
        // Drops the names of earlier draws. The result is a copy, because the next call clears
        // this same list.
        _asked.Clear();
        figure.Draw(new DrawList(), Matrix3x2.Identity);
        return [.. _asked];
    }

    /// <summary>
    /// The body shrinks towards the ground, not towards its own joint at height 10, which would
    /// leave the neck at 20. So the neck goes from 30 to 30 × 0.5 = 15 and the arm from (5, 20) to
    /// (2.5, 10). The neck's scale of 2 cancels the body's 0.5, which keeps the head at full size.
    /// </summary>
    [Fact]
    public void Head_keeps_its_size_and_feet_stay_on_the_ground_when_the_body_shrinks()
    {
        Figure figure = Make(TestRig.Make());
        FigureBone body = figure.FindBone("Body")!, neck = figure.FindBone("Neck")!;
        body.Scale = new Vector2(0.5f);
        neck.Scale = new Vector2(2);
        figure.Advance(0);

        Assert.Equal(new Vector2(0, 15), neck.Position);
        Assert.Equal(new Vector2(2.5f, 10), figure.FindBone("Arm")!.Position);
        // A point one unit above the neck stays one unit above it.
        Assert.Equal(new Vector2(0, 16), Vector2.Transform(new Vector2(0, 31), figure.FindBone("Head")!.ToFigure));
    }

    [Fact]
    public void Clips_follow_their_keyframes_and_blend_into_each_other()
    {
        // The arm turns to 90 degrees in half a second and back in the next, so it stands at 45
        // after 0.25 s.
        AnimationClip wave = TestRig.Clip("wave", Side.Front, TestRig.Turn(TestRig.Arm, (0, 0), (0.5f, 90), (1, 0)));
        AnimationClip point = TestRig.Clip("point", Side.Front, TestRig.Turn(TestRig.Arm, (0, -30)));
        Figure figure = Make(TestRig.Make(wave, point));
        FigureBone arm = figure.FindBone("Arm")!;

        figure.Play(wave);
        figure.Advance(0.25f);
        Assert.Equal(45, arm.Rotation, 0.01);
        // The clip loops after one second, so time 1.25 gives the same pose as time 0.25.
        figure.Advance(1);
        Assert.Equal(45, arm.Rotation, 0.01);

        figure.Play(point);
        // Halfway through a blend of 0.12 s the arm is at (45 - 30) / 2 = 7.5. The old clip counts
        // with the 45 it had when the new one began, not with the 55.8 that it would have reached
        // by now.
        figure.Advance(0.06f);
        Assert.Equal(7.5, arm.Rotation, 0.01);
        figure.Advance(0.06f);
        Assert.Equal(-30, arm.Rotation, 0.01);
    }

    [Fact]
    public void Clip_events_fire_once_per_loop()
    {
        AnimationClip march = new()
        {
            Name = "march",
            Length = 1,
            IsLoop = true,
            Tracks = [],
            Phases = [new Phase(0, Side.Front, 0, [], [])],
            Events = [new(0, "left"), new(0.5f, "right")],
        };
        Figure figure = Make(TestRig.Make(march));
        var heard = new List<string>();
        figure.ClipEventRaised += heard.Add;
        figure.Play(march);
        // 19 steps end at 1.9 s, after the events at 0, 0.5, 1 and 1.5. One more step would come
        // to 2, where "left" is due again.
        for (int i = 0; i < 19; i++)
            figure.Advance(0.1f);
        Assert.Equal(["left", "right", "left", "right"], heard);
    }

    /// <summary>
    /// A change of side takes the new pose at once. Blended like two clips of the same side, the
    /// arm would be at (40 - 40) / 2 = 0 after 0.06 s, halfway across the body.
    /// </summary>
    [Fact]
    public void Turning_its_back_doesnt_swing_the_arm_across_the_body()
    {
        AnimationClip front = TestRig.Clip("front", Side.Front, TestRig.Turn(TestRig.Arm, (0, 40)));
        AnimationClip back = TestRig.Clip("back", Side.Back, TestRig.Turn(TestRig.Arm, (0, -40)));
        Figure figure = Make(TestRig.Make(front, back));
        figure.Play(front);
        figure.Advance(1);
        figure.Play(back);
        figure.Advance(0.06f);
        Assert.Equal(-40, figure.FindBone("Arm")!.Rotation, 0.01);
    }

    [Fact]
    public void Composed_skin_wears_one_body_and_another_head()
    {
        Rig rig = TestRig.Make();
        // Starts from the red skin; copying the Face slot then replaces the head alone, as the
        // body and the arm belong to the Trunk slot.
        Skin mixed = new("mixed", TestRig.Skin("red"));
        mixed.CopySlot(rig, TestRig.Skin("blue"), rig.FindSlot("Face"));
        Figure figure = Make(rig);
        figure.Skin = mixed;
        Assert.Equal(["red Body Front", "red Arm Front", "blue Head Front"], Shown(figure));
    }

    [Fact]
    public void Head_looks_back_while_the_body_stays()
    {
        AnimationClip look = new()
        {
            Name = "look",
            Length = 1,
            Tracks = [TestRig.Turn(TestRig.Neck, (0, 20))],
            Phases = [new Phase(0, Side.Front, 0, [], [])],
            Look = new HeadFacing(Side.Back, IsMirrored: true),
        };
        Figure figure = Make(TestRig.Make(look));
        // Layer 1 plays over a figure without a clip of its own, so the body and the arm keep
        // their front sprites.
        figure.Layers[1].Play(look);
        figure.Layers[1].Weight = 1;
        figure.Advance(1);
        figure.Advance(1);

        // With the head turned away, the second list of the draw order applies, which puts the
        // head behind the body.
        Assert.Equal(["red Head Back", "red Body Front", "red Arm Front"], Shown(figure));
        FigureBone head = figure.FindBone("Head")!;
        // A negative determinant means that the matrix mirrors, which a turn or a positive scale
        // can't do.
        Assert.True(head.ToFigure.GetDeterminant() < 0);

        // The head's facing is in world space, so a mirrored figure turns its neck the other way.
        var before = Vector2.Transform(new Vector2(0, 40), head.ToFigure);
        // The point at height 40 lies off the neck's joint at 30, so a neck turned the wrong way
        // would show in its X.
        figure.ScaleX = -1;
        head.Scale = new Vector2(1, -1);
        figure.Advance(0);
        var after = Vector2.Transform(new Vector2(0, 40), head.ToFigure);
        Assert.Equal(before.X, after.X, 0.001);
        Assert.True(head.ToFigure.GetDeterminant() < 0);
    }

    [Fact]
    public void Carrying_moves_the_arm_alone_and_yields_to_clips_that_need_it()
    {
        AnimationClip lean = TestRig.Clip("lean", Side.Front, TestRig.Turn(TestRig.Neck, (0, 10)));
        // Has a track for the arm only, so the neck keeps the 10 degrees of the clip below. Its
        // phase names order 2, "arm behind", which draws the arm before the body.
        AnimationClip carry = new()
        {
            Name = "carry",
            Length = 1,
            Tracks = [TestRig.Turn(TestRig.Arm, (0, 50))],
            Phases = [new Phase(0, Side.Front, 2, [], [])],
        };
        // SilentLayer 0 shuts out layer 0, although that still has its clip and a weight of 1. The
        // arm therefore goes to 80 and not to 50, and the body is drawn before the arm again.
        AnimationClip eat = new()
        {
            Name = "eat",
            Length = 1,
            Tracks = [TestRig.Turn(TestRig.Arm, (0, 80))],
            Phases = [new Phase(0, Side.Front, 0, [], [])],
            SilentLayer = 0,
        };
        Figure figure = Make(TestRig.Make(lean, carry, eat));
        figure.Play(lean);
        figure.Layers[0].Play(carry);
        figure.Layers[0].Weight = 1;
        figure.Advance(1);
        figure.Advance(1);
        Assert.Equal(50, figure.FindBone("Arm")!.Rotation, 0.01);
        Assert.Equal(10, figure.FindBone("Neck")!.Rotation, 0.01);
        Assert.Equal(["red Arm Front", "red Body Front", "red Head Front"], Shown(figure));

        figure.Play(eat);
        figure.Advance(1);
        Assert.Equal(80, figure.FindBone("Arm")!.Rotation, 0.01);
        Assert.Equal(["red Body Front", "red Arm Front", "red Head Front"], Shown(figure));
    }

    [Fact]
    public void Faces_and_tools_come_and_go_with_the_clip()
    {
        // Part 3 is the tool, here tied to the arm's bone. Because it is InHand, it disappears
        // once HasFullHands is set.
        var spoon = new Held(3, TestRig.Arm, new Attachment("spoon"), new Vector2(5, 10), 0, InHand: true);
        AnimationClip stir = new()
        {
            Name = "stir",
            Length = 2,
            Tracks = [],
            Phases = [new Phase(0, Side.Front, 0, [], [spoon]), new Phase(1, Side.Front, 0, [2], [])],
        };
        Figure figure = Make(TestRig.Make(stir));
        figure.Skin.Set(2, Side.Front, 2, new Attachment("laughing"));
        figure.Play(stir);
        Assert.Equal(["red Body Front", "red Arm Front", "red Head Front", "spoon"], Shown(figure));
        figure.HasFullHands = true;
        Assert.Equal(["red Body Front", "red Arm Front", "red Head Front"], Shown(figure));
        // At 1.5 s the second phase applies: it holds no spoon and asks for variant 2, for which
        // the skin now has a laughing head.
        figure.Advance(1.5f);
        Assert.Equal(["red Body Front", "red Arm Front", "laughing"], Shown(figure));
    }

    [Fact]
    public void Mood_shows_only_where_the_clip_has_no_face_of_its_own()
    {
        // The three phases are the three cases: no variant, variant 2 with a sprite in the skin,
        // and variant 5, "eyes asleep", without one. The mood "sad" finds its sprite under variant
        // 4, "eyes sad".
        AnimationClip talk = new()
        {
            Name = "talk",
            Length = 3,
            Tracks = [],
            Phases = [new Phase(0, Side.Front, 0, [], []), new Phase(1, Side.Front, 0, [2], []), new Phase(2, Side.Front, 0, [5], [])],
        };
        Figure figure = Make(TestRig.Make(talk));
        figure.Skin.Set(2, Side.Front, 2, new Attachment("laughing"));
        figure.Skin.Set(2, Side.Front, 4, new Attachment("sad"));
        figure.Play(talk);
        // The head comes last in the draw order when nothing is held, so the last name tells the
        // face.
        Assert.Equal("red Head Front", Shown(figure)[^1]);
        figure.Mood = "sad";
        Assert.Equal("sad", Shown(figure)[^1]);
        figure.Advance(1.5f);
        Assert.Equal("laughing", Shown(figure)[^1]);
        // Closed eyes say nothing, so the mouth stays sad.
        figure.Advance(1);
        Assert.Equal("sad", Shown(figure)[^1]);
    }

    [Fact]
    public void Short_figure_is_lifted_onto_the_seat()
    {
        AnimationClip sit = new()
        {
            Name = "sit",
            Length = 1,
            Tracks = [],
            Phases = [new Phase(0, Side.Front, 0, [], [])],
            Rest = 20,
        };
        Figure figure = Make(TestRig.Make(sit));
        // The lift of 20 - 10 = 10 units depends on the body's scale, so the scale is set before
        // Advance works out the bones.
        figure.FindBone("Body")!.Scale = new Vector2(0.5f);
        figure.Play(sit);
        figure.Advance(0);
        // The seat of the clip is 20 high; at half size it would otherwise end up at 10.
        Assert.Equal(20, Vector2.Transform(new Vector2(0, 20), figure.FindBone("Body")!.ToFigure).Y);
    }

    [Fact]
    public void Rig_and_skins_survive_a_file_round_trip()
    {
        var cup = new Held(3, -1, new Attachment("cup", "cup ink"), new Vector2(1, 2), 30, InHand: false);
        // Gives the properties telling values, so that one lost on the way would show.
        AnimationClip drink = new()
        {
            Name = "drink",
            Length = 2,
            IsLoop = true,
            Speed = 3,
            Rest = 4,
            SilentLayer = 0,
            Events = [new ClipEvent(0.5f, "slurp")],
            Look = new HeadFacing(Side.Back, IsMirrored: false),
            Tracks = [new Track(1, TrackKind.Move, [new ClipKey(0, 1, 2, Ease.InOut), new ClipKey(1, 3, 4)])],
            Phases = [new Phase(0, Side.Back, 1, [2, 3], [cup])],
        };
        Rig read = RigFile.ReadRig(RigFile.Write(TestRig.Make(drink)));
        AnimationClip clip = read.FindClip("drink")!;
        // Make builds new lists at each call, so this compares the contents and not the
        // references.
        Assert.Equal(read.Bones, TestRig.Make().Bones);
        Assert.Equal(read.Parts, TestRig.Make().Parts);
        // A SilentLayer of 0 must come back as 0: it names the first layer, whereas a clip that
        // leaves it unset silences none.
        Assert.Equal((3, 4, 0, drink.Look), (clip.Speed, clip.Rest, clip.SilentLayer, clip.Look));
        Assert.Equal(drink.Tracks[0].Keys, clip.Tracks[0].Keys);
        Assert.Equal(drink.Events, clip.Events);
        Assert.Equal(cup, clip.Phases[0].Holds[0]);

        // Skins come back in the order in which they were written, so index 1 is the blue one.
        Skin skin = RigFile.ReadSkins(RigFile.Write([TestRig.Skin("red"), TestRig.Skin("blue")]))[1];
        Assert.Equal(new Attachment("blue Arm Back"), skin.Find(TestRig.Arm, Side.Back));
        // Bytes that hold no rig have to end in this exception and not in an empty rig.
        Assert.Throws<InvalidDataException>(() => RigFile.ReadRig(new byte[8]));
    }
}
