using System.Numerics;
using Engine;
using Game.Tests.Plans;
using Hearthvale.Character;

namespace Game.Tests.Household.Pets;

/// <summary>Whoever strokes a pet looks at it, reaches it, and leaves room for others.</summary>
public sealed class PettingTests : IDisposable
{
    private readonly Couple _house = new();
    private readonly Pet _pet;

    public PettingTests()
    {
        _house.Calm();
        Pet.AdoptPetCheat("Cat");
        _pet = VillagerManager.Instance.Pets[0];
        _pet.SetPosition(Couple.Ann.Position - new Vector3(150, 0, 0));
        _pet.UpdateCurrentNode();
    }

    public void Dispose() => _house.Dispose();

    [Theory]
    [InlineData(BodyDirection.SouthWest)]
    [InlineData(BodyDirection.SouthEast)]
    public void Whoever_is_dropped_on_it_looks_at_it_from_the_first_moment(BodyDirection facing)
    {
        _pet.AnimationController.SetDirection(facing.ToVector2());
        LivingHouse.Drop(Couple.Ann, on: _pet.MyCollider!.Area.Centre);

        for (_house.Live(0.1); Couple.Ann.CurrentStep!.action != "go"; _house.Live(0.1))
        {
            Vector2 way = (_pet.Position - Couple.Ann.Position).AsVector2();
            Assert.True(Vector2.Dot(way, Couple.Ann.AnimationController.BodyDirection.ToVector2()) > 0);
        }
    }

    [Fact]
    public void Whoever_is_dropped_on_it_stands_beside_those_who_stroke_it()
    {
        Couple.Ann.planObject = _pet;
        Couple.Ann.SetPosition(_pet.Position + new Vector3(_pet.GetStandPoint(null), 0));
        LivingHouse.Drop(Couple.Tom, on: _pet.MyCollider!.Area.Centre);
        Assert.True(Vector3.Distance(Couple.Ann.Position, Couple.Tom.Position) > 35);
        _house.Until(static () => Couple.Tom.CurrentStep?.data.miscStr == "Stroke");

        Assert.True(Vector3.Distance(Couple.Ann.Position, Couple.Tom.Position) > 55, "It isn't between them.");
        Assert.All(LivingHouse.People, person => Assert.InRange(Vector3.Distance(person.Position, _pet.Position), 0, 50));
    }

    [Theory]
    [InlineData(BodyDirection.SouthWest)]
    [InlineData(BodyDirection.SouthEast)]
    public void Whoever_comes_to_it_stays_on_their_side(BodyDirection facing)
    {
        _pet.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        _house.Live(0.1);
        _pet.AnimationController.SetDirection(facing.ToVector2());
        Couple.Ann.StartPlan("AdmiringPet");
        _house.Until(() =>
        {
            Assert.True(Couple.Ann.Position.X > _pet.Position.X);
            return Couple.Ann.CurrentStep?.data.miscStr == "Stroke";
        });
    }

    [Theory]
    [InlineData(-100)]
    [InlineData(100)]
    public void Whoever_brushes_it_steps_up_to_their_side_of_it(float away)
    {
        Couple.Ann.SetPosition(_pet.Position + new Vector3(away, 0, 0));
        Couple.Ann.currentObject = _pet;

        Decisions.All["MoveToTheLeft"](Couple.Ann);

        float side = Island.instance!.GetTargetWayPoint("leftBaby")!.Loc().X - _pet.Position.X;
        Assert.Equal(MathF.Sign(away), MathF.Sign(side));
    }

    [Theory]
    [InlineData("AdmiringPet", 50)]
    [InlineData("CheckPet", 80)]
    public void Whoever_admires_it_goes_after_it_if_it_walks_on(string plan, float reach)
    {
        PlanSteps stroll = Couple.Step("wander", new PlanStepsData { time = 9999, xRandom = reach, yRandom = reach });
        _pet.SetIdlePlan(Couple.Plan("Stroll", stroll), forgetPlans: true, triggerAbort: true);
        Couple.Ann.StartPlan(plan);
        _house.Until(static () => Couple.Ann.CurrentStep?.data.miscStr == "Stroke");
        _house.Live(3);

        Assert.InRange(Vector3.Distance(Couple.Ann.Position, _pet.Position), 0, 50);
    }

    [Theory]
    [InlineData("Petting")]
    [InlineData("AdmiringPet")]
    [InlineData("UsePetBrush")]
    [InlineData("Petting", true)]
    public void Nobody_strokes_the_air_when_the_player_takes_it_away(string plan, bool isForDayCare = false)
    {
        if (plan == "Petting")
            LivingHouse.Drop(Couple.Ann, on: _pet.MyCollider!.Area.Centre);
        else
            Couple.Ann.StartPlan(plan);
        _house.Until(static () => Couple.Ann.CurrentStep?.data.miscStr == "Stroke");

        if (isForDayCare)
            _pet.SetLeftHome("PetDayCareShortTerm");
        else
            _pet.CanDrag(new SceneObject("Hand").Add<GameInputControl>());
        _house.Live(0.1);

        Assert.NotEqual(plan, Couple.Ann.GetBev());
    }
}
