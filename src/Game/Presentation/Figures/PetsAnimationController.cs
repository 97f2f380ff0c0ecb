using System.Numerics;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Animates a pet and scales it with age.</summary>
public sealed class PetsAnimationController : AbstractAnimationController
{
    private FigureBone _bodyRoot = null!;
    private float _bodyScale = 1;

    public float Scale
    {
        get => _bodyScale;
        set
        {
            _bodyScale = value;
            _bodyRoot.Scale = new Vector2(_bodyScale);
        }
    }

    public override CarryPoint GetCarryPoint() => throw new NotSupportedException("Pets carry nothing.");

    protected override void OnWake()
    {
        base.OnWake();
        _bodyRoot = Skeleton.FindBone("root")!;
    }
}
