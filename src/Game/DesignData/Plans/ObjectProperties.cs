public class ObjectProperties
{
    public string id = "";
    public int stepsToCompleted = 1;
    public int skillMultiplier = 1;
    public int startingCount;
    public float rechargeTime;
    public float rechargeTimeRand;
    public int rechargeAmount;
    public int rechargeAmountRand;
    public string rechargeItemType = "";
    public string rechargeItem = "";
    public List<string> requiredTrigger = [];
    public string replaceWith = "";
    public VillagerPlan plan = new();
    public ObjectCollisionType collisionType = ObjectCollisionType.normal;
    public ObjectRequirements requirements = new();
    public List<VillagerLikes> dislikes = [];
    public List<VillagerLikes> likes = [];
}
