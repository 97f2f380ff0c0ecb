/// <summary>When the ghost girl shows herself.</summary>
public static partial class GhostGirlInfo
{
    public static GGData GetGGData() => GameSave.TitleRecord<GGData>("GhostGirlData");

    /// <summary>Each time is a base and a random part: seconds of play for the lights, minutes for her games.</summary>
    public class GGData
    {
        public int
            firstTimer = 233, firstRandom = 94, loginTimer = 168, loginRandom = 68, addTimer = 80, addRandom = 161,
            flickerBase = 2, flickerRand = 2, firstplayingTimer = 1440, firstplayingRand = 1440, playingTimer = 1440,
            playingRand = 1440;

        /// <summary>By behaviour; one that is missing weighs 1.</summary>
        public Dictionary<string, int> bevWeights = [];
    }
}
