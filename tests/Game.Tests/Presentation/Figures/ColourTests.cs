using Engine;
using Engine.Drawing;
using Engine.Rigs;
using Hearthvale.Character;
using Newtonsoft.Json;
using Tessel.TextureTools;

namespace Game.Tests.Presentation.Figures;

public class ColourTests
{
    [Theory]
    [InlineData(0, 0.125f, 0.125f, 0)]
    [InlineData(0.0078125f, 0.125f, 0.125f, 0)]
    [InlineData(0.0234375f, 0.125f, 0.375f, 0.125f)]
    [InlineData(0.3f, 0.375f, 0.625f, 0.1875f)]
    [InlineData(0.7f, 0.625f, 0.875f, 0.8125f)]
    [InlineData(1, 1.125f, 1.125f, 0)]
    public void Skin_tone_lies_between_two_rows(float tone, float first, float second, float blend)
    {
        var skin = new GradientMapBlendedAssign();
        skin.SetColorTo(tone);
        Assert.Equal((first, second, blend), skin.Coordinates);
    }

    [Fact]
    public void Gradients_have_the_right_V_coordinate_in_the_strip()
    {
        var set = new GradientSet([.. Enumerable.Repeat(new[] { Colour.Black, Colour.White }, 8)]);
        Assert.Equal((8, 0.0625f, 0.9375f), (set.Count, set.GetVCoord(0), set.GetVCoord(7)));
        Assert.Contains("id of 8 given, max alloud 7", Assert.Throws<ArgumentOutOfRangeException>(() => set.GetVCoord(8)).Message);
        Assert.Equal(0, new GradientSet((GradientStrip?)null).Count);
    }

    [Fact]
    public void Coat_patterns_are_packed_three_to_a_sheet()
    {
        var coats = new PetCoatContainer([new Skin[3], new Skin[3]], tailPadding: 1);
        Assert.Equal(5, coats.Count);
        Assert.Equal(1, coats.GetCoatTexAndChannel(4).Channel);
        Assert.Throws<ArgumentOutOfRangeException>(() => coats.GetCoatTexAndChannel(5));
    }

    [Fact]
    public void Voices_are_read_and_written_whole()
    {
        PeepSoundContainer voice =
            JsonConvert.DeserializeObject<PeepSoundContainer>("""{"Sounds":[{"Key":"Call","ClipNames":["Meow","Mew"]}]}""")!;
        Assert.True(voice.TryGetRandomClipForKey("Call", out string? clip) && clip is "Meow" or "Mew");
        Assert.False(voice.TryGetRandomClipForKey("Bark", out clip) || clip != "");
        Assert.Equal(
            ["Meow", "Mew"],
            JsonConvert.DeserializeObject<PeepSoundContainer>(JsonConvert.SerializeObject(voice))!.GetClipsForKey("Call"));
    }
}
