using Engine;

/// <summary>The mark of a room in the picture of the house that the stores for rooms show.</summary>
public partial class HomeUIElement : Component
{
    public string roomID = "";

    /// <summary>Seen while the room isn't built.</summary>
    public SceneObject? dottedLinesPicture;
}
