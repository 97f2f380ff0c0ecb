using Engine;
using Engine.Interface;

/// <summary>A panel with a fixed picture for each item of a collection. Only the pictures of owned items show.</summary>
public sealed class Collection : Component
{
    public string _name = "";

    /// <summary>In the order of the collection's items.</summary>
    public SceneObject[] collectables = [];
    public bool[] unlocked = [];

    public void setUserData(bool[] userUnlocked) => unlocked = userUnlocked;

    public void turnOnCollectable(int num) => collectables[num].SetActive(true);

    protected override void OnEnabled()
    {
        unlocked = CollectiblesManager.GetSavedCollection(_name);
        foreach ((int index, SceneObject picture) in collectables.Index())
            picture.Get<Image>()?.Enabled = unlocked.ElementAtOrDefault(index);
    }
}
