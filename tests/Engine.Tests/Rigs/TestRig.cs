/*
 * Builds the rig, clips, skins and sprites that the figure tests share. Make puts the clips from
 * Clip and Turn into a rig, and Skin gives its parts attachments whose names Sprite turns into
 * tiny images. Names such as "red Arm Front" tell skin, part and side, so a test can read from
 * them what was drawn.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Rigs;

namespace Engine.Tests.Rigs;

/// <summary>A figure of four sticks: a body with an arm, and a neck with a head. Its joints lie at heights 10, 20 and 30.</summary>
internal static class TestRig
{
    /// <summary>
    /// These are indices of bones. Parts have their own numbers: 0 and 1 agree, but part 2 is the
    /// head and part 3 the tool.
    /// </summary>
    public const int Body = 0, Arm = 1, Neck = 2, Head = 3;

    private static readonly string[] s_names = ["Body", "Arm", "Neck", "Head"];

    public static Rig Make(params AnimationClip[] clips) => new()
    {
        Name = "Stick",
        Bones =
        [
            new Bone("Body", -1, new Vector2(0, 10), new Vector2(0, 10)),
            new Bone("Arm", Body, new Vector2(5, 20), new Vector2(-5, 20)),
            new Bone("Neck", Body, new Vector2(0, 30), new Vector2(0, 30)),
            new Bone("Head", Neck, new Vector2(0, 30), new Vector2(0, 30), Axis: 90),
        ],
        Slots = ["Trunk", "Face"],
        Parts =
        [
            new Part("Body", 0, Body, Paint.Skin),
            new Part("Arm", 0, Arm),
            new Part("Head", 1, Head, Paint.Hair),
            new Part("Tool", 0, -1),
        ],
        Variants = ["", "blink", "laugh", "old", "eyes sad", "eyes asleep"],
        Orders = [OrderOf("front", Body, Arm), OrderOf("back", Arm, Body), OrderOf("arm behind", Arm, Body)],
        Layers = ["Carrying", "Looking"],
        HeadBone = Head,
        BackMirrorsPose = true,
        Clips = clips,
    };

    /// <summary>
    /// The side's number also picks the draw order, so it has to match the places of "front" and
    /// "back" in Orders.
    /// </summary>
    public static AnimationClip Clip(string name, Side side, params Track[] tracks) => new()
    {
        Name = name,
        Length = 1,
        IsLoop = true,
        Tracks = tracks,
        Phases = [new Phase(0, side, (int)side, [], [])],
    };

    public static Track Turn(int bone, params (float Time, float Degrees)[] keys) =>
        new(bone, TrackKind.Turn, Array.ConvertAll(keys, key => new ClipKey(key.Time, key.Degrees)));

    /// <summary>Shows one square for every part; the sprites are named after the skin and the part.</summary>
    public static Skin Skin(string name)
    {
        // Stops before part 3: the tool gets its attachment from a clip's phase. Part 2 needs its
        // own name, as s_names[2] is the neck.
        var skin = new Skin(name);
        for (int part = 0; part < 3; part++)
            foreach (Side side in Enum.GetValues<Side>())
                skin.Set(part, side, 0, new Attachment($"{name} {(part == 2 ? "Head" : s_names[part])} {side}"));
        return skin;
    }

    /// <summary>
    /// 2 × 2 pixels of 4 bytes make the 16 bytes. The type needs its full name because this method
    /// hides it.
    /// </summary>
    public static Sprite Sprite(string name) => Engine.Drawing.Sprite.FromPixels(name, 2, 2, new byte[16], pivot: new Vector2(0.5f, 0.5f));

    /// <summary>
    /// The first list draws the head after the body and the arm, the second before them, for a head
    /// that looks away.
    /// </summary>
    private static DrawOrder OrderOf(string name, int first, int second) =>
        new(name, [new Run([first, second], 0), new Run([2, 3], 0.5f)], [new Run([2], 0), new Run([first, second, 3], 0)]);
}
