using System.Numerics;
using Engine.Assets;
using Hearthvale.Character;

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
            if (!house.Couple.Game.HappensWithin(Longest, HasEnded, frame: 0.5))
                faults.Add($"{plan.id} is still at {ann.GetBevStep()} {ann.CurrentStep?.action} {ann.CurrentStep?.data.miscStr}");
            faults.AddRange(house.Couple.Complaints.Distinct().Select(complaint => $"{plan.id}: {complaint}"));

            bool HasEnded()
            {
                if (LooksAway(ann))
                    house.Couple.Complaints.Add($"{ann.AnimationController.CurrentAction} with the back to {ann.planObject!.Identifier}");
                return !ann.Plans.Contains(running!);
            }
        }

        Assert.Equal("", string.Join('\n', faults));
    }

    /// <summary>Whether somebody works on the air beside a thing. Feelings, which are only drawn from the front, are shown to the player.</summary>
    private static bool LooksAway(Villager person)
    {
        if (person is not { CurrentStep.action: "play anim", planObject: { } thing, AnimationController: PeepAnimationController rig }
            || rig.IsSeated || !rig.AnimationActions.IdsByName.ContainsKey($"{rig.CurrentAction} NW"))
            return false;
        Vector2 way = StandingRoom.PointToFace(thing, person.Position.AsVector2()) - person.Position.AsVector2();
        return way.Length() is > 15 and < 60 && Vector2.Dot(way, rig.BodyDirection.ToVector2()) < 0;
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
