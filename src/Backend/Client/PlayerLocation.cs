namespace Backend;

public sealed record PlayerLocation(string CountryCode, double Latitude, double Longitude);
