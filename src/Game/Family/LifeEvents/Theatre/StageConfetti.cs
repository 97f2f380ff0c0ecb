using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Screens;

/// <summary>Confetti that drifts down over the stage without end: two copies of its picture, one above the other.</summary>
internal sealed class StageConfetti : Component
{
    /// <summary>In units of the stage, per second and to each side.</summary>
    private const float Fall = 55, Sway = 14;

    private readonly float _height;
    private float _time;

    private StageConfetti(float height) => _height = height;

    /// <param name="height">That of the stage, which the picture covers.</param>
    public static void Add(Transform stage, Sprite? picture, float height, int order)
    {
        var owner = new SceneObject("Confetti", stage);
        for (int i = 0; i < 2; i++)
        {
            SpriteRenderer copy = new SceneObject("Copy", owner.Transform).Add<SpriteRenderer>();
            copy.Sprite = picture;
            copy.SortingOrder = order;
            copy.Transform.LocalPosition = new Vector3(0, i * height, 0);
        }

        owner.Add(new StageConfetti(height));
    }

    protected override void OnFrame()
    {
        _time += Clock.UnscaledDelta;
        Transform.LocalPosition = new Vector3(Sway * MathF.Sin(_time), -(_time * Fall % _height), 0);
    }
}
