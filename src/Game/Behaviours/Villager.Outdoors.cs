/*
 * Covers what villagers do outdoors: fleeing rain, lying down, sunbathing and eating at the picnic
 * table. The seat methods first try to claim a place, then choose a plan from planObject, planSeat
 * and the side the piece faces. A failed claim can still return a piece, which tells "all taken"
 * from "none there".
 */
using Engine;
using Navigation;
using TileMap;

public partial class Villager
{
    internal static void ToggleProp(string prop)
    {
        // Only raises the event for the opposite state; the prop itself is not changed here.
        if (House.PropIsActive(prop))
            EventManager.Game.OnPropDeactivate(prop);
        else
            EventManager.Game.OnPropActivate(prop);
    }

    internal void GetOutOfRain()
    {
        // A position without a grid node counts as not being on grass, so the villager gives up
        // there too.
        if (!IsWet() || HvGrid.Instance.NodeFromWorldPoint(Position)?.TileData.Material != FMapMaterial.Grass)
            GiveUp();
        else if (HasRoom("Room6_BasicUpgrade") && RandomController.Chance(19))
            Insert("Sub-GettingOutOfRain-0");
        else if (HasRoom("Room5_BasicUpgrade") && RandomController.Chance(49))
            Insert("GoToRoom5BR_12oClock_Run");
        else
            Insert("GoToRoomHallwayEntrance_Run");
    }

    /// <summary>On any piece of a kind; where all are taken, the person is sorry.</summary>
    internal void LieDown(string type, Func<int, string> planOfSeat)
    {
        if (TakeSeat(type, out PlaceableInteractiveObject? piece))
        {
            Append(planOfSeat(planSeat));
            return;
        }

        UseOrGiveUp(piece);
        if (planObject is not null)
            Append("NoChairsLeft");
    }

    internal void LieOnChaise()
    {
        // A claimed chaise adds no plan here; the running plan simply goes on.
        if (TakeSeat("Chaise", out PlaceableInteractiveObject? chaise, findNearest: true))
            return;
        if (chaise != null)
            StartPlan("Sub-SunbathFail");
        UseOrGiveUp(chaise);
    }

    internal void SunBathe()
    {
        if (!TakeSeat("Chaise", out PlaceableInteractiveObject? chaise, findNearest: true))
        {
            // Without any chaise the earlier planObject is kept.
            planObject = chaise ?? planObject;
            Append(chaise == null ? "Sub-SunbathFail2" : "Sub-SunbathFail");
        }
        else if (WeatherManager.Current == EWeather.Sunny && IsUnderTheSky(chaise!))
        {
            Append(chaise!.facingDirection == "SE" ? "SunBathing-SE" : "SunBathing-SW");
        }
    }

    internal void EatAtPicnicTable()
    {
        // A table already chosen is only searched for this villager's slot, and a negative answer
        // leaves planSeat as it was. Otherwise a table with the PicnicMeal prop is looked for.
        if (planObject.Ref() is { } table)
            planSeat = FurnitureOnMapManager.Instance.FindPeepSlot(table, this) is >= 0 and int seat ? seat : planSeat;
        else if (!FurnitureOnMapManager.Instance.LinkPeepToFurniture(
            "PicnicTable", this, out PlaceableInteractiveObject? found, out _, propActive: "PicnicMeal"))
            UseOrGiveUp(found);
        else
            planObject = found;
        if (planObject is null)
            return;
        // The comparison below pairs side and seat: facing SE with seat 0 or 1 gives plan 1, as
        // does another side with seat 2. Facing SE with seat 2 gives plan 2.
        if (planSeat < 0)
            Append("NoChairsLeft");
        else
            Append(PlanObjectFaces("SE") == planSeat is 0 or 1 ? "Sub-EatAtPicnicTable-1" : "Sub-EatAtPicnicTable-2");
    }

    private static bool IsUnderTheSky(InteractiveObject piece) =>
        HvGrid.Instance.NodeFromWorldPoint(piece.Transform.Position)?.TileData.Material is FMapMaterial.Deck or FMapMaterial.Grass or FMapMaterial.Lawn;
}
