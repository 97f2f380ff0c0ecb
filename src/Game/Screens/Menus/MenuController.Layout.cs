/*
 * Builds the menu canvas with its input blocker, and makes menus from the templates in
 * m_prefabMenus. ShowAndGet calls CreatePrefabMenu and passes the result on to ShowAnim.
 */
using Engine;
using Engine.Interface;

public sealed partial class MenuController
{
    /// <summary>Creates the container for menus.</summary>
    public static MenuController Create(Transform? parent = null) => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("Menus", order: 5);
        if (parent is not null)
            canvas.Transform.SetParent(parent, keepWorldPlace: false);
        MenuController controller = canvas.Owner.Add<MenuController>();
        Block blocker = Kit.Dim(0).Named("InputBlocker");
        // Rest switches this object off in OnWake, so the field must be set before the controller
        // wakes.
        controller.m_inputBlocker = blocker.Owner;
        canvas.With(blocker);
        return controller;
    });

    private MenuBase? CreatePrefabMenu(string id)
    {
        // An unknown id gives null, and ShowAndGet then shows nothing. A known id makes a new
        // object on each call.
        if (!m_prefabMenus.TryGetValue(id, out ObjectTemplate? template))
            return null;
        SceneObject made = template.Create(Transform);
        made.Name = id;
        made.Transform.SetAsFirstSibling();
        return made.Get<MenuBase>()?.Fill();
    }
}
