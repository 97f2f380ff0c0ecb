public enum EWeather
{
    None = -1,
    Sunny = 0,
    Cloudy = 1,
    Raining = 2,
    Stormy = 3,
    Foggy = 4,
    Snowing = 5,
    NumberOf = 6,
}
