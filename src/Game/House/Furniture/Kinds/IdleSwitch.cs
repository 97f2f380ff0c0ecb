using Engine;

/// <summary>Switches a television or radio off that nobody attends to.</summary>
internal sealed class IdleSwitch
{
    /// <summary>Seconds that it stays on while nobody watches or listens.</summary>
    private const float Patience = 60;

    private float _idle;

    public void Watch(PlaceableInteractiveObject piece)
    {
        if (!piece.GetOnState())
            return;
        _idle = VillagerManager.Instance.IsInUse(piece) ? 0 : _idle + Clock.Delta;
        if (_idle < Patience)
            return;
        _idle = 0;
        piece.TurnOff();
    }
}
