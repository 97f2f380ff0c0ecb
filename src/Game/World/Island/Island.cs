/*
 * Keeps the register of usable objects, fed by the ObjectRegistered and ObjectUnregistered events
 * between OnWake and OnDisabled. AddObject and RemoveObject keep two lists in step: all objects,
 * and those that want slow updates. SubUpdate serves the second list one object at a time, while
 * target lookups and GetInteractiveObjects use the first. Static callers reach the current island
 * through instance, which OnWake sets.
 */
using Engine;

/// <summary>The map of a scene: it knows every object that persons can use, and the named places they go to.</summary>
public partial class Island : Component
{
    private static readonly SceneInstance<Island> s_instance = new();

    /// <summary>In registration order. Destroyed objects are removed lazily.</summary>
    private readonly List<InteractiveObject> interactiveObjs = [];

    /// <summary>
    /// A subset of interactiveObjs.
    /// </summary>
    private readonly List<InteractiveObject> subUpdatedObjects = [];
    /// <summary>
    /// Index of the object served last. It counts down, and starting at 0 makes the first call wrap
    /// to the end of the list.
    /// </summary>
    private int currentSubUpdate;

    public static Island? instance => s_instance.Value;

    public static bool Exists() => instance != null;

    public void AddObject(InteractiveObject? obj)
    {
        // A second registration is ignored, or the object would be updated and found twice.
        if (obj == null || interactiveObjs.Contains(obj!))
            return;
        interactiveObjs.Add(obj!);
        // The flag is read only at registration, so changing it later doesn't move the object in
        // or out of this list.
        if (obj!.SubUpdateLoop)
            subUpdatedObjects.Add(obj);
    }

    public void RemoveObject(InteractiveObject? obj)
    {
        // A plain reference test lets a destroyed object through, which == would take for null, so
        // it still leaves both lists.
        if (obj is null || !interactiveObjs.Remove(obj))
            return;
        subUpdatedObjects.Remove(obj);
    }

    /// <summary>
    /// This is the list itself, not a copy: changes made to it would bypass subUpdatedObjects, and
    /// objects must not be registered while it is enumerated.
    /// </summary>
    public List<InteractiveObject> GetInteractiveObjects() => interactiveObjs;

    /// <summary>
    /// May include destroyed objects that no lookup has cleared out yet.
    /// </summary>
    public int GetInteractiveObjectsCount() => interactiveObjs.Count;

    public int GetSubUpdateObjectCount() => subUpdatedObjects.Count;

    public List<string> GetInteractiveObjectsIds() =>
        [.. interactiveObjs.Where(obj => obj.ObjectType != "Villager").Select(obj => obj.Identifier)];

    public void OutputObjectIds()
    {
        List<string> ids = GetInteractiveObjectsIds();
        ids.Sort(StringComparer.Ordinal);
        Log.Info($"should have this many ids: {ids.Count}");
        Log.Info("object ids:" + string.Join('\n', ids.Where(id => id.Length > 0)));
    }

    /// <summary>Runs the slow update of one object per call, from last to first.</summary>
    public void SubUpdate()
    {
        if (subUpdatedObjects.Count == 0 || GameSave.IsSimulating)
            return;
        currentSubUpdate--;
        // Also catches a list that has shrunk. With three objects the order is 2, 1, 0, 2; if the
        // index was 4 and only two objects are left, 3 is out of range and becomes 1.
        if (currentSubUpdate < 0 || currentSubUpdate >= subUpdatedObjects.Count)
            currentSubUpdate = subUpdatedObjects.Count - 1;
        subUpdatedObjects[currentSubUpdate].SubUpdate();
    }

    /// <summary>
    /// Reaches every registered object, whatever its SubUpdateLoop says, and also runs during
    /// simulation. The copy lets objects register or leave while they are updated.
    /// </summary>
    public void SubUpdateAll()
    {
        foreach (InteractiveObject obj in interactiveObjs.ToArray())
            obj.SubUpdate();
    }

    /// <summary>Creates an object from a template under the given parent.</summary>
    public SceneObject? CreateFromTemplate(string id, string name, Transform? parent)
    {
        if (AssetLoader.GetGameObject(id, this)?.Create() is not { } made)
            return null;
        // An empty name keeps the one from the template.
        if (name.Length > 0)
            made.Name = name;
        if (parent is not null)
        {
            // The parent comes first, since the local position is relative to it: zero puts the
            // object at the parent's origin.
            made.Transform.SetParent(parent);
            made.Transform.LocalPosition = default;
        }

        made.SetActive(true);
        return made;
    }

    /// <returns>Whether the plan step that asks for it is finished.</returns>
    public static bool AdvanceState(AbstractVillager villager, InteractiveObject? target, string state)
    {
        DebugTool.Log($"<color=#9742FFFF>AdvanceState</color> villager: {villager.Ref()?.Identifier ?? "null"}"
            + $"target: {target.Ref()?.Identifier ?? "null"}state: {state}");
        // A missing target counts as finished, as does an unknown state, so a plan can't get stuck
        // on this step.
        if (state == "object")
            return target?.AdvanceState(villager) ?? true;
        Log.Warning("advance state not defined" + state);
        return true;
    }

    /// <summary>Nothing in the scene waits for such flags yet.</summary>
    public void HandleTrigger(string trigger, bool alreadyTriggered)
    {
    }

    protected override void OnWake()
    {
        // The instance and the subscriptions come before OnIslandAwake, so that its handlers can
        // already find the island and register objects.
        s_instance.Set(this);
        EventManager.Game.ObjectRegistered += AddObject;
        EventManager.Game.ObjectUnregistered += RemoveObject;
        EventManager.Game.FlagTriggered += HandleTrigger;
        EventManager.Game.OnIslandAwake();
        DisableOutLine();
        GenerateWayPoints();
    }

    /// <summary>
    /// Without this, the events would go on calling an island that is disabled.
    /// </summary>
    protected override void OnDisabled()
    {
        EventManager.Game.ObjectRegistered -= AddObject;
        EventManager.Game.ObjectUnregistered -= RemoveObject;
        EventManager.Game.FlagTriggered -= HandleTrigger;
    }

    /// <summary>
    /// The counterpart of the asset requests that pass this island.
    /// </summary>
    protected override void OnRemoved() => AssetLoader.ReturnAsset(this);
}
