using Game.Tests.House;
using Game.Tests.Plans;
using Hearthvale.Character;

namespace Game.Tests.Presentation.Sound;

public sealed class EverydaySoundsTests : IClassFixture<FurnishedHouse>
{
    private readonly FurnishedHouse _house;

    public EverydaySoundsTests(FurnishedHouse house)
    {
        _house = house;
        SoundController.SetSFXVolume(1);
    }

    [Fact]
    public void What_many_do_again_and_again_gets_quieter_and_rarer_until_they_rest()
    {
        ClipSound cry = ClipSound.Find("scream", isPerson: true, "", "Panic SW")!;
        List<float> volumes = [];
        for (int i = 0; i < 5 * 60; i++)
        {
            volumes.Add(Repetition.NextVolume(cry));
            _house.Game.Time.Advance(0.2);
        }

        Assert.Equal(1, volumes[0]);
        Assert.InRange(volumes[^100..].Count(volume => volume > 0), 1, 10);
        Assert.InRange(volumes[^100..].Max(), 0.1f, 0.5f);
        _house.Game.Time.Advance(120);
        Assert.Equal(1, Repetition.NextVolume(cry));
    }

    [Theory]
    [InlineData("ClockMantel", true)]
    [InlineData("ClockStopped", false)]
    public void A_clock_ticks_unless_it_has_stopped(string clock, bool ticks) =>
        Assert.Equal(ticks, FurnishedHouse.Take(clock).Owner.GetInChildren<SoundPlayer>() is not null);
}
