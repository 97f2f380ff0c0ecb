using System.Numerics;
using Engine.Rigs;

namespace Hearthvale.Character.StateBehaviours;

/// <summary>Draws a figure mirrored as long as its state lasts.</summary>
public sealed class FlipXBehaviour : StateBehaviour
{
    private Figure? _skeleton;
    private FigureBone? _headJoint;
    private int _layerIndex;

    protected override void OnEnter(FigureAnimator animator)
    {
        if (_skeleton is null)
        {
            _skeleton = animator.Figure;
            _headJoint = _skeleton.FindBone("HeadRoot");
            _layerIndex = animator.GetLayerIndex("Head");
        }

        OnFrame(animator);
    }

    protected override void OnFrame(FigureAnimator animator)
    {
        _skeleton!.ScaleX = -1;
        // An independently aimed head uses world left and right, so it is mirrored back.
        if (_headJoint is not null)
            _headJoint.Scale = new Vector2(1, _layerIndex >= 0 && animator.GetLayerWeight(_layerIndex) >= 0.5f ? -1 : 1);
    }

    protected override void OnExit(FigureAnimator animator)
    {
        _skeleton!.ScaleX = 1;
        if (_headJoint is not null)
            _headJoint.Scale = Vector2.One;
    }
}
