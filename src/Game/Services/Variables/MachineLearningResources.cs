/// <summary>Whether the number of ads adapts to the player.</summary>
public sealed class MachineLearningResources : RemoteRecord
{
    public bool UseMachineLearning;

    public override void Define(RemoteVariables variables) =>
        Fill(variables.Define("MachineLearning_useMachineLearning", true), value => UseMachineLearning = value);
}
