using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>A pet's animation states.</summary>
internal sealed class PetStates(Rig rig, AbstractAnimationActions actions) : CharacterStates(rig, actions)
{
    protected override FigureState? Urgent(FigureAnimator animator, BodyDirection facing) =>
        animator.GetBool(AbstractAnimationController.BaseParameterIds.Dragging) ? State("Dragged SW", facing.IsEast()) : null;

    protected override FigureState GetAlong(BodyDirection facing, bool isFast) =>
        isFast ? Facing("Run SW", "Run NW", facing) : Facing("Walk SW", "Walk NW", facing);

    protected override FigureState Stand(FigureAnimator animator, BodyDirection facing) => Facing("Idle SW", "Idle NW", facing);
}
