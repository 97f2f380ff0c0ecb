using Engine;
using Engine.Drawing;

/// <summary>The collection cabinet; it looks fuller as more collectibles are found.</summary>
public sealed class CollectionsIntObject : StationaryInteractiveObject
{
    /// <summary>How many finds it has room for.</summary>
    public const int Places = 72;

    /// <summary>What it holds.</summary>
    public static readonly string[] Collections = ["Feathers", "Bugs", "Minerals", "Photos", "Toys", "Ornaments"];

    /// <summary>From empty to full.</summary>
    public List<Sprite> collectionFrames = [];

    public SpriteRenderer? collectionRenderer;

    public override void Setup()
    {
        base.Setup();
        EventManager.Game.CollectibleUnlocked -= UpdateCollectionDisplay;
        EventManager.Game.CollectibleUnlocked += UpdateCollectionDisplay;
        EventManager.Game.CollectiblesUpdated -= UpdateCollectionDisplay;
        EventManager.Game.CollectiblesUpdated += UpdateCollectionDisplay;
        UpdateCollectionDisplay();
    }

    public override void Touched(GameInputControl handler) => NewMenuController.instance?.openCollectionMenu();

    public void UpdateCollectionDisplay()
    {
        int found = CountFinds();
        collectionRenderer.Ref()?.Owner.SetActive(found > 0);
        if (found == 0 || collectionFrames.Count == 0)
            return;
        int index = Math.Min((int)((float)found / Places * 10), collectionFrames.Count - 1);
        DebugTool.Log($"Update Collection Display {Places} {found} {index}");
        collectionRenderer.Ref()?.Sprite = collectionFrames[index];
    }

    internal override void TakeLook(ObjectLook look)
    {
        if (look.FindPicture("collection") is { } finds)
        {
            collectionRenderer = finds.Renderer;
            collectionFrames = [.. finds.Frames];
        }
    }

    internal static int CountFinds() => Collections.Sum(CollectiblesManager.GetNumAcquiredInCollection);

    protected override void OnRemoved()
    {
        base.OnRemoved();
        EventManager.Game.CollectibleUnlocked -= UpdateCollectionDisplay;
        EventManager.Game.CollectiblesUpdated -= UpdateCollectionDisplay;
    }
}

/// <summary>A plate beside the cabinet that shows the count.</summary>
public sealed class CollectionsCabCountDisplay : StationaryInteractiveObject
{
    public override void Touched(GameInputControl handler) =>
        Say($"{Utils.Localize("CollectiblesFound")} {CollectionsIntObject.CountFinds()} / {CollectionsIntObject.Places}");
}
