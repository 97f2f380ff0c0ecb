/*
 * Supplies BuiltInAssets with the recipes for persons, pets, babies and carried items, by name.
 * Register hands over fixed templates and also finder functions, which make a template on demand
 * or return null for a name they don't serve. Each builder makes a root object, puts the visible
 * figure or picture below it, and adds the main component last or nearly so. Persons and pets
 * share AddBody for their collider, sounds and standing behaviour.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>The templates that the roster makes persons, pets and babies from.</summary>
public static class CharacterTemplates
{
    /// <summary>The layer that walking characters check for others blocking their path.</summary>
    private const int PeepLayer = 23;

    /// <summary>
    /// Name prefix that FindHoldable requires and cuts off.
    /// </summary>
    private const string Holdable = "holdable_";

    /// <summary>Offset of the conversation partner of a person facing west.</summary>
    private static readonly Vector2 s_beside = new(-46, -23);

    /// <summary>The same for a pet: not in front of it, or one wouldn't see it.</summary>
    private static readonly Vector2 s_besidePet = new(-32, 8);

    public static void Register()
    {
        Register("peep_FemaleVillager", static () => BuildPeep(VillagerGender.female));
        Register("peep_MaleVillager", static () => BuildPeep(VillagerGender.male));
        // Builds the same object as "peep_FemaleVillager"; only the template's name differs.
        Register("peep_GhostGirlVillager", static () => BuildPeep(VillagerGender.female));
        // Has the holdable prefix too, but needs its own entry because a baby is built from a
        // newborn figure and not from a single sprite.
        Register("holdable_VillagerBaby", BuildBaby);
        BuiltInAssets.Register(FindHoldable);
        BuiltInAssets.Register(static name => name == "PetBreedList" ? PetBreeds.Load() : null);
        // The breed is looked up once, when the template is made, and the build function keeps it.
        BuiltInAssets.Register(static name =>
            PetBreeds.FindPrefab(name) is { } breed ? new ObjectTemplate(name, () => BuildPet(breed)) : null);
    }

    private static void Register(string name, Func<SceneObject> build) => BuiltInAssets.Register(name, new ObjectTemplate(name, build));

    private static SceneObject BuildPeep(VillagerGender gender)
    {
        var owner = new SceneObject("Villager") { Layer = PeepLayer };
        // The figure must exist before the villager is set up, since the fields below are filled
        // from its components. The portrait component is on a sibling of the figure, so it is
        // searched for from the owner and not from the rig.
        PeepAnimationController rig = CharacterFigures.AddPeep(owner.Transform, gender);
        var person = new Villager
        {
            _peepAnimationController = rig,
            _appearanceController = rig.Owner.Get<PeepAppearanceController>(),
            _avatarTextureRenderer = owner.GetInChildren<CapturePeepToTexture>(includeInactive: true),
            standPoints = [s_beside],
        };
        // Only passes the person on to FigureSounds, which is why it can run before the person is
        // added to the owner.
        AddBody(owner, rig, person);
        owner.Add(person);
        return owner;
    }

    private static SceneObject BuildPet(PetBreedDataObject breed)
    {
        var owner = new SceneObject("Pet") { Layer = PeepLayer };
        // As with a person, the figure and its portrait object must be there before the fields
        // below can be filled.
        PetsAnimationController rig = CharacterFigures.AddPet(owner.Transform, breed);
        var pet = new Pet
        {
            _petsAnimationController = rig,
            _petBreedDataObject = breed,
            _appearanceController = rig.Owner.Get<PetGradientMapAssign>(),
            _avatarTextureRenderer = owner.GetInChildren<CapturePeepToTexture>(includeInactive: true),
            standPoints = [s_besidePet],
        };
        AddBody(owner, rig, pet);
        owner.Add(pet);
        return owner;
    }

    private static SceneObject BuildBaby()
    {
        var owner = new SceneObject("VillagerBaby");
        GradientMapBlendedAssign skin = CharacterFigures.AddNewborn(owner.Transform);
        // A carrier mirrors the carried item, unless the carrier is mirrored too.
        skin.Transform.LocalScale = new Vector3(-1, 1, 1);
        owner.Add(new VillagerBaby { identifier = "VillagerBaby", _gradientMap = skin });
        return owner;
    }

    /// <summary>Anything with an in-hand sprite can be carried.</summary>
    private static ObjectTemplate? FindHoldable(string name)
    {
        if (!name.StartsWith(Holdable, StringComparison.Ordinal))
            return null;
        // "holdable_Cup" gives "Cup" and asks for the sprite "Cup_held". Without that sprite the
        // name is declined with null.
        string thing = name[Holdable.Length..];
        return AssetBundleManager.GetAsset($"{thing}_held", typeof(Sprite)) is Sprite picture
            ? new ObjectTemplate(name, () => BuildHoldable(thing, picture))
            : null;
    }

    private static SceneObject BuildHoldable(string thing, Sprite picture)
    {
        var owner = new SceneObject(thing);
        SceneObject look = new("Picture", owner.Transform);
        // Mirrored for the same reason as the baby. The flip is on the child, so the owner's own
        // scale isn't used up by it.
        look.Transform.LocalScale = new Vector3(-1, 1, 1);
        look.Add(new SpriteRenderer { Sprite = picture });
        // The identifier is the name without the prefix, "Cup" and not "holdable_Cup".
        owner.Add(new CarriedObject { identifier = thing });
        return owner;
    }

    /// <summary>
    /// The collider sits on the owner, but the BodyBox that resizes it sits on the figure's object.
    /// BodyBox adds its own local position to the box's centre, so on the owner it would add the
    /// wrong offset.
    /// </summary>
    private static void AddBody(SceneObject owner, AbstractAnimationController rig, AbstractVillager character)
    {
        BoxCollider box = owner.Add<BoxCollider>();
        // Relies on the rig's object having a FigureRenderer, which CharacterFigures adds before
        // the controller.
        FigureRenderer figure = rig.Owner.Get<FigureRenderer>()!;
        rig.Owner.Add(new BodyBox { Box = box, Figure = figure });
        rig.Owner.Add(new FigureSounds { Figure = figure, Character = character });
        owner.Add(new StandingFigure { Rig = rig });
    }
}
