/*
 * Debug commands that show one enlarged figure at the centre of the main camera's view. Both Show
 * commands go through Open, which closes the last view, makes a stage object, has CharacterFigures
 * build the figure on it and adds a debugger component that does the posing. The stage carries the
 * SkeletonViews component, by which Close finds it again.
 */
using System.Numerics;
using CheatsMenu.Attributes;
using Engine;
using Engine.Drawing;

namespace Hearthvale.Character;

/// <summary>Opens a person's or pet's skeleton view in the middle of the house view, one at a time.</summary>
public sealed class SkeletonViews : Component
{
    private const string Group = "Skeletons";
    private const float Zoom = 3;

    [Cheat("Show Person", Group, "action")]
    public static void ShowPerson(string action) => OpenPerson(action);

    /// <param name="breedAndAction">Such as "Cat:Tabby Sit".</param>
    [Cheat("Show Pet", Group, "Cat:Tabby action")]
    public static void ShowPet(string breedAndAction)
    {
        // Splits at the first space only: "Cat:Tabby Sit Down" gives the breed "Cat:Tabby" and the
        // action "Sit Down". With no space, the action is empty.
        string[] words = breedAndAction.Split(' ', 2);
        if (PetBreeds.Load()?.PetBreedMap.GetValueOrDefault(words[0]) is not { } breed)
        {
            Log.Warning($"There is no breed \"{words[0]}\"");
            return;
        }

        var view = new PetSkeletonDebugger { _currentAction = words.ElementAtOrDefault(1) ?? "" };
        Open(stage => CharacterFigures.AddPet(stage, breed), view);
    }

    /// <summary>
    /// The empty action is only a starting pose; the report's routine then plays the actions over
    /// the following frames, so the log entry comes later.
    /// </summary>
    [Cheat("Log Facing Of All Actions", Group)]
    public static void ReportFacings() => OpenPerson("").BuildReport();

    [Cheat("Close View", Group)]
    public static void Close() => Destroy(World.Find<SkeletonViews>()?.Owner);

    private static SpineSkeletonDebugger OpenPerson(string action) =>
        Open(static stage => CharacterFigures.AddPeep(stage, VillagerGender.female), new SpineSkeletonDebugger { _currentAction = action });

    private static T Open<T>(Func<Transform, AbstractAnimationController> addFigure, T view) where T : Component
    {
        Close();
        Transform stage = new SceneObject("SkeletonView").Add<SkeletonViews>().Transform;
        // Without a main camera the stage lies at the origin.
        stage.Position = new Vector3(Camera.Main?.Visible.Centre ?? default, 0);
        stage.LocalScale = new Vector3(Zoom, Zoom, 1);
        AbstractAnimationController rig = addFigure(stage);
        rig.Renderer.IsSelfLit = true;
        // Goes on the rig's own object, not the stage, because the debuggers look for the
        // animation controller on their owner.
        rig.Owner.Add(view);
        return view;
    }
}
