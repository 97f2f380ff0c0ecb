using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Tests.Plans;

namespace Game.Tests.Presentation.Sound;

public sealed class HouseSoundsTests
{
    [Fact]
    public void A_living_house_is_heard_and_every_sound_comes_to_its_end()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 15, 0, 0, DateTimeKind.Utc),
            ("Ann Park", VillagerGender.female, 30), ("Tom Park", VillagerGender.male, 40), ("Lea Park", VillagerGender.female, 10),
            ("Ida Park", VillagerGender.female, 61), ("Ben Park", VillagerGender.male, 24), ("Mia Park", VillagerGender.female, 6));
        house.Complaints.Clear();
        SoundController.SetSFXVolume(1);
        CameraController.instance!.Enabled = false;
        CameraController.instance.cameraTransform.Position = new Vector3(1400, 1300, 0);
        Camera.Main!.OrthographicSize = 1400;

        List<SoundSource> sources = World.FindAll<SoundSource>(includeInactive: true);
        // The garden's loop has begun while the house faded in.
        HashSet<string> heard = [.. sources.Where(source => source.Playing).Select(source => source.soundInfo!.EffectCollection)];
        foreach (SoundSource source in sources)
            source.AudioStarted += (_, info) => heard.Add(info.EffectCollection);
        // The sounds of a meal must not depend on whether somebody happens to cook.
        LivingHouse.People[0].Hunger = 80;
        LivingHouse.People[0].StartPlan("PreparingAMeal");
        for (int i = 0; i < 10 * 60; i++)
        {
            house.Live(1);
            Assert.InRange(sources.Count(source => source.Playing), 0, 16);
        }

        Assert.All(["GardenDay", "StepWood", "Eating", "DoorClose", "FridgeOpen"], sound => Assert.Contains(sound, heard));
        Assert.Equal("", string.Join('\n', house.Complaints));
    }
}
