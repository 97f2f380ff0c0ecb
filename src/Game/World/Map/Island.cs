using Engine;
using Metadata;

/// <summary>The map of a scene: its objects and its named places.</summary>
public partial class Island : Component
{
    private static Island? s_Instance;

    static Island() => Statics.OnReset(() => s_Instance = null);

    public static Island? instance => s_Instance.Ref();

    public List<WayPoint> waypoints { get; } = [];

    public WayPoint? GetTargetWayPoint(string id) => waypoints.FindLast(point => point.iD == id);

    public InteractiveObject? GetTarget(string id) => VillagerManager.Instance.GetVillager(id);

    /// <summary>Makes an object from a template and hangs it on another.</summary>
    public SceneObject? CreateFromTemplate(string id, string name, Transform? parent)
    {
        if (AssetLoader.GetGameObject(id, this)?.Create(parent) is not { } made)
            return null;
        if (name.Length > 0)
            made.Name = name;
        made.SetActive(true);
        return made;
    }

    protected override void OnWake() => s_Instance = this;
}
