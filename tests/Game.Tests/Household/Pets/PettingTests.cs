using System.Numerics;
using Game.Tests.Plans;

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
}
