using System.Numerics;

public partial class Villager
{
    public override void SetDestination(Vector2 position, bool forced)
    {
        if (!LeftHome())
            base.SetDestination(position, forced);
    }

    public override int GetSpeed(string? speed)
    {
        if (IsMowing)
            return GameSettings.crawlSpeed;
        if (!IsTempWorker)
        {
            if (Likes(VillagerLikes.running) || GetCurrentPlanId() == "Sub-EnergyDrink")
                return GameSettings.sprintSpeed;
            if (IsElderly() || Dislikes(VillagerLikes.running) || IsSick(includeInfection: false))
                return GameSettings.crawlSpeed;
        }

        return speed switch
        {
            null => GameSettings.walkSpeed,
            _ when speed.Contains("crawl", StringComparison.Ordinal) => GameSettings.crawlSpeed,
            _ when speed.Contains("run", StringComparison.Ordinal) => GameSettings.runSpeed,
            _ when speed.Contains("sprint", StringComparison.Ordinal) => GameSettings.sprintSpeed,
            _ => GameSettings.walkSpeed,
        };
    }
}
