using Engine;

namespace Hearthvale.Character;

/// <summary>Debug tool that poses a pet so that its art can be inspected.</summary>
public sealed class PetSkeletonDebugger : Component
{
    public BodyDirection _bodyDirection;
    public string _currentAction = "";

    /// <summary>Plays an action only if there is a clip for it.</summary>
    internal static void Pose(AbstractAnimationController rig, BodyDirection direction, string action)
    {
        rig.BodyDirection = direction;
        (int id, bool isMissing) = rig.AnimationActions.NameToActionId(action, direction);
        rig.Animator.SetInteger(AbstractAnimationController.BaseParameterIds.Action, isMissing ? -1 : id);
    }

    protected override void OnStart()
    {
        if (Owner.Get<PetsAnimationController>() is { } rig)
            Pose(rig, _bodyDirection, _currentAction);
    }
}
