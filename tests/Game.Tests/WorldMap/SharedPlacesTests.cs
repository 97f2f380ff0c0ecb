using System.Numerics;
using Engine;
using Game.Tests.Plans;

namespace Game.Tests.WorldMap;

public sealed class SharedPlacesTests
{
    [Theory]
    [InlineData("KidsPool")]
    [InlineData("DeluxePool")]
    public void Who_shares_a_pool_is_seen_in_it_and_apart(string item)
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc),
            ("Ann Park", VillagerGender.female, 13), ("Tom Park", VillagerGender.male, 16));
        new SceneObject("Depth").Add<DepthSorter>();
        PlaceableInteractiveObject pool = FurnitureInUse.Put(FurnitureInUse.Take(item));
        foreach (Villager person in LivingHouse.People)
        {
            person.SetPosition(pool.GetStandPointInWorld(ensureWalkablePoint: false));
            person.UpdateCurrentNode();
            pool.InteractWithObject(person.Position, person, userInteraction: true);
        }

        house.LiveUntil(static () => LivingHouse.People.TrueForAll(static person => person.IsSwimming), 20);
        house.Live(1);
        GroundBox ground = pool.Owner.Get<Standing>()!.Ground;
        Vector2[] before = Seen();
        for (int glance = 0; LivingHouse.People.TrueForAll(static person => person.IsSwimming); glance++)
        {
            Vector2[] seen = Seen();
            Assert.All(seen, place => Assert.True(ground.Contains(place), $"{place} after {glance} glances"));
            Assert.InRange(Vector2.Distance(seen[0], seen[1]), 20, 200);
            // Nobody leaps through the other when they swim past each other.
            Assert.All(seen.Zip(before, Vector2.Distance), way => Assert.InRange(way, 0, 20));
            before = seen;
            house.Live(0.2);
        }

        static Vector2[] Seen() =>
            [.. LivingHouse.People.Select(static person => person.AnimationController.Transform.Position.AsVector2())];
    }

    [Fact]
    public void Pets_in_one_basket_are_seen_side_by_side()
    {
        using var house = new LivingHouse(3, new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc), ("Ann Park", VillagerGender.female, 30));
        new SceneObject("Depth").Add<DepthSorter>();
        PlaceableInteractiveObject basket = FurnitureInUse.Put(FurnitureInUse.Take("PetBed_Small"));
        Pet[] pets = [Adopt(PetType.Cat, "Tabby"), Adopt(PetType.Dog, "Terrier")];
        foreach (Pet pet in pets)
            basket.InteractWithObject(pet.Position, pet, userInteraction: true);

        house.LiveUntil(() => pets[0].Position.AsVector2() == pets[1].Position.AsVector2(), 60);
        house.Live(1);
        Assert.Equal(24, Seen(pets[1]) - Seen(pets[0]), tolerance: 1f);

        static float Seen(Pet pet) => pet.AnimationController.Transform.Position.X;

        static Pet Adopt(PetType type, string breed) => VillagerManager.Instance.CreatePet(new PetSave(type, breed))!;
    }
}
