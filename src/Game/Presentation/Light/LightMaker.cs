using System.Numerics;
using Engine;

namespace Hearthvale.House;

/// <summary>Creates the lights defined in designs.</summary>
internal static class LightMaker
{
    /// <summary>Harder than that of other lamps: walls and corners are bright, too.</summary>
    private const float RoomHardness = 0.8f;

    /// <param name="lamps">The parent for the lights, which outlives the rooms.</param>
    public static void Add(Room room, RoomDesign design, Transform lamps)
    {
        foreach (LightDesign light in design.Lights)
        {
            LightSource source = Make(light, lamps);
            source._switch = LightSourceManager.StringToSwitchValue(light.Prop);
            source._roomRequirements = [room];
            source._hardness = RoomHardness;
        }
    }

    /// <param name="thing">A movable lamp.</param>
    public static void Add(LightDesign light, Transform thing)
    {
        LightSource source = Make(light, thing);
        source._isMovable = true;
        source.Owner.Add(new LampGlow { Light = source, Colour = Engine.Colour.Parse(light.Colour), IsSelfLit = true });
    }

    private static LightSource Make(LightDesign light, Transform parent)
    {
        var owner = new SceneObject("Light", parent);
        owner.Transform.LocalPosition = new Vector3(light.At.X, light.At.Y + light.Height, 0);
        return (LightSource)owner.Add(new LightSource { _radius = light.Radius });
    }
}
