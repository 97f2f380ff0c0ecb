using Engine.Rigs;
using Hearthvale.Character;

namespace Game.Tests.Presentation.Figures;

public class ActionTableTests
{
    private static readonly PeepAnimationActions s_persons = new(
        [.. new[] { "idle1_front", "FallAsleep", "Sit In Chair SW", "Lie SW", "Lie SE", "Jump", "SitNW", "Twirl_CW" }.Select(Clip)]);

    private static readonly PetAnimationActions s_pets = new([.. new[] { "Idle SW", "Eat SW", "Walk NW" }.Select(Clip)]);

    private static AnimationClip Clip(string name) => new() { Name = name, Length = name.Length, Tracks = [], Phases = [] };

    // Mirrored ids follow the eight clips, in the order of the clips that have one.
    [Theory]
    [InlineData("Jump", BodyDirection.NorthEast, 5)]
    [InlineData("Dizzy", BodyDirection.SouthWest, 1)]
    [InlineData("Sit In Chair", BodyDirection.SouthWest, 2)]
    [InlineData("Sit In Chair", BodyDirection.NorthWest, 2)]
    [InlineData("Sit In Chair", BodyDirection.NorthEast, 9)]
    [InlineData("Sit In Chair NE", BodyDirection.SouthWest, 9)]
    [InlineData("Lie SE", BodyDirection.SouthWest, 10)]
    [InlineData("Sit NE", BodyDirection.SouthWest, 11)]
    [InlineData("Twirl CCW", BodyDirection.SouthWest, 12)]
    [InlineData("Fly", BodyDirection.SouthWest, 0, true)]
    public void Persons_play_the_clip_that_best_matches_the_action_name(
        string name,
        BodyDirection facing,
        int id,
        bool isMissing = false) =>
        Assert.Equal((id, isMissing), s_persons.NameToActionId(name, facing));

    [Theory]
    [InlineData("SwingArm", BodyDirection.NorthWest, "SwingArm")]
    [InlineData("SwingArm", BodyDirection.NorthEast, "SwingArmNE")]
    [InlineData("Bend", BodyDirection.SouthEast, "BendE")]
    public void Persons_keep_their_facing_with_plain_names(string name, BodyDirection facing, string played)
    {
        PeepAnimationActions actions = new([Clip("SwingArm"), Clip("Bend")]);
        Assert.Equal(actions.NamesesToIdsMap[played], actions.NameToActionId(name, facing).Id);
    }

    [Theory]
    [InlineData("Eat", BodyDirection.NorthWest, 1)]
    [InlineData("Eat", BodyDirection.NorthEast, 4)]
    [InlineData("Walk NE", BodyDirection.SouthWest, 5)]
    [InlineData("Dizzy", BodyDirection.SouthEast, 0, true)]
    public void Pets_play_the_clip_that_best_matches_the_action_name(string name, BodyDirection facing, int id, bool isMissing = false) =>
        Assert.Equal((id, isMissing), s_pets.NameToActionId(name, facing));

    [Fact]
    public void Only_drawn_clips_have_a_length() =>
        Assert.Equal((4f, 0f), (s_persons.GetAnimationClipLength("Jump"), s_persons.GetAnimationClipLength("Sit In Chair SE")));
}
