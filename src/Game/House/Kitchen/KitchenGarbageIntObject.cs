/// <summary>The kitchen's rubbish bin.</summary>
public sealed class KitchenGarbageIntObject : RubbishBin
{
    protected override int Bags => GameSave.KitchenGarbageCount;

    protected override int Capacity => GameSave.TitleFlagGarbageDefaults("GarbageDefaults").GarbageCanMax;

    protected override string EmptyingPlan => "TakingOutKitchenTrash";
}
