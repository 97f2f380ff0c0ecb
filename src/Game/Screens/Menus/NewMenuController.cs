using Engine;
using Screens;
using UI.Store;

/// <summary>Opens and closes the house's windows: the hubs, the stores, the profiles, and here the family's collections.</summary>
public partial class NewMenuController : Component
{
    private static readonly SceneInstance<NewMenuController> s_instance = new();

    /// <summary>The one of the current house, or null.</summary>
    public static NewMenuController? instance => s_instance.Value;

    public static bool Exists() => instance != null;

    public void openFamilyTreeMenu()
    {
        // Ages and careers change without the tree being told.
        GameSave.FamilyTree.UpdateCurrentFamilyRecord(-1);
        OpenScreen<FamilyTreeScreen>("tutorial_family_tree");
    }

    /// <summary>Opens the tree where the player left it for somebody's card.</summary>
    public void AskForNextHead()
    {
        openFamilyTreeMenu();
        if (GameSave.CloningMachine)
            ScreenManager.Instance.GetScreenInstance<FamilyTreeScreen>().CloningAdoptionSelector();
    }

    public void closeFamilyTreeMenu() => ScreenManager.Instance.CloseScreensOfType<FamilyTreeScreen>();

    public void openCollectionMenu() => OpenScreen<CollectionMenu>("tutorial_collections");

    /// <param name="collection">The collection that is shown; the first if there is none of that name.</param>
    public void openCollectionMenuAt(string collection)
    {
        CollectionMenu menu = ScreenManager.Instance.GetScreenInstance<CollectionMenu>();
        menu.OpenAt(collection);
        ShowTutorial("tutorial_collections", explained: menu);
    }

    public void closeCollectionMenu() => ScreenManager.Instance.CloseScreensOfType<CollectionMenu>();

    public void openFurnitureSetsMenu() => FurnitureSetsMenu.Show();

    public void closeFurnitureSetsMenu() => ScreenManager.Instance.CloseScreensOfType<FurnitureSetsMenu>();

    protected override void OnWake()
    {
        EventManager.Game.RoomManagerLoaded += StoreSetup.Run;
        // A house loads its rooms as it wakes, which may be before its HUD does.
        if (RoomManager.instance is { HasLoaded: true })
            StoreSetup.Run();
    }

    protected override void OnEnabled() => s_instance.Set(this);

    protected override void OnRemoved() => EventManager.Game.RoomManagerLoaded -= StoreSetup.Run;
}
