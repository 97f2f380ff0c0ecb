using System.Numerics;
using Engine;

/// <summary>An attraction that moves while it is used. Some can also be started and stopped by a click.</summary>
public sealed class FamilyTripAnimatedNode : FamilyTripNode
{
    private const float RockSpeed = 3, RockReach = 2;
    private const float RideSeconds = 5;

    private ObjectLook? _look;
    private AbstractVillager? _user;
    private string _plan = "";
    private float _rocked, _ridden;

    /// <summary>Where it belongs while it is on a ride.</summary>
    private Vector3? _home;

    public bool IsMovingSomebody => _user is not null && (Design.Rocks || Design.Ride != default);

    public override bool GetOnState() => TripMotion.IsActive(this);

    public override void TurnOn()
    {
        TripMotion.Show(this, isActive: true);
        _user = VillagerManager.Instance.villagers.Find(person => person.planObject == this);
        _plan = _user?.GetCurrentPlanId() ?? "";
        _ridden = 0;
    }

    public override void TurnOff()
    {
        TripMotion.Show(this, isActive: false);
        _user = null;
        _look?.Holder.Transform.LocalPosition = default;
        Transform.Position = _home ?? Transform.Position;
        _home = null;
    }

    public override void TouchStart(GameInputControl handler)
    {
        if (!Design.TouchTestable)
            handler.SkipThisObject();
    }

    public override void Touched(GameInputControl handler)
    {
        if (!Design.TouchTestable)
            return;
        base.Touched(handler);
        if (GetOnState())
            TurnOff();
        else
            TurnOn();
    }

    internal override void TakeLook(ObjectLook look) => _look = look;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_user is null)
            return;
        // Somebody who is carried off never gets to switch it off.
        if (_user == null || _user.GetCurrentPlanId() != _plan)
            _user = FindNextUser();
        if (_user is null)
        {
            TurnOff();
            return;
        }

        if (Design.Rocks)
            Rock();
        if (Design.Ride != default)
            Ride(_user);
    }

    /// <summary>Others may still be at it, not just on the way. A boat or sledge has only one rider.</summary>
    private Villager? FindNextUser() => Design.Ride != default
        ? null
        : VillagerManager.Instance.villagers.Find(person =>
            person.planObject == this && person.GetCurrentPlanId() == _plan && person.Plans.FirstOrDefault()?.HasBegun() == true);

    private void Rock()
    {
        _rocked += Clock.Delta * RockSpeed;
        _look?.Holder.Transform.LocalPosition = new Vector3(2 * MathF.Sin(_rocked / 2), MathF.Sin(_rocked), 0) * RockReach;
    }

    /// <summary>Gathers speed, and comes to a gentle stop.</summary>
    private void Ride(AbstractVillager rider)
    {
        _home ??= Transform.Position;
        _ridden = MathF.Min(_ridden + Clock.Delta, RideSeconds);
        float share = _ridden / RideSeconds;
        Transform.Position = _home.Value + new Vector3(Design.Ride, 0) * share * share * (3 - 2 * share);
        rider.SetPosition(GetSitPointInWorld(0));
        // They sit still.
        rider.OldPosition = rider.Position;
    }
}
