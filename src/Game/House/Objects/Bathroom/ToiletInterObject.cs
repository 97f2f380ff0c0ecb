using Engine;

/// <summary>A bathroom's toilet. Its first state is the closed door.</summary>
public partial class ToiletInterObject : StationaryInteractiveObject
{
    public SceneObject? toiletDoor;
    public StationaryInteractiveObject? toiletDoorInteractiveObject;

    public StationaryInteractiveObject? ToiletDoorInteractiveObject => toiletDoorInteractiveObject;

    /// <param name="door">Its leaf stands open for as long as nobody closes the door.</param>
    public void Hang(StationaryInteractiveObject door)
    {
        toiletDoorInteractiveObject = door;
        toiletDoor = door.Owner;
        if (props is [{ } closed, ..])
            closed.oppositeDecal = door.props.Find(prop => prop.Ref()?.id == "open").Ref()?.Owner;
    }
}
