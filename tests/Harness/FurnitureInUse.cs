using Hearthvale.Weather;

namespace Harness;

/// <summary>Prepares furniture for those who are put on it.</summary>
public static class FurnitureInUse
{
    /// <summary>Sets a table, so that people sit down at once instead of cooking first, and ends the rain, in which they leave.</summary>
    public static void Prepare(PlaceableInteractiveObject piece)
    {
        WeatherManager.WeatherCheat = EWeather.Sunny;
        foreach (Prop? prop in piece.props)
            if (prop is { id: "PatioDrinks" or "MealRectTable" or "MealOvalTable" or "MealMarbleTable" })
                piece.ActivateProp(prop.id);
    }
}
