using System.Numerics;
using Engine;
using Engine.Drawing;
using Hearthvale.Character;

namespace Window.Tests.Figures;

/// <summary>Forty persons of all ages and a pet of every breed, each busy with something else.</summary>
internal static class Parade
{
    private const float ColumnWidth = 118, RowHeight = 132;

    private static readonly int[] s_ages = [4, 7, 10, 14, 19, 26, 34, 45, 58, 74];

    /// <summary>What is done, and the piece of furniture that it is done on.</summary>
    private static readonly (string Action, string? Furniture)[] s_deeds =
    [
        ("walk SW", null), ("walk SE", null), ("run NW", null), ("walk NE", null), ("run SW", null),
        ("Carrying", null), ("Wave SE", null), ("Talk SW", null), ("Laugh SE", null), ("walk SE", null),
        ("Chop SW", null), ("Stir NE", null), ("Sweep SE", null), ("Hammer SW", null), ("Paint NW", null),
        ("Water SE", null), ("Dig SW", null), ("ScrubE", null), ("mow", null), ("Repair SE", null),
        ("Sit In Chair SE", "CabinChair"), ("Eat SE", "CabinChair"), ("Read SE", "ArmchairMossy"),
        ("Watch SE", "ArmchairMossy"), ("Type SE", "ChairOfficeStd"),
        ("Sleep SE", "BedCampStd"), ("", null), ("Sleep SE", "BedPineDouble"), ("", null), ("Cry SW", null),
        ("Dance SW", null), ("Do The Monkey", null), ("Dance NE", null), ("Twirl_CW", null), ("EmbraceE", null),
        ("EmbraceW", null), ("Rock SW", null), ("Bounce SE", null), ("Phone SW", null), ("Strum SE", null),
        ("Jump", null), ("Tantrum SW", null), ("Stroke SE", null),
    ];

    public static void Build()
    {
        float left = -ColumnWidth * 4.5f, top = 360 - RowHeight - 8;
        int person = 0;
        for (int i = 0; i < s_deeds.Length; i++)
            if (s_deeds[i].Action.Length > 0)
                AddPerson(person++, s_deeds[i].Action, s_deeds[i].Furniture,
                    new Vector2(left + i % 10 * ColumnWidth + Closer(s_deeds[i].Action), top - i / 10 * RowHeight));

        Vector2 place = new(left + 3.1f * ColumnWidth, top - 4 * RowHeight);
        string[] deeds = ["Sit", "Walk", "Idle", "Beg", "Walk", "Sleep", "Idle", "Eat", "Groom", "Walk", "Happy", "Play"];
        foreach ((PetBreedDataObject breed, int i) in AssetLoader.GetAsset<PetBreedsList>("PetBreedList", null)!
            .PetBreedMap.Values.Select((breed, i) => (breed, i)))
        {
            AddPet(breed, deeds[i % deeds.Length], i, place);
            place.X += 66;
        }
    }

    private static float Closer(string action) => action switch { "EmbraceE" => 42, "EmbraceW" => -42, "Sleep SE" => 30, _ => 0 };

    private static void AddPerson(int number, string action, string? furniture, Vector2 place)
    {
        VillagerGender gender = action switch
        {
            "EmbraceE" => VillagerGender.male,
            "EmbraceW" => VillagerGender.female,
            _ => (VillagerGender)(number % 2),
        };
        SceneObject owner = Stand("person", place);
        PeepAnimationController rig = CharacterFigures.AddPeep(owner.Transform, gender);
        int[] bodies = [1, 2, 3, 6, 7, 8, 9, 10, 11, 16, 30, 31, 32, 33, 34, 35, 36, 37, 41, 50];
        PeepAppearanceController look = rig.Owner.Get<PeepAppearanceController>()!;
        look.SetSkin(bodies[number / 2 % bodies.Length], 1 + number * 7 % 13, number * 0.37f % 1, VillagerGender.none);
        int age = s_ages[number * 3 % s_ages.Length];
        rig.GrowTo(furniture is null ? age : Math.Max(age, 19));
        look.HairGreyness = age > 60 ? 0.8f : 0;
        if (furniture is not null)
            Furnish(owner, furniture);
        Act(rig, action, furniture is not null);
    }

    private static void Act(PeepAnimationController rig, string action, bool isSeated)
    {
        string[] words = action.Split(' ');
        if (words[0] is "walk" or "run")
        {
            rig.SetDirection(Enum.GetValues<BodyDirection>().First(d => d.ToDirectionString() == words[1]).ToVector2());
            rig.Speed = words[0] == "walk" ? 0.5f : 0.8f;
        }
        else if (action == "Carrying")
        {
            rig.IsCarrying = true;
            GradientMapBlendedAssign baby = CharacterFigures.AddNewborn(rig.Transform);
            baby.Owner.Add<Held>().Rig = rig;
        }
        else if (action == "mow")
        {
            rig.IsMowing = true;
        }
        else
        {
            rig.HeadFollowsAnimation = true;
            rig.IsSeated = isSeated;
            rig.PlayAction(action);
        }
    }

    private static void AddPet(PetBreedDataObject breed, string action, int number, Vector2 place)
    {
        PetsAnimationController rig = CharacterFigures.AddPet(Stand("pet", place).Transform, breed);
        PetGradientMapAssign coat = rig.Owner.Get<PetGradientMapAssign>()!;
        coat.CoatIndex = number % coat.CoatCount;
        coat.BodyColorIndex = number % coat.GradientCount;
        coat.CoatColorIndex = (number + 3) % coat.GradientCount;
        rig.BodyDirection = number % 2 == 0 ? BodyDirection.SouthWest : BodyDirection.SouthEast;
        if (action == "Walk")
            rig.Speed = 0.5f;
        else
            rig.PlayAction(action);
    }

    /// <summary>Puts the seat of a piece of furniture below somebody.</summary>
    private static void Furnish(SceneObject person, string name)
    {
        (Vector2 seat, float width) = name switch
        {
            "CabinChair" or "ChairOfficeStd" => (new Vector2(1, -12.5f), 24f),
            "ArmchairMossy" => (new Vector2(-2, -20), 44f),
            "BedCampStd" => (new Vector2(38, -35), 64f),
            _ => (new Vector2(36, -36), 64f),
        };
        Vector2 corner = new(person.Transform.Position.X - seat.X - width, person.Transform.Position.Y - seat.Y);
        float depth = person.Transform.Position.Z;
        string[] layers = Find(name + "_SE_back") is null ? [""] : ["_back", "_front"];
        for (int i = 0; i < layers.Length; i++)
        {
            SpriteRenderer layer = new SceneObject(name).Add<SpriteRenderer>();
            layer.Sprite = Find($"{name}_SE{layers[i]}");
            layer.Transform.Position = new Vector3(corner, depth + 1 - 2 * i);
        }
    }

    private static Sprite? Find(string name) => AssetBundleManager.GetAsset(name, typeof(Sprite)) as Sprite;

    private static SceneObject Stand(string name, Vector2 place)
    {
        var owner = new SceneObject(name);
        owner.Transform.Position = new Vector3(place, place.Y);
        return owner;
    }

    /// <summary>Follows the hand.</summary>
    private sealed class Held : Component
    {
        public PeepAnimationController Rig = null!;

        protected override void OnLateFrame()
        {
            CarryPoint point = Rig.GetCarryPoint();
            Transform.LocalPosition = point.Position;
            Transform.LocalScale = new Vector3(point.FlipX ? -1 : 1, 1, 1);
        }
    }
}
