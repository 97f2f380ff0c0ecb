using System.Collections;
using System.Numerics;
using Engine;
using Engine.Rigs;
using Newtonsoft.Json;

namespace Hearthvale.Character;

/// <summary>Debug tool that poses and dresses a person so that the art can be inspected.</summary>
public sealed class SpineSkeletonDebugger : Component
{
    public string _currentAction = "";
    public BodyDirection _bodyDirection;
    public LookDirection _lookDirection;
    public float _bodyScale = 1;
    public float _headScale = 1;
    public Vector2 _headRootScale = Vector2.One;

    /// <summary>See through the body to look at the head, or the other way round.</summary>
    public float _bodyAlpha = 1;
    public float _headAlpha = 1;
    public int _headSkin = 4;
    public int _bodySkin = 4;

    /// <summary>Plays each action in turn, and then writes to the log which way the figure faced in it.</summary>
    public void BuildReport()
    {
        if (Owner.Get<PeepAnimationController>() is { } rig)
            StartRoutine(Report(rig));
    }

    private static IEnumerator Report(PeepAnimationController rig)
    {
        // After the view's own first pose.
        yield return null;
        Dictionary<string, BodyDirection> facings = [];
        foreach ((string name, int id) in rig.AnimationActions.IdsByName)
        {
            rig.Animator.SetInteger(AbstractAnimationController.BaseParameterIds.Action, id);
            yield return null;
            yield return null;
            bool isFlipped = rig.Skeleton.ScaleX < 0;
            facings[name] = rig.Skeleton.Side == Side.Back
                ? isFlipped ? BodyDirection.NorthEast : BodyDirection.NorthWest
                : isFlipped ? BodyDirection.SouthEast : BodyDirection.SouthWest;
        }

        Log.Info(JsonConvert.SerializeObject(facings, Formatting.Indented));
    }

    protected override void OnStart()
    {
        if (Owner.Get<PeepAnimationController>() is not { } rig)
            return;
        Figure skeleton = rig.Skeleton;
        for (int i = 0; i < skeleton.Rig.Slots.Length; i++)
            skeleton.SetSlotAlpha(i, PeepAnimationController.HeadSlotNames.Contains(skeleton.Rig.Slots[i]) ? _headAlpha : _bodyAlpha);
        Scale("Head_Control", new Vector2(_headScale / _bodyScale));
        Scale("BodyRoot", new Vector2(_bodyScale));
        Scale("HeadRoot", _headRootScale);
        rig.LookDirection = _lookDirection;
        PetSkeletonDebugger.Pose(rig, _bodyDirection, _currentAction);
        Owner.Get<PeepAppearanceController>()?.SetSkin(_bodySkin, _headSkin, 1, VillagerGender.none);

        void Scale(string bone, Vector2 scale)
        {
            if (skeleton.FindBone(bone) is { } found)
                found.Scale = scale;
        }
    }
}
