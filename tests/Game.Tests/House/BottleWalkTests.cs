using Hearthvale.Weather;

namespace Game.Tests.House;

public sealed class BottleWalkTests : HouseKeeper
{
    [Fact]
    public void Each_bottle_brings_its_weather()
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
            Hurry(() => WeatherManager.Current == weather, 90, bottle);
        }
    }
}
