using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Tests.Plans;
using Hearthvale.House;
using Hearthvale.Weather;
using Navigation;
using TileMap;

namespace Game.Tests.House.Scene;

public sealed class WeatherOnThingsTests
{
    private static readonly DateTime s_noon = new(2026, 1, 8, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void Snow_lies_on_what_stands_outside_unless_it_is_hot_or_somebody_uses_it()
    {
        using var house = new LivingHouse(3, s_noon, ("Ann Park", VillagerGender.female, 30));
        RoomManager.BuildRoomCheat("Room8_BackDeck_HotTub");
        ObjectLook bin = LookOf<GarbageBinIntObject>(), table = LookOf<KitchenTableIntObject>();
        ObjectLook tub = World.FindAll<InteractiveObject>().Single(static thing => thing.identifier == "HotTub").Owner.Get<ObjectLook>()!;
        WeatherManager.WeatherCheat = EWeather.Snowing;
        house.Live(40);
        Assert.Equal((1, 0, 0), (SnowOn(bin), SnowOn(table), SnowOn(tub)));

        bin.Occupants = 1;
        Assert.Equal(0, SnowOn(bin));
        bin.Occupants = 0;
        house.Live(10);
        Assert.InRange(SnowOn(bin), 0.2f, 0.5f);

        WeatherManager.WeatherCheat = EWeather.Sunny;
        house.Live(40);
        Assert.Equal(0, SnowOn(bin));
    }

    [Fact]
    public void Rain_puts_out_the_fire_pit_until_somebody_comes()
    {
        using var house = new LivingHouse(3, s_noon, ("Ann Park", VillagerGender.female, 30));
        RoomManager.BuildRoomCheat("Room7_FrontDeck_Deluxe");
        house.Live(1);
        InteractiveObject pit = World.FindAll<InteractiveObject>().Single(static thing => thing.identifier == "FirePit");
        Assert.True(IsBurning());

        WeatherManager.WeatherCheat = EWeather.Raining;
        house.Live(1);
        Assert.False(IsBurning());
        LivingHouse.People[0].planObject = pit;
        house.Live(0.1);
        Assert.True(IsBurning());

        bool IsBurning()
        {
            bool isBurning = pit.props.Single()!.isActive;
            Assert.Equal(isBurning, pit.Owner.GetInChildren<LightSource>(includeInactive: true)!.Owner.ActiveInHierarchy);
            return isBurning;
        }
    }

    [Theory]
    [InlineData(12, EWeather.Sunny, false)]
    [InlineData(22, EWeather.Sunny, true)]
    [InlineData(22, EWeather.Raining, false)]
    public void Lanterns_on_the_lawn_burn_on_dry_nights(int hour, EWeather weather, bool isBurning)
    {
        using var house = new LivingHouse(3, s_noon.Date.AddHours(hour), ("Ann Park", VillagerGender.female, 30));
        PlaceableInteractiveObject lanterns = FurnitureOnMapManager.Instance.Create("RusticLanterns")!;
        lanterns.SetPosition(new Vector3(1000, 850, 0));
        WeatherManager.WeatherCheat = weather;
        house.Live(1);
        Assert.Equal(isBurning, lanterns.PropIsActive("LampLight"));
    }

    [Theory]
    [InlineData("RusticLanterns")]
    [InlineData("DeluxeRoomBed")]
    public void Lights_of_the_night_shine_on_after_a_time_warp(string item)
    {
        using var house = new LivingHouse(3, s_noon.Date.AddHours(22), ("Ann Park", VillagerGender.female, 30));
        PlaceableInteractiveObject lights = FurnitureOnMapManager.Instance.Create(item)!;
        lights.SetPosition(new Vector3(1000, 850, 0));
        WeatherManager.WeatherCheat = EWeather.Sunny;
        house.Live(0.1);
        GameController.TimeWarp(asCheat: true, cheatTime: 1);
        house.Live(0.1);
        Assert.True(lights.PropIsActive("LampLight"));
    }

    [Fact]
    public void No_snow_lies_on_what_is_built_in_beside_a_wall()
    {
        using var house = new LivingHouse(3, s_noon, ("Ann Park", VillagerGender.female, 30));
        InteractiveObject mortar = RoomManager.instance!.GetRoom("Kitchen", isSilent: false)!.GetInteractiveObject("KitchenMortarNPestle")!;
        Assert.False(mortar.Owner.Get<ObjectLook>()!.IsOutside);
    }

    [Fact]
    public void Snow_lies_on_what_stands_on_a_path()
    {
        using var house = new LivingHouse(3, s_noon, ("Ann Park", VillagerGender.female, 30));
        RoomManager.BuildRoomCheat("Room9_Path_Cobble");
        house.Live(1);
        HvNode? path = HvGrid.Instance.FindNearestNodeAt(
            LivingHouse.People[0].Position, static node => node.IsWalkable && node.Floor.Material is FMapMaterial.Rock, 250);
        Assert.True(Shelter.IsUnderTheSky(path!.WorldPosition));
    }

    [Fact]
    public void No_snow_lies_below_a_roof()
    {
        Assert.Equal([true, true], SnowyParts(SnowLayer.Caps));
        Assert.Equal([true, false], SnowyParts(SnowLayer.Roof));

        // A roof and a table, each ten pixels high and five wide.
        static bool[] SnowyParts(SnowLayer layer)
        {
            const int Width = 5, Part = 10 * Width * 4;
            byte[] pixels = [.. Enumerable.Repeat<byte>(255, Part), .. new byte[Part], .. Enumerable.Repeat<byte>(255, Part)];
            layer.Paint(pixels, Width, scale: 1);
            return [pixels.Take(Part).Any(IsSet), pixels.Skip(2 * Part).Any(IsSet)];
        }

        static bool IsSet(byte value) => value > 0;
    }

    [Theory]
    [InlineData(1460, 1900, true)] // on the meadow
    [InlineData(1728, 1680, false)] // on the office's wall, behind which is grass
    public void Lightning_and_fireflies_keep_to_the_grass_that_is_seen(float x, float y, bool isSeen)
    {
        using var house = new LivingHouse(3, s_noon, ("Ann Park", VillagerGender.female, 30));
        house.Live(0.1);
        var meadow = (Meadow)new SceneObject("Meadow").Add(new Meadow { _camera = Camera.Main! });
        Camera.Main!.OrthographicSize = 4;
        Camera.Main.Transform.Position = new Vector3(x, y, 0);
        Assert.Equal(isSeen, meadow.Find() is not null);
    }

    private static ObjectLook LookOf<T>() where T : InteractiveObject => World.Find<T>()!.Owner.Get<ObjectLook>()!;

    private static float SnowOn(ObjectLook look) => ((SnowyRenderer)look.Whole).Amount();

    private sealed class Meadow : WeatherEffect
    {
        public Vector2? Find() => FindMeadow();
    }
}
