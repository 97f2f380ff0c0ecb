using Engine;
using Hearthvale.Character;

/// <summary>The houses as scenes: everything in them is made from content.</summary>
public static class HouseScenes
{
    public static void Register()
    {
        FurnitureTemplates.Register();
        InventoryItemUI.Register();
        FamilyTripTravelControl.Register();
        Scenes.Register(GameSceneNames.House, static () => new SceneMaker("house").Make<HouseManager>());
        Scenes.Register(GameSceneNames.Resort, static () => new SceneMaker("resort").Make<ResortManager>());
    }

    /// <summary>Preloads the main house's design and its persons' figures, so that it opens faster.</summary>
    public static void ReadAhead()
    {
        SceneCatalog.ReadAhead("house");
        FigureLibrary.ReadAhead();
        CodeWarmUp.Begin();
    }
}
