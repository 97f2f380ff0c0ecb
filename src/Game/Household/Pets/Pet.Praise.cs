public partial class Pet
{
    public override void InvokeReward(bool addBehavior)
    {
        base.InvokeReward(addBehavior);
        AchievementManager.UpdateAchievement("WhosAGoodBoy", 1);
    }

    public override void InvokeScolding()
    {
        base.InvokeScolding();
        AchievementManager.UpdateAchievement("BadDog", 1);
    }
}
