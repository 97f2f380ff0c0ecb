using System.Numerics;
using Engine.Assets;

namespace Game.Tests.Plans;

public sealed class EveryPlanTests(EveryPlanTests.FullHouse house) : IClassFixture<EveryPlanTests.FullHouse>
{
    /// <summary>Seconds that the longest plans may take: a night's sleep goes on until somebody is rested.</summary>
    private const int Longest = 2400;

    [Fact]
    public void Every_selectable_plan_finishes()
    {
        List<string> faults = [];
        foreach (VillagerPlan plan in DataStorage.IdlePlans.Where(plan =>
            plan.requirements is { enabled: true, mustBePet: false, renoReq: "" }).ToList())
        {
            house.Couple.Calm();
            Villager ann = LivingHouse.People[0];
            ann.SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);
            AbstractVillager.ActivePlan? running = ann.Plans.FirstOrDefault();
            if (!house.Couple.Game.HappensWithin(Longest, () => !ann.Plans.Contains(running!), frame: 0.5))
                faults.Add($"{plan.id} is still at {ann.GetBevStep()} {ann.CurrentStep?.action} {ann.CurrentStep?.data.miscStr}");
            faults.AddRange(house.Couple.Complaints.Distinct().Select(complaint => $"{plan.id}: {complaint}"));
        }

        Assert.Equal("", string.Join('\n', faults));
    }

    /// <summary>A piece of every kind that there is stands on the lawn, and a massage table in the house.</summary>
    public sealed class FullHouse : IDisposable
    {
        private const string Prefix = "item_";
        private const int Left = 1520, Right = 2560, Bottom = 920, Column = 80, Row = 60;

        public FullHouse()
        {
            RoomManager.BuildRoomCheat("Room3_SE_Inside_Mini_Spa");
            FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
            Vector3 place = new(Left, Bottom, 0);
            foreach (string item in AssetBundleManager.GetAssetBundle("furniture")!
                .Names(AssetTypes.Text)
                .Where(name => name.StartsWith(Prefix, StringComparison.Ordinal)))
            {
                if (AssetLoader.GetAsset<FurnitureDataObject>(item, furniture) is not { } design
                    || furniture.DoesFurnitureOfTypeExist(design.ObjectType))
                    continue;
                PlaceableInteractiveObject piece = furniture.Create(design.ID)!;
                furniture.AddToTypeLists(piece);
                piece.Transform.Position = place;
                piece.RotateOnInitialize("SE");
                piece.Setup();
                place.X += Column;
                if (place.X > Right)
                    place = new Vector3(Left, place.Y + Row, 0);
            }
        }

        public Couple Couple { get; } = new();

        public void Dispose() => Couple.Dispose();
    }
}
