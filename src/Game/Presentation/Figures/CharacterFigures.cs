using Engine;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Puts figures together: each is an object of its own below the person or pet that it shows.</summary>
public static class CharacterFigures
{
    public static PeepAnimationController AddPeep(Transform parent, VillagerGender gender) => World.Compose(() =>
    {
        Rig rig = FigureLibrary.GetRig("Person");
        var actions = FigureLibrary.GetActions(rig, static clips => new PeepAnimationActions(clips));
        SceneObject figure = Add(parent, rig, new PeepStates(rig, actions));
        figure.Add(new GradientMapBlendedAssign { SkinTones = FigureLibrary.GetColours("SkinTones") });
        figure.Add(new PeepAppearanceController { Skins = FigureLibrary.GetSkins(gender == VillagerGender.female ? "Woman" : "Man") });
        return (PeepAnimationController)figure.Add(new PeepAnimationController { AnimationActions = actions });
    });

    public static PetsAnimationController AddPet(Transform parent, PetBreedDataObject breed) => World.Compose(() =>
    {
        Rig rig = FigureLibrary.GetRig(breed.Type.ToString());
        var actions = FigureLibrary.GetActions(rig, static clips => new PetAnimationActions(clips));
        SceneObject figure = Add(parent, rig, new PetStates(rig, actions));
        figure.Add(new PetGradientMapAssign { CoatContainer = breed.CoatContainer, GradientSet = breed.CoatColorSet });
        return (PetsAnimationController)figure.Add(new PetsAnimationController { AnimationActions = actions });
    });

    /// <summary>A wrapped newborn as it lies in somebody's arms: its origin belongs on the carry point.</summary>
    /// <param name="wrap">Chooses the blanket; any number.</param>
    public static GradientMapBlendedAssign AddNewborn(Transform parent, int wrap) => World.Compose(() =>
    {
        Skin[] skins = FigureLibrary.GetSkins("Newborn skins");
        SceneObject figure = new("Figure", parent);
        figure.Add(new FigureRenderer
        {
            Figure = new Figure(FigureLibrary.GetRig("Newborn"), FigureLibrary.FindSprite) { Skin = skins[(int)((uint)wrap % skins.Length)] },
        });
        return (GradientMapBlendedAssign)figure.Add(new GradientMapBlendedAssign { SkinTones = FigureLibrary.GetColours("SkinTones") });
    });

    private static SceneObject Add(Transform parent, Rig rig, AnimatorController states)
    {
        SceneObject owner = new("Figure", parent);
        var figure = new Figure(rig, FigureLibrary.FindSprite);
        owner.Add(new FigureAnimator { Figure = figure, Controller = states });
        owner.Add(new FigureRenderer { Figure = figure });
        return owner;
    }
}
