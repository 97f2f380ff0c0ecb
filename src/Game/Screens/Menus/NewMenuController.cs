using Screens;

using Engine;

/// <summary>Opens the stores and the collections.</summary>
public partial class NewMenuController : Component
{
    public static NewMenuController? s_instance;

    public void openFamilyTreeMenu()
    {
        // Ages and careers change without the tree being told.
        GameSave.FamilyTree.UpdateCurrentFamilyRecord(-1);
        OpenScreen<FamilyTreeScreen>("tutorial_family_tree");
    }

    public void closeFamilyTreeMenu() => ScreenManager.Instance.CloseScreensOfType<FamilyTreeScreen>();

    public void openCollectionMenu() => OpenScreen<CollectionMenu>("tutorial_collections");
}
