/*
 * Starts a prepared household and looks at the navigation grid while people are being placed and
 * after they are there. One test takes its readings inside the VillagersReady event and compares
 * them with the finished state; the other draws random start places and expects a roof over them.
 */
using Game.Tests.Plans;
using Navigation;

namespace Game.Tests.WorldMap;

public sealed class StartPlacesTests
{
    [Fact]
    public void Furniture_and_walls_are_on_the_grid_before_anybody_is_placed()
    {
        // The local function fills these two from within the event, so the assertion compares that
        // moment with the grid after GoHome has returned.
        using var house = new Couple();
        int cost = 0, walls = 0;
        house.Crash();
        EventManager.Game.VillagersReady += Measure;
        house.GoHome();
        EventManager.Game.VillagersReady -= Measure;

        Assert.Equal((HvNode.Furnished, CountWalls()), (cost, walls));

        void Measure()
        {
            PlaceableInteractiveObject bed = FurnitureOnMapManager.Instance.GetAllFurniture()
                .First(static piece => piece.ObjectType == "AdultBedFurn");
            cost = HvGrid.Instance.NodeFromWorldPoint(new(bed.Middle, 0)).MovementPenalty;
            walls = CountWalls();
        }

        static int CountWalls() => HvGrid.Instance.FilterTiles(static cell => cell.IsInScenery).Count();
    }

    [Fact]
    public void People_begin_in_the_house()
    {
        using var house = new Couple();
        Assert.DoesNotContain(Enumerable.Range(0, 50), static _ => Shelter.IsUnderTheSky(HvGrid.Instance.GetRandomStart()!.WorldPosition));
    }
}
