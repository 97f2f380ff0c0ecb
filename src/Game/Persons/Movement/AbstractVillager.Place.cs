using System.Numerics;
using Engine;
using Hearthvale.Character;
using Navigation;

// Position on the ground and in depth.
public abstract partial class AbstractVillager
{
    /// <summary>Depth of the map's top edge; lower positions are nearer to the camera.</summary>
    private const int UpperEdge = 2500;
    private const int DraggedDepth = -10;
    protected internal const int NodeSearch = 100;

    private static readonly GridIndex s_entrance = new(20, 20);

    /// <summary>Separates the depths of figures at the same y.</summary>
    private float _randomOffset;

    /// <summary>Raised when it comes in (false) or goes out (true).</summary>
    public event Action<bool>? OnIsOutdoors;

    /// <summary>The cell that it currently occupies.</summary>
    public HvNode? CurrentNode { get; private set; }

    public Vector3 Position => Transform.Position;

    public void SetPosition(Vector3 pos)
    {
        Transform.Position = pos;
        SetZ(Dragging ? DraggedDepth : 0);
        UpdateInterestRectPositionOnly();
    }

    public override void SetZ(float offset)
    {
        Vector3 place = Transform.Position;
        Transform.Position = place with { Z = (UpperEdge - place.Y) * -0.001f - 50 + offset - 50 + _randomOffset };
    }

    public void SetCurrentNode(HvNode? target)
    {
        if (target is not null && CurrentNode?.IsOutdoor != target.IsOutdoor)
            OnIsOutdoors?.Invoke(target.IsOutdoor);
        CurrentNode = target;
    }

    /// <summary>Recomputes its cell after a teleport.</summary>
    public void UpdateCurrentNode()
    {
        if (this != null)
            SetCurrentNode(HvGrid.Instance.FindNearestNodeAt(Position, node => node.IsWalkable, NodeSearch));
    }

    /// <summary>Moves it to a cell.</summary>
    public void PlaceOn(HvNode node)
    {
        SetPosition(node.WorldPosition);
        SetCurrentNode(node);
    }

    /// <summary>Somewhere in the main house; near the entrance elsewhere.</summary>
    public void InitPosition()
    {
        HvNode? node;
        if (GameController.IsMainHouse())
        {
            node = StandingRoom.FindStart(this);
            if (node is null)
                Log.Error("couldn't find random walkable node");
        }
        else
        {
            int x = RandomController.GetInt(5, 0);
            node = HvGrid.Instance.GetNode(s_entrance + new GridIndex(x, RandomController.GetInt(5, 0)));
        }

        DestinationNode = node ?? HvGrid.Instance.GetNode(s_entrance);
        PlaceOn(DestinationNode);
    }

    public override Vector3 GetDirectionAdjustedStandPoint(int index) =>
        standPoints.Count == 0 ? Vector3.Zero : GetDirectionAdjustedPoint(new Vector3(standPoints[index], 0));

    /// <summary>Points are given for a figure that looks to the west.</summary>
    public Vector3 GetDirectionAdjustedPoint(Vector3 point) =>
        AnimationController.BodyDirection is BodyDirection.SouthEast or BodyDirection.NorthEast ? point with { X = -point.X } : point;

    /// <summary>The objects that it would land on if it were let go now.</summary>
    public List<InteractiveObject> GetStopDragHits() => [.. GameController.Under(Transform)];
}
