using System.Numerics;
using Engine.Drawing;
using Engine.Window;
using Harness;
using Hearthvale.GardenAndLawn;

namespace Measures;

/// <summary>Finishing a room, and what the gardens add to a picture of the full house.</summary>
internal static class BuildingMeasures
{
    private static readonly string[] s_gardens = ["Garden10_NE", "Garden11_E", "Garden12_W", "Garden13_NW"];

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        using GameWindow window = GameWindow.Open(new GameOptions { Width = 1280, Height = 720 }, out string problem)
            ?? throw new InvalidOperationException(problem);
        TexturePages.IsImmediate = true;
        HouseholdMeasures.Enter(game);
        RoomManager.BuildAllRoomsCheat();
        game.Play(1);
        RoomManager rooms = RoomManager.instance!;
        // After the first picture, the window makes room on the graphics card for a full house.
        for (int i = 0; i < 2; i++)
            window.Draw(1);

        // The yardstick takes 1.1 ms, so 90 of it are 100 ms. Each room is new to the game, so the worst one counts.
        string[] variants = ["Room6_SE_Outside_Bath", "Room5_NW_RoundUpgrade", "Room4_SW_Bath", "Room1_EastBathroomUpgrade"];
        yield return ("the frame that finishes a room / sorting 20,000 numbers", variants.Max(Finish) / Yardstick.SecondsToSort(), 50);

        CameraController camera = CameraController.instance!;
        camera.Enabled = false;
        camera.mainCamera.OrthographicSize = 750;
        camera.cameraTransform.Position = new Vector3(1380, 1400, 0);
        foreach (string kind in (string[])["Lawn", "Flower"])
        {
            foreach (string garden in s_gardens)
                rooms.TurnRoomOn($"{garden}_{kind}", noWorkers: true);
            LawnAndGardenManager.GetActiveLawns().ForEach(lawn => lawn.SetLawnAsLong());
            LawnAndGardenManager.SetWaterLevel(200_000);
            game.Play(9);
            SpriteRenderer[] plants =
                [.. Engine.World.FindAll<YardPlot>().SelectMany(plot => plot.Owner.GetAllInChildren<SpriteRenderer>())];
            yield return ($"the full house with four grown gardens ({kind}) / without their plants",
                Yardstick.Ratio(() => Draw(plants, isShown: true), () => Draw(plants, isShown: false)), 1.1);
        }

        double Finish(string id)
        {
            rooms.TurnRoomOn(id, noWorkers: false);
            game.Play(2);
            Yardstick.TidyUp();
            return Yardstick.Seconds(() =>
            {
                rooms.GetRoom(id, isSilent: false)!.FinishConstruction(removeWorkers: false);
                game.Tick();
            });
        }

        void Draw(SpriteRenderer[] plants, bool isShown)
        {
            Array.ForEach(plants, plant => plant.Enabled = isShown);
            window.Capture();
        }
    }
}
