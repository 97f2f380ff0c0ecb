using System.Numerics;
using Engine;
using Navigation;

// Jumps: into the pool, from the stairs, on the spot.
public partial class Villager
{
    /// <summary>Seconds during which somebody crouches before the dive.</summary>
    private const float Crouching = 0.6f;

    /// <summary>Seconds in which a dive leads from the edge to where its curve begins.</summary>
    private const float TakeOff = 0.25f;

    private const int UsualJump = 30;

    /// <summary>Where the leap, slide or swim starts from or leads to.</summary>
    private Vector2 cjsDestination;

    private Vector2 _leapStart;

    /// <summary>Initial velocity of a jump; upward only.</summary>
    private Vector3 tempVec2;

    /// <summary>Seconds by which a dive ends before its clip does, or whoever dives into a pool would stand on the water.</summary>
    private const float clipshort = 0.6f;

    /// <summary>Just dived in, so the next stretch starts at the edge.</summary>
    internal bool firstSwim;

    /// <summary>Whether they are in the air or on a slide, and would come down in the wrong place if they were interrupted.</summary>
    internal bool IsLeaping => CurrentStep is { action: "dive" or "jump" or "slide" };

    private float SecondsInStep => (float)(GameSystem.GetGameDateTime() - jobStepStartedAt).TotalSeconds;

    private float DiveSeconds => AnimationController.GetAnimationClipLength("Dive") - clipshort;

    /// <summary>For leaps from stairs. Without a direction a dive ends in water.</summary>
    public void SetDiveStepDirection(string dir) => SetInSteps("dive", dir);

    [PlanStep("dive")]
    public void UpdateDive()
    {
        if (jobStepStartedAt == default)
            StartDive();
        float time = SecondsInStep;
        // The clock keeps running while the window is minimized, and the curve would lead off the island.
        if (time > Crouching)
        {
            float share = time < DiveSeconds ? MathF.Min(1, (time - Crouching) / TakeOff) : 1;
            var height = new Vector2(HeightAfter(MathF.Min(time, DiveSeconds)));
            SetPosition(new Vector3(Vector2.Lerp(_leapStart, cjsDestination, share) + height, Position.Z));
        }

        if (time <= DiveSeconds)
            return;
        if (planObject is { ObjectType: "Pool" } pool)
        {
            firstSwim = true;
            pool.TurnOn();
        }
        else
        {
            firstSwim |= planObject == null && CurrentStep!.data.miscStr2 == "HotTub";
        }

        StepFinished();
    }

    [PlanStep("jump")]
    public void UpdateJump()
    {
        if (jobStepStartedAt == default)
            Leap(10, Position.AsVector2(), "Jump");
        float time = SecondsInStep, height = HeightAfter(time);
        SetPosition(Position with { Y = cjsDestination.Y + MathF.Max(0, height) });
        if (time > 0 && height <= 0)
            StepFinished();
    }

    [PlanStep("slide")]
    public void UpdateSlide()
    {
        PlanStepsData data = CurrentStep!.data;
        var speed = new Vector2(data.miscFloat, data.miscFloat2);
        if (jobStepStartedAt == default)
        {
            jobStepStartedAt = GameSystem.GetGameDateTime();
            cjsDestination = Position.AsVector2() + speed * data.miscInt;
            // Whoever swam beside others would not end at the raft, but walk there over the water.
            if (data.miscStr == "Swim")
                cjsDestination = HvGrid.Instance.NearestWalkable(new Vector3(cjsDestination, 0)).AsVector2();
            AnimationController.SetDirection(cjsDestination - Position.AsVector2());
            Play(data.miscStr, headFollowsAnim: true);
        }

        Vector2 way = cjsDestination - Position.AsVector2();
        float stride = speed.Length() * Clock.Delta;
        Vector2 place = way.Length() <= stride ? cjsDestination : Position.AsVector2() + Vector2.Normalize(way) * stride;
        SetPosition(new Vector3(place, Position.Z));
        // Whoever moves would get up.
        if (_peepAnimationController is { IsSeated: true })
            OldPosition = Position;
        if (place == cjsDestination)
            StepFinished();
    }

    private void StartDive()
    {
        PlanStepsData data = CurrentStep!.data;
        _leapStart = Position.AsVector2();
        int height = data.miscInt > 0 ? data.miscInt : status is null ? 0 : status.jumpHeight > 0 ? status.jumpHeight : UsualJump;
        InteractiveObject? target = planObject;
        Vector2 way = target switch
        {
            null when data.miscStr2 == "HotTub" => PastSwimmers(new(data.miscInt, data.miscInt2)),
            null => new(data.miscInt2, -20),
            { ObjectType: "Pool" } => PoolEntryOffset(target, data.miscInt2),
            _ => new(data.miscInt2, 0),
        };
        Leap(height, Position.AsVector2() + way, "Dive");
        if (target is { ObjectType: "Pool" })
            KeepDiveIn(target);
        else if (data.miscStr.Length > 0)
            KeepLeapOutOfWalls();
    }

    /// <summary>In a lake, whoever dived from the same spot may still swim there. Tubs at home belong to a room and are small.</summary>
    private Vector2 PastSwimmers(Vector2 way)
    {
        Vector2 free = way;
        // In a row along the raft, on both sides in turn. There is room for five.
        for (int i = 1; i < 3 && planRoom is null && VillagerManager.Instance.Everybody.Any(IsThere); i = i > 0 ? -i : 1 - i)
            free = way + i * new Vector2(-36, 28);
        return free;

        bool IsThere(Villager other) => other != this && (other.IsSwimming || other.IsLeaping)
            && Vector2.Distance(other.cjsDestination, Position.AsVector2() + free) < 40;
    }

    /// <summary>
    /// From some sides of some pools the usual dive would land on the lawn; this redirects it to the first seat in the water.
    /// </summary>
    private void KeepDiveIn(InteractiveObject pool)
    {
        var flight = new Vector2(HeightAfter(DiveSeconds));
        Vector2 landing = cjsDestination + flight;
        if (pool.SitPointCount == 0)
            return;
        Vector2 middle = pool.GetSitPointInWorld(0).AsVector2();
        // Its outline includes the slide.
        if (pool.Identifier == "KidsPoolDeluxe")
            cjsDestination = middle - EntryOf(pool) - flight;
        else if (!(IsIn(pool, landing) && IsIn(pool, landing + EntryOf(pool))))
            cjsDestination = middle - flight;
    }

    /// <summary>Somebody who stands beside crowded stairs could leap into the wall.</summary>
    private void KeepLeapOutOfWalls()
    {
        var flight = new Vector2(HeightAfter(DiveSeconds));
        var landing = new Vector3(cjsDestination + flight, 0);
        if (!HvGrid.Instance.NodeFromWorldPoint(landing).IsWalkable)
            cjsDestination = HvGrid.Instance.NearestWalkable(landing).AsVector2() - flight;
    }

    /// <summary>Pools are entered from the side they face, the deluxe pool from the opposite side.</summary>
    private static Vector2 PoolEntryOffset(InteractiveObject pool, int offset)
    {
        bool isNearSide = pool.facingDirection == (pool.Identifier == "DeluxePool" ? "SW" : "SE");
        return pool.Identifier switch
        {
            var id when id.Contains("Kids", StringComparison.Ordinal) => isNearSide ? new(-offset - 80, 60) : new(30, 60),
            "Pool" => isNearSide ? new(offset - 10, -10) : new(offset + 80, 0),
            _ => new(isNearSide ? offset : -offset, 0),
        };
    }

    private void Leap(int height, Vector2 from, string clip)
    {
        jobStepStartedAt = GameSystem.GetGameDateTime();
        cjsDestination = from;
        tempVec2 = new Vector3(0, MathF.Sqrt(2 * height * GameSettings.villagerGravity), 0);
        Plans[0].SetCurrentTime(1);
        Play(clip, headFollowsAnim: true);
    }

    private float HeightAfter(float time) => tempVec2.Y * time - GameSettings.villagerGravity * time * time / 2;
}
