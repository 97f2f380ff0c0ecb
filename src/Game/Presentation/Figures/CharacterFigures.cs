using Engine;
using Engine.Drawing;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Builds figures, each as a child object of its person or pet.</summary>
public static class CharacterFigures
{
    /// <summary>The clothes and heads of a gender. Saved ids are indices into this list.</summary>
    public static IReadOnlyList<Skin> SkinsOf(VillagerGender gender) =>
        FigureLibrary.GetSkins(gender == VillagerGender.female ? "Woman" : "Man");

    public static PeepAnimationController AddPeep(Transform parent, VillagerGender gender) => World.Compose(() =>
    {
        Rig rig = FigureLibrary.GetRig("Person");
        AbstractAnimationActions actions = FigureLibrary.GetActions(rig, static clips => new PeepAnimationActions(clips));
        SceneObject figure = Add(parent, rig, new PeepStates(rig, actions));
        figure.Add(new GradientMapBlendedAssign { SkinTones = FigureLibrary.GetColours("SkinTones") });
        figure.Add(new PeepAppearanceController { Skins = SkinsOf(gender) });
        return (PeepAnimationController)figure.Add(new PeepAnimationController { AnimationActions = actions });
    });

    public static PetsAnimationController AddPet(Transform parent, PetBreedDataObject breed) => World.Compose(() =>
    {
        Rig rig = FigureLibrary.GetRig(breed.Type.ToString());
        AbstractAnimationActions actions = FigureLibrary.GetActions(rig, static clips => new PetAnimationActions(clips));
        SceneObject figure = Add(parent, rig, new PetStates(rig, actions));
        parent.Owner.GetInChildren<CapturePeepToTexture>(includeInactive: true)!.TextureSize = (576, 576);
        figure.Add(new PetGradientMapAssign { CoatContainer = breed.CoatContainer, GradientSet = breed.CoatColorSet });
        return (PetsAnimationController)figure.Add(new PetsAnimationController { AnimationActions = actions });
    });

    /// <summary>A swaddled newborn for carrying; place its origin on the carry point.</summary>
    public static GradientMapBlendedAssign AddNewborn(Transform parent) => World.Compose(() =>
    {
        SceneObject figure = new("Figure", parent);
        figure.Add(new FigureRenderer
        {
            Figure = new Figure(FigureLibrary.GetRig("Newborn"), SpriteCache.FindIfLoaded)
            {
                Skin = FigureLibrary.GetSkins("Newborn skins")[0],
            },
        });
        return (GradientMapBlendedAssign)figure.Add(new GradientMapBlendedAssign { SkinTones = FigureLibrary.GetColours("SkinTones") });
    });

    /// <summary>Gives a newborn its own skin and its own blanket, the same ones each time. The figure must be awake.</summary>
    /// <param name="uniqueId">The child's.</param>
    public static void DressNewborn(GradientMapBlendedAssign newborn, int uniqueId, float skinTone)
    {
        Skin[] blankets = FigureLibrary.GetSkins("Newborn skins");
        newborn.Owner.Get<FigureRenderer>()!.Figure.Skin = blankets[(int)((uint)uniqueId % blankets.Length)];
        newborn.SkinTone = skinTone;
    }

    private static SceneObject Add(Transform parent, Rig rig, AnimatorController states)
    {
        SceneObject owner = new("Figure", parent);
        var figure = new Figure(rig, SpriteCache.FindIfLoaded);
        owner.Add(new FigureAnimator { Figure = figure, Controller = states });
        AddCapture(parent, (FigureRenderer)owner.Add(new FigureRenderer { Figure = figure }));
        return owner;
    }

    /// <summary>Adds a camera that renders only this character.</summary>
    private static void AddCapture(Transform character, FigureRenderer target)
    {
        SceneObject capture = new("Avatar", character);
        Camera camera = capture.Add<Camera>();
        camera.Enabled = false;
        camera.Background = Colour.Clear;
        camera.Subject = character;
        // Keep markers and bubbles out of the portrait.
        camera.CullingMask = ~Layers.Mask("TransparentFX");
        capture.Add<CapturePeepToTexture>()._target = target;
    }
}
