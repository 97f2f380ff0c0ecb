using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Tests.Plans;

namespace Game.Tests.House;

/// <summary>The main house with its first furniture, and somebody to use it.</summary>
public sealed class FurnishedHouse() : LivingHouse(
    11,
    new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc),
    ("Ann Park", VillagerGender.female, 30),
    ("Tom Park", VillagerGender.male, 32))
{
    public static FurnitureOnMapManager Furniture => FurnitureOnMapManager.Instance;

    /// <summary>Takes a piece out of the inventory, as often as a test wants.</summary>
    public static PlaceableInteractiveObject Take(string item)
    {
        GameSave.AddServerItemToClient(
            new ServerInventoryItem { ItemId = item, ItemInstanceId = Guid.NewGuid().ToString("N"), RemainingUses = 1 });
        return Furniture.Create(item)!;
    }

    /// <summary>Lifts a piece, carries it to a place and lets go.</summary>
    public static void Drop(PlaceableInteractiveObject piece, Vector2 place)
    {
        InventoryBar.IsDecorating = true;
        GameInputControl hand = new SceneObject("Hand").Add<GameInputControl>();
        piece.CanDrag(hand);
        if (Furniture.GetAllFurniture().Contains(piece))
            Furniture.RemoveFromTypeLists(piece);
        piece.SetPosition(new Vector3(place, 0));
        piece.StopDrag();
        InventoryBar.IsDecorating = false;
        EngineObject.DestroyNow(hand.Owner);
    }

    /// <summary>Lifts a piece and holds it over a point of the world.</summary>
    /// <returns>Whether it is outlined in green.</returns>
    public bool Hold(PlaceableInteractiveObject piece, Vector2 pointer)
    {
        piece.CanDrag(new SceneObject("Hand").Add<GameInputControl>());
        CameraController.instance!.cameraTransform.Position = new Vector3(pointer, 0);
        Input.Push(InputEvent.Moved(CameraController.GetMainCamera()!.WorldToScreen(pointer)));
        Live(0.1);
        piece.moveToMouse();
        SpriteRenderer outlined = piece.Owner.GetAllInChildren<SpriteRenderer>().First(static part => part.Outline is not null);
        return outlined.Outline!.Colour == new Colour(0, 1, 0);
    }
}
