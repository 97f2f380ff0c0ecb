using Engine;

namespace Hearthvale.GardenAndLawn;

/// <summary>A flower bed that dries out and needs watering.</summary>
public partial class GardenBed : Component
{
    public void LogicUpdate()
    {
    }

    public class GardenBedData
    {
        public uint WaterReserve;
        public DateTime Timer;

        /// <summary>Game time of the last catch-up.</summary>
        public DateTime LastUpdateTime;
    }
}
