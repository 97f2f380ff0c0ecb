using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Hearthvale.GardenAndLawn;

/// <summary>The flower beds of one garden. They flower while they have water, then droop, then dry out.</summary>
public sealed class GardenBed : YardPlot
{
    /// <summary>There are pictures for beds 24 and 30 units wide.</summary>
    private const float NarrowBed = 27;

    private readonly List<(SpriteRenderer Renderer, string Prefix)> _beds = [];
    private GardenBedData _gardenData = new();

    public override uint WaterLevel
    {
        get => _gardenData.WaterReserve;
        set => _gardenData.WaterReserve = value;
    }

    public bool IsActive => Owner.ActiveInHierarchy;

    public bool IsBrown =>
        IsActive && WaterLevel < Convert.ToInt64(Manager.BonusSettings.NeedsWateringLevelMod * Tuning.NeedsWateringLevel) / 2;

    private static GardenSettings Tuning => Manager.LawnAndGarden.Garden;

    public override void LogicUpdate()
    {
        CatchUp(ref _gardenData.LastUpdateTime, Tuning);
        Draw();
    }

    protected override uint NextReserve(uint reserve, bool isRaining) =>
        reserve > Tuning.WaterReserveMax ? Tuning.WaterReserveMax
        : IsBeingWatered ? reserve + Tuning.WateringIncrement
        : isRaining ? reserve + Tuning.WateringIncrement / 4
        : Drain(reserve, Tuning);

    protected override void OnWake()
    {
        base.OnWake();
        foreach (IReadOnlyList<Vector2> corners in Room.Design!.Beds)
            AddBed(corners);
    }

    protected override void OnEnabled()
    {
        Manager.GardenBeds.TryAdd(Room.roomID, new GardenBedData());
        _gardenData = Manager.GardenBeds[Room.roomID];
        Draw();
    }

    protected override void OnSwitchedOff() => Manager.GardenBeds.Remove(Room.roomID);

    /// <param name="corners">Clockwise from the north corner.</param>
    private void AddBed(IReadOnlyList<Vector2> corners)
    {
        var size = new Vector2(corners[1].X - corners[0].X, corners[0].X - corners[3].X);
        var bed = new SceneObject("Bed", Transform);
        bed.Transform.Position = new Vector3(corners[0], 0);
        string prefix = size.Y < NarrowBed ? "bed_24_" : "bed_30_";
        // It comes to light as the plants fade. Snow on the flowers themselves would keep their shape, like ghosts of them.
        bed.Add<SpriteRenderer>().Sprite = SpriteCache.Find(prefix + "snow");
        SpriteRenderer plants = new SceneObject("Plants", bed.Transform).Add<BuriedRenderer>();
        plants.Transform.LocalPosition = new Vector3(0, 0, -ObjectLook.Layer / 4);
        _beds.Add((plants, prefix));
        bed.Add(new Standing { Size = size });
    }

    private void Draw()
    {
        string state = IsBrown ? "dry" : WaterLevel < Tuning.NeedsWateringLevel ? "growing" : "flowering";
        foreach ((SpriteRenderer renderer, string prefix) in _beds)
            renderer.Sprite = SpriteCache.Find(prefix + state);
    }

    public sealed class GardenBedData
    {
        public uint WaterReserve;
        public DateTime Timer;

        /// <summary>Game time of the last catch-up.</summary>
        public DateTime LastUpdateTime;
    }
}
