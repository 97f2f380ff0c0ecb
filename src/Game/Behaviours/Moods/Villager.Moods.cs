using System.Numerics;

public partial class Villager
{
    /// <summary>Whether the person is in a bed.</summary>
    public bool inBed => ObjectLook.FindSeat(Position.AsVector2()) is var (bed, _) && bed.Owner.Get<BedIntObject>() is not null;
}
