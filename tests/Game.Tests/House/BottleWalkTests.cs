using Hearthvale.Weather;

namespace Game.Tests.House;

public sealed class BottleWalkTests : HouseKeeper
{
    [Fact]
    public void Each_bottle_brings_its_weather_before_anybody_speaks_of_it()
    {
        (string Bottle, EWeather Weather)[] bottles =
        [
            ("FogInABottle", EWeather.Foggy), ("SnowInABottle", EWeather.Snowing), ("RainInABottle", EWeather.Raining),
            ("SunInABottle", EWeather.Sunny),
        ];
        foreach ((string bottle, EWeather weather) in bottles)
        {
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + bottle);
            Player.WaitUntil(() => GameSave.IsServerInventoryItemAcquired(bottle));
            Player.Use(bottle, Ann);
            Hurry(() => Ann.GetCurrentThought().StartsWith("BehaviorSub-", StringComparison.Ordinal), 90, bottle);
            Assert.Equal(weather, WeatherManager.Current);
        }
    }
}
