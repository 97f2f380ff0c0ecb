using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>
/// Base of everything that persons and pets can use, walk to, be dropped on or touch: furniture, fixtures, things
/// that are carried, and persons and pets themselves.
/// </summary>
public partial class InteractiveObject : Component
{
    /// <summary>The main sprite; found on the object itself when it is needed and not set.</summary>
    public SpriteRenderer? mySprite { get => field.Ref(); set; }

    /// <summary>Every sprite on the object and below it.</summary>
    public SpriteRenderer[] allSprites = [];

    /// <summary>Its name for plans and lookups, such as "FrontGate".</summary>
    public string identifier = "";

    /// <summary>Its design properties; null if the design data has no entry for it.</summary>
    public ObjectProperties? properties = new();

    public InteractiveObjectSave? save;

    /// <summary>Text key of the thought shown for a person held over the object.</summary>
    public string observeString = "";

    public string hotSpotPlanID = "";
    public string hotSpotPetPlanID = "";

    public bool autoSetZOnAwake;

    /// <summary>Whether an arriving user is snapped to the stand point. No shipped object asks for it.</summary>
    public bool useStandPointAbsolutePosition;

    public string objectType = "BaseObject";
    public string altObjectType = "BaseObject";

    /// <summary>"SE", "SW", "NE" or "NW".</summary>
    public string facingDirection = "SE";

    private Action? _destroyed;

    /// <summary>Raised when the object is destroyed.</summary>
    public event Action DestroyEvent
    {
        add => _destroyed += value;
        remove => _destroyed -= value;
    }

    public virtual string Identifier => identifier;

    /// <summary>The key of its design record.</summary>
    public virtual string SetupIdentifier => Identifier;

    /// <summary>The name of its object type.</summary>
    public virtual string ObjectType
    {
        get => objectType;
        set => objectType = value;
    }

    public virtual string AltObjectType
    {
        get => altObjectType;
        set => altObjectType = value;
    }

    /// <summary>Whether it takes part in the island's staggered updates.</summary>
    public virtual bool SubUpdateLoop => false;

    public SpriteRenderer? MySpriteRenderer => mySprite;

    public virtual void SetIdentifier(string id) => identifier = id;

    public string GetName() => identifier;

    public ObjectProperties? GetProperties() => properties;

    public void SetSpriteRenderer(SpriteRenderer newSprite) => mySprite = newSprite;

    /// <summary>Whether it keeps a state record of its own.</summary>
    public virtual bool Savable() => false;

    public virtual void SubUpdate()
    {
    }

    protected override void OnWake()
    {
        allSprites = [.. Owner.GetAllInChildren<SpriteRenderer>(includeInactive: true)];
        if (VillagerManager.IsReady)
            Setup();
        else
            EventManager.Game.RegisterObjects += HandleRegisterObjects;
    }

    /// <summary>Registers the object with the rest of the game. Overrides must call this first.</summary>
    public virtual void Setup()
    {
        OnSetup();
        EventManager.Game.IslandAwake -= HandleIslandAwake;
        EventManager.Game.IslandAwake += HandleIslandAwake;
        WarnOfMissingNames();

        if (isPointOfInterest)
        {
            UpdateInterestRect();
            EventManager.Game.OnPointOfInterestActivated(this);
        }

        if (autoSetZOnAwake)
            SetZ(0);
        LoadProperties();

        EventManager.Game.VillagePrep -= HandleVillagePrep;
        EventManager.Game.OnObjectRegistered(this);
        EventManager.Game.VillagePrep += HandleVillagePrep;
        if (VillagerManager.IsReady)
            OnVillagePrep(forced: true);

        BuildSemaphoreOccupants();
        EventManager.Game.OccupySemaphore -= HandleOccupySemaphore;
        EventManager.Game.OccupySemaphore += HandleOccupySemaphore;
        EventManager.Game.ReleaseSemaphore -= HandleReleaseSemaphore;
        EventManager.Game.ReleaseSemaphore += HandleReleaseSemaphore;
    }

    protected override void OnRemoved()
    {
        _destroyed?.Invoke();
        EventManager.Game.VillagePrep -= HandleVillagePrep;
        EventManager.Game.RegisterObjects -= HandleRegisterObjects;
        EventManager.Load.DefinitionLoaded -= HandleDefinitionLoaded;
        EventManager.Game.IslandAwake -= HandleIslandAwake;
        EventManager.Game.OnObjectUnregistered(this);
        EventManager.Game.OnPointOfInterestRemoved(this);
        EventManager.Game.OccupySemaphore -= HandleOccupySemaphore;
        EventManager.Game.ReleaseSemaphore -= HandleReleaseSemaphore;
    }

    /// <summary>First step of <see cref="Setup"/>.</summary>
    protected virtual void OnSetup()
    {
    }

    protected virtual void OnPropertiesLoaded()
    {
    }

    /// <summary>Called when the scene's household is ready.</summary>
    protected virtual void OnVillagePrep(bool forced)
    {
    }

    public virtual void UpdateState()
    {
    }

    public virtual void LoadInteractiveObjectSave(string id)
    {
        if (Savable())
            save = GameSave.InteractiveObjects.GetObject(id) ?? new InteractiveObjectSave { id = id };
    }

    public virtual void Save()
    {
        if (Savable() && save is not null)
            GameSave.InteractiveObjects.SetObject(save);
    }

    /// <summary>Sets the object's depth from its y position.</summary>
    public virtual void SetZ(float offset)
    {
        Vector3 place = Transform.Position;
        float y = place.Y + (mySprite?.Area.Height ?? 0);
        Transform.Position = place with { Z = (2500 - y) * -0.001f - 50 + offset - 20 };
    }

    public virtual SoundSource? PlaySound(string sound_collection, bool ignoreLoc) =>
        SoundController.PlayEffect(sound_collection, Transform.Position, Camera.Main?.Owner, keep_updated: true, ignoreLoc);

    private void LoadProperties()
    {
        if (SetupIdentifier.Length == 0)
        {
            OnPropertiesLoaded();
            return;
        }

        properties = DataStorage.GetObjectProperties(SetupIdentifier);
        DebugTool.Log($"object setup {properties?.id} {SetupIdentifier}");
        OnPropertiesLoaded();
        LoadInteractiveObjectSave(Identifier);
    }

    private void WarnOfMissingNames()
    {
        if (Identifier.Length == 0)
            Log.Warning($"object missing id: {Name}");
        else if (isPointOfInterest && observeString.Length == 0 && ObjectType != "Villager" && Utils.Localize(Identifier) == Identifier)
            Log.Warning($"object missing loc: {Name} {Identifier}");
    }

    private void HandleRegisterObjects()
    {
        EventManager.Game.RegisterObjects -= HandleRegisterObjects;
        if (DataStorage.Loaded)
            Setup();
        else
            EventManager.Load.DefinitionLoaded += HandleDefinitionLoaded;
    }

    private void HandleDefinitionLoaded()
    {
        EventManager.Load.DefinitionLoaded -= HandleDefinitionLoaded;
        Setup();
    }

    private void HandleIslandAwake()
    {
        EventManager.Game.IslandAwake -= HandleIslandAwake;
        EventManager.Game.OnObjectRegistered(this);
    }

    private void HandleVillagePrep(bool forced) => OnVillagePrep(forced);
}
