namespace TileMap;

public static partial class FMapFileType
{
    /// <summary>Cells of the older files: with markers, without costs.</summary>
    public static class FMapV3
    {
        public static FMapContent? UintToFmapContent(uint value, bool isCmap) => value == 0 && !isCmap ? null : new FMapContent
        {
            Blocking = (FMapBlock)(value & 1),
            Material = (FMapMaterial)(value >> 1 & 0x7F),
            Object = (FMapObject)(value >> 8 & 0xFF),
            HotSpot = (FMapHotSpot)(value >> 16 & 0xFF),
            Redirector = (FMapRedirector)(value >> 24 & 0xF),
            Spawn = (FMapSpawn)(value >> 28),
        };

        /// <summary>In this format a blocked cell stores no other data.</summary>
        public static uint FmapContentToUint(FMapContent? content) => content switch
        {
            null => 0,
            { Blocking: FMapBlock.Blocked } => 1,
            _ => (uint)content.Material % 128 << 1 | (uint)content.Object % 256 << 8 | (uint)content.HotSpot % 256 << 16
                | (uint)content.Redirector % 16 << 24 | (uint)content.Spawn % 16 << 28,
        };
    }

    /// <summary>Cells of the current file format.</summary>
    public static class FMapV4
    {
        public static FMapContent? UintToFmapContent(uint value, bool isCMap) => value == 0 && !isCMap ? null : new FMapContent
        {
            Blocking = (FMapBlock)(value & 1),
            Material = (FMapMaterial)(value >> 1 & 0x7F),
            MoveCost = (byte)(value >> 8),
            Spawn = (FMapSpawn)(byte)(value >> 16),
            Redirector = (FMapRedirector)(value >> 24),
        };

        public static uint FmapContentToUint(FMapContent? content) => content is null ? 0
            : (content.Blocking == FMapBlock.Blocked ? 1u : 0) | (uint)content.Material % 128 << 1 | (uint)content.MoveCost << 8
                | (uint)content.Spawn << 16 | (uint)content.Redirector << 24;
    }
}
