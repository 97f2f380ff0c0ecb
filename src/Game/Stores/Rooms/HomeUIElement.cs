using Engine;

/// <summary>A room's marker on the house plan in the room stores.</summary>
public partial class HomeUIElement : Component
{
    public string roomID = "";

    /// <summary>Seen while the room isn't built.</summary>
    public SceneObject? dottedLinesPicture;
}
