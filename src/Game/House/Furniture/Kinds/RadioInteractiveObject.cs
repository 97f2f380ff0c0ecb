public sealed class RadioInteractiveObject : PlaceableInteractiveObject
{
    private readonly IdleSwitch _idleSwitch = new();

    protected override void OnFrame() => _idleSwitch.Watch(this);
}
