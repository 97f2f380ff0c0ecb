using System.Numerics;
using Engine;
using Hearthvale.Weather;

namespace Harness;

/// <summary>Puts furniture on the meadow for those who are to use it.</summary>
public static class FurnitureInUse
{
    private static readonly Vector2 s_meadow = new(1460, 1900);

    /// <summary>Takes a new piece to the meadow. It isn't on the map yet, so it can still be moved.</summary>
    public static PlaceableInteractiveObject Take(string item, string facing = "SE")
    {
        GameSave.AddServerItemToClient(
            new ServerInventoryItem { ItemId = item, ItemInstanceId = Guid.NewGuid().ToString("N"), RemainingUses = 1 });
        PlaceableInteractiveObject piece = FurnitureOnMapManager.Instance.Create(item)!;
        piece.SetPosition(new Vector3(s_meadow, 0));
        piece.RotateTo(facing);
        return piece;
    }

    /// <summary>Puts a piece down where it is.</summary>
    /// <remarks>Tables are set, so that people sit down at once instead of cooking first. The rain ends, in which they leave.</remarks>
    public static PlaceableInteractiveObject Put(PlaceableInteractiveObject piece)
    {
        piece.firstDrop = false;
        FurnitureOnMapManager.Instance.AddToMap(piece);
        WeatherManager.WeatherCheat = EWeather.Sunny;
        foreach (Prop? prop in piece.props)
            if (prop is { id: "PatioDrinks" or "MealRectTable" or "MealOvalTable" or "MealMarbleTable" })
                piece.ActivateProp(prop.id);
        return piece;
    }

    public static void Remove(PlaceableInteractiveObject piece)
    {
        FurnitureOnMapManager.Instance.RemoveFromTypeLists(piece);
        piece.ContentAdder.Ref()?.RemoveFromMap();
        EngineObject.DestroyNow(piece.Owner);
    }

    public static void RemoveAll()
    {
        foreach (PlaceableInteractiveObject piece in FurnitureOnMapManager.Instance.GetAllFurniture().ToArray())
            Remove(piece);
    }

    /// <summary>World units from somebody to the ground that a thing covers.</summary>
    public static float Distance(AbstractVillager user, InteractiveObject thing)
    {
        Vector2 place = user.Position.AsVector2();
        return thing.Owner.Get<Standing>() is { } standing
            ? Vector2.Distance(standing.Ground.Nearest(place), place)
            : float.PositiveInfinity;
    }
}
