using System.Numerics;
using Engine;

namespace Game.Tests.Foundation;

public sealed class QuickAnimatorTests : GameTest
{
    private readonly QuickAnimator _animator;
    private readonly List<int> _stops = [];

    public QuickAnimatorTests()
    {
        _animator = new SceneObject("animator").Add<QuickAnimator>();
        _animator.AnimationStopped += (_, step) => _stops.Add(step);
    }

    [Fact]
    public void An_animation_passes_every_pose_and_stops_on_the_last()
    {
        _animator.Play(Walk(3));
        Play(0.5);
        Assert.Equal(0.5f, _animator.Position.X, 0.05f);
        Play(1);
        Assert.Equal((1, 1.5f), (_animator.CurrentStep, MathF.Round(_animator.Position.X, 1)));
        Play(1);
        Assert.Equal((false, 2f), (_animator.IsPlaying, _animator.Position.X));
        Assert.Equal([2], _stops);
    }

    [Fact]
    public void A_loop_leads_from_the_last_pose_to_the_first()
    {
        _animator.Play(Walk(3), loop: true);
        Play(2.5);
        Assert.Equal((2, 3f, 1f), (_animator.CurrentStep, _animator.CurrentLength, MathF.Round(_animator.Position.X, 1)));
        Play(1);
        Assert.Equal(0, _animator.CurrentStep);
    }

    [Fact]
    public void Paused_time_does_not_count_toward_a_step()
    {
        _animator.Play(Walk(2, seconds: 5));
        Play(3);
        _animator.Pause();
        Play(10);
        Assert.Equal(3, _animator.CurrentStepTime, 0.1f);
        _animator.Play();
        Play(1);
        Assert.Equal(0.8f, _animator.Position.X, 0.05f);
    }

    [Fact]
    public void A_loop_without_any_length_does_not_hang_the_game()
    {
        _animator.Play(Walk(3, seconds: 0), loop: true);
        Play(0.1);
        Assert.True(_animator.IsPlaying);
    }

    [Fact]
    public void An_animation_given_by_the_scene_can_play_from_the_start()
    {
        var animator = new QuickAnimator { m_playOnAwake = true, m_animation = Walk(2) };
        new SceneObject("walker").Add(animator);
        Play(0.5);
        Assert.InRange(animator.Position.X, 0.1f, 0.9f);
    }

    private static QuickAnimAnimation Walk(int poses, float seconds = 1) => new()
    {
        nodes = [.. Enumerable.Range(0, poses).Select(x => new QuickAnim_Node { position = new Vector2(x, 0), time = seconds })],
    };
}
