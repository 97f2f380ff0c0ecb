/// <summary>The resort's rubbish bin.</summary>
public sealed class ResortGarbageIntObject : RubbishBin
{
    protected override int Bags => GameSave.ResortGarbageCount;

    protected override int Capacity => GameSave.TitleFlagGarbageDefaults("h2Garbage").GarbageCanMax;

    protected override string EmptyingPlan => "TakingOutResortTrash";
}
