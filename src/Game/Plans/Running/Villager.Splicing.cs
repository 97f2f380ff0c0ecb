public partial class Villager
{
    public void InsertBehaviorLabelStepIntoCurrent(string bevLabel) => InsertPlanStepIntoCurrent(ThoughtStep(bevLabel));
}
