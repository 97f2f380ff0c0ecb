using System.Numerics;
using Engine.Drawing;
using Harness;
using Navigation;
using TileMap;

namespace Measures;

/// <summary>
/// A frame of the game's logic with everything that a house can hold. The yardstick takes about 1.1 ms on a quiet machine.
/// </summary>
internal static class FrameMeasures
{
    private const int Persons = 20, Furniture = 60, Pickups = 100;

    /// <summary>One frame is too short to be timed.</summary>
    private const int Frames = 30;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        string[] items = Enter(game);
        Furnish(items, Furniture);
        double frame = Frame(game);
        yield return ($"a frame of {Persons} persons, all pets, builders and {Pickups} pickups / sorting 20,000 numbers", frame, 1.1);

        Furnish(items, 3 * Furniture);
        double furnished = Frame(game);
        yield return ("the same with four times the furniture / without", furnished / frame, 4.4);

        yield return ("where a held bed would come down in the furnished house / sorting 20,000 numbers", HeldBed(), 0.2);

        yield return ("which thing one sees at a point of the furnished house / sorting 20,000 numbers", ThingSeen(), 0.3);

        VillagerManager household = VillagerManager.Instance;
        for (int i = 0; i < 3 * Persons; i++)
            household.AddVillager(household.CreateVillager("", VillagerGender.none, 20 + i % 30));
        yield return ("the same with four times the persons / without", Frame(game) / furnished, 4.4);
    }

    private static double Frame(HeadlessGame game)
    {
        game.Play(10);
        Yardstick.WarmUp(Play);
        return Yardstick.Ratio(Play, Yardstick.SortNumbers) / Frames;

        void Play()
        {
            for (int i = 0; i < Frames; i++)
                game.Tick();
        }
    }

    /// <summary>Looks for free ground at each piece of furniture, as in every frame in which the player holds a bed there.</summary>
    private static double HeldBed()
    {
        PlaceableInteractiveObject[] placed = [.. FurnitureOnMapManager.Instance.GetAllFurniture()];
        PlaceableInteractiveObject bed = FurnitureOnMapManager.Instance.Create("BedOakDouble")!;
        double ratio = Yardstick.Ratio(Search, Yardstick.SortNumbers) / placed.Length;
        Engine.EngineObject.DestroyNow(bed.Owner);
        return ratio;

        void Search()
        {
            foreach (PlaceableInteractiveObject piece in placed)
            {
                bed.SetPosition(piece.Transform.Position);
                new PlaceSearch(bed, bed.ContentAdder!).FindHere();
            }
        }
    }

    /// <summary>Asks at each piece of furniture, as in every frame in which the player holds somebody there.</summary>
    private static double ThingSeen()
    {
        Vector2[] points = [.. FurnitureOnMapManager.Instance.GetAllFurniture().Select(static piece => piece.MiddleInView)];
        return Yardstick.Ratio(Look, Yardstick.SortNumbers) / points.Length;

        void Look()
        {
            foreach (Vector2 point in points)
                ThingInSight.At(Camera.Main!, point);
        }
    }

    /// <returns>The items that a new household has.</returns>
    private static string[] Enter(HeadlessGame game)
    {
        game.StartToMenu();
        for (int i = 0; i < Persons; i++)
            Residents.Add($"Person{i} Measured", i % 2 == 0 ? VillagerGender.female : VillagerGender.male, 20 + i);
        foreach ((PetType type, string breed) in s_pets)
            GameSave.Pets.SetObject(new PetSave(type, breed));
        Residents.SkipOpening();
        game.EnterHouse();
        game.Play(3);
        string[] items = [.. FurnitureOnMapManager.Instance.GetUniqueFurnIds()];
        RoomManager.BuildAllRoomsCheat();
        RoomManager.SendBuildersCheat("Room6_SE_Outside_Bath");
        while (CollectiblesManager.Pickups.Count < Pickups)
        {
            CollectiblesManager.SpawnTrash("Weed", FMapMaterial.Grass);
            CollectiblesManager.SpawnRandomCollectibleCheat();
        }

        game.Play(3);
        VillagerManager household = VillagerManager.Instance;
        if (household.villagers.Count != Persons || household.Pets.Count != s_pets.Length || household.GetConstructionWorkerCount() == 0)
            throw new InvalidOperationException("The house isn't full, so its time says nothing.");
        return items;
    }

    private static void Furnish(string[] items, int count)
    {
        int wanted = FurnitureOnMapManager.Instance.NumberOfItemsPlaced() + count;
        for (int i = 0; FurnitureOnMapManager.Instance.NumberOfItemsPlaced() < wanted; i++)
        {
            string item = items[i % items.Length];
            GameSave.AddServerItemToClient(
                new ServerInventoryItem { ItemId = item, ItemInstanceId = Guid.NewGuid().ToString("N"), RemainingUses = 1 });
            PlaceableInteractiveObject piece = FurnitureOnMapManager.Instance.Create(item)!;
            piece.SetPosition(HvGrid.Instance.GetRandomSpawnPoint(FMapMaterial.Interior)!.WorldPosition);
            if (!FurnitureOnMapManager.Instance.AddToMap(piece))
                Engine.EngineObject.DestroyNow(piece.Owner);
        }
    }

    private static readonly (PetType Type, string Breed)[] s_pets =
    [
        (PetType.Cat, "Tabby"), (PetType.Dog, "Terrier"), (PetType.Turtle, "BoxTurtle"), (PetType.Horse, "Pony"),
        (PetType.Rodent, "Mouse"), (PetType.Arachnid, "Tarantula"), (PetType.Bird, "Parakeet"), (PetType.Axolotl, "PondAxolotl"),
    ];
}
