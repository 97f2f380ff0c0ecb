using Screens;

using Engine;

/// <summary>Opens the stores and the collections.</summary>
public partial class NewMenuController : Component
{
    private static readonly SceneInstance<NewMenuController> s_instance = new();

    public void openFamilyTreeMenu()
    {
        // Ages and careers change without the tree being told.
        GameSave.FamilyTree.UpdateCurrentFamilyRecord(-1);
        OpenScreen<FamilyTreeScreen>("tutorial_family_tree");
    }

    public void closeFamilyTreeMenu() => ScreenManager.Instance.CloseScreensOfType<FamilyTreeScreen>();

    public void openCollectionMenu() => OpenScreen<CollectionMenu>("tutorial_collections");

    public void closeCollectionMenu() => ScreenManager.Instance.CloseScreensOfType<CollectionMenu>();

    public void openFurnitureSetsMenu() => FurnitureSetsMenu.Show();

    public void closeFurnitureSetsMenu() => ScreenManager.Instance.CloseScreensOfType<FurnitureSetsMenu>();
}
