using System.Numerics;
using Engine;

namespace Hearthvale.House;

/// <summary>A light. It shines while it is enabled and one of its rooms is built.</summary>
public sealed class LightSource : Component
{
    private Vector3 _place;
    private bool _waitsForRoom;

    public LightSourceSwitch _switch;

    /// <summary>Empty for a light that belongs to no room.</summary>
    public List<Room> _roomRequirements = [];

    /// <summary>World units.</summary>
    public float _radius = 60;

    /// <summary>0 fades from the middle on, 5 is bright up to the edge.</summary>
    public float _hardness = 0.5f;

    /// <summary>How bright its middle is, up to 1.</summary>
    public float _strength = 1;

    /// <summary>Whether it is attached to a movable object.</summary>
    public bool _isMovable;

    public LightSourceSwitch Switch => _switch;

    public float Radius => _radius;

    public float Hardness => _hardness;

    public bool IsActive => _roomRequirements.Count == 0 || _roomRequirements.Exists(room => room.IsRoomActive());

    private static LightSourceManager? Manager => LightSourceManager.Present;

    protected override void OnWake()
    {
        foreach (Room room in _roomRequirements)
            room.OnActiveChanged += HandleRoomChanged;
        if (_roomRequirements.Count > 0)
            RoomManager.OnRoomsUpdated += HandleRoomsUpdated;
    }

    protected override void OnEnabled()
    {
        _waitsForRoom = !IsActive;
        if (_waitsForRoom)
            Enabled = false;
        else
            Manager?.RegisterLightSource(this);
    }

    protected override void OnStart() => Manager?.RegisterToSwitch(_switch, this);

    protected override void OnFrame()
    {
        if (!_isMovable || Transform.Position == _place)
            return;
        _place = Transform.Position;
        Manager?.ForceUpdate();
    }

    protected override void OnDisabled() => Manager?.DeregisterLightSource(this);

    protected override void OnRemoved()
    {
        Manager?.DeregisterToSwitch(_switch, this);
        foreach (Room room in _roomRequirements)
            room.OnActiveChanged -= HandleRoomChanged;
        RoomManager.OnRoomsUpdated -= HandleRoomsUpdated;
    }

    // A room under construction counts as enabled long before it is finished.
    private void HandleRoomsUpdated()
    {
        if (_waitsForRoom && IsActive)
            Enabled = true;
    }

    private void HandleRoomChanged(bool isOn) => Enabled = _roomRequirements.Exists(room => room.isOn);
}
