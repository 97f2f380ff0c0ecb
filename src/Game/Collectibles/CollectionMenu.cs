using Engine;

public partial class CollectionMenu : Component
{
    public static CollectionMenu? Instance { get; private set; }

    public void SetTab(string id)
    {
    }
}
