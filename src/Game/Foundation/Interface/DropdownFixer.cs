using Engine;
using Engine.Interface;

/// <summary>At a click, lifts an opened list that has its own canvas to the root, where no mask cuts it off.</summary>
public sealed class DropdownFixer : Component, IPointerClick
{
    public void PointerClicked(PointerEvent pointer)
    {
        Transform root = Transform;
        while (root.Parent is { } parent)
            root = parent;
        Owner.GetAllInChildren<Canvas>().Find(canvas => canvas.Owner != Owner)?.Transform.SetParent(root);
    }
}
