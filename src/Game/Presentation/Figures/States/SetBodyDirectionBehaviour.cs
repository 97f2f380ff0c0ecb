using Engine.Rigs;

namespace Hearthvale.Character.StateBehaviours;

/// <summary>Turns a character to the facing that its state shows.</summary>
public sealed class SetBodyDirectionBehaviour(BodyDirection bodyDirection) : StateBehaviour
{
    private static readonly int BodyDirectionId = FigureAnimator.Hash("BodyDirection");

    private readonly BodyDirection _bodyDirection = bodyDirection;

    protected override void OnEnter(FigureAnimator animator)
    {
        animator.SetInteger(BodyDirectionId, (int)_bodyDirection);
        animator.SetInteger(PeepAnimationController.ParameterIds.LookDirection, (int)_bodyDirection.ToLookDirection());
    }
}
