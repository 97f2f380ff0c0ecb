/*
 * Checks the queue of menus: which one is open, which come back, and when a menu is destroyed. The
 * menus are bare objects with a short animation, made by Menu.Make, and they record what they were
 * shown with. Opening and closing take time, so the tests let a second pass with Tick before they
 * look at the state, except where they interrupt an animation on purpose.
 */
using Engine;
using Engine.Interface;

namespace Game.Tests.Screens;

public sealed class MenuControllerTests : ScreenTest
{
    private readonly MenuController _controller;

    public MenuControllerTests() => _controller = MenuController.Create();

    public sealed class Menu : MenuBase
    {
        public object[] Shown = [];

        /// <summary>
        /// Opening and closing take 0.2 seconds each, so Tick(1) outlasts them and Tick(0.1f) stops
        /// halfway.
        /// </summary>
        public static Menu Make(string name, bool isDestroyed = false)
        {
            var owner = SceneObject.With<RectTransform>(name);
            StateAnimator animator = owner.Add<StateAnimator>().AddOpenAndClose(0.2f, static _ => { });
            return (Menu)owner.Add(new Menu { m_myAnimator = animator, m_destroyOnHidden = isDestroyed });
        }

        protected internal override void BeingShown(object[] parameters) => Shown = parameters;
    }

    /// <summary>
    /// Empty also when the current menu isn't open, as in the middle of a change.
    /// </summary>
    private static string Current() => MenuController.Current is { Open: true } menu ? menu.Name : "";

    private Menu[] Make(params string[] names)
    {
        Menu[] menus = [.. names.Select(name => Menu.Make(name))];
        Tick(0.1f);
        return menus;
    }

    [Fact]
    public void A_menu_pushed_aside_comes_back_with_what_it_was_shown_with()
    {
        Menu[] menus = Make("A", "B", "C");
        menus[0].Show(["first"]);
        Tick(1);
        menus[1].Show();
        Tick(1);
        menus[2].ShowBehind();
        Tick(1);
        // The menus now come in the order C, A, B: Escape closes C and brings A back, and
        // Hide(null) closes A and brings B.
        Assert.Equal(("C", 3), (Current(), MenuController.QueueCount()));

        Press(Key.Escape);
        Tick(1);
        // Shown[0] would throw if A had come back without its parameters.
        Assert.Equal(("A", "first"), (Current(), menus[0].Shown[0]));
        MenuController.Hide(null);
        Tick(1);
        Assert.Equal("B", Current());
        menus[0].Show();
        Tick(1);
        MenuController.ClearQueue();
        Tick(1);
        Assert.Equal(("", 0, false), (Current(), MenuController.QueueCount(), MenuController.ShouldLockInput()));
    }

    [Fact]
    public void Hidden_while_it_opens_a_menu_answers_the_back_key_once_when_it_is_open_again()
    {
        Menu[] menus = Make("A", "B");
        menus[0].Show();
        Tick(0.1f);
        // Only half of the opening has run. The menu must still come to rest, or IsAnimating would
        // stay true.
        menus[0].Hide();
        Tick(1);
        Assert.False(MenuController.IsAnimating());

        menus[1].Show();
        Tick(1);
        menus[0].Show();
        menus[0].Show();
        Tick(1);
        Press(Key.Escape);
        Tick(1);
        // A was asked for twice but is queued once, and one press closes only A; otherwise B would
        // not be the one left.
        Assert.Equal(("B", 1), (Current(), MenuController.QueueCount()));
    }

    [Fact]
    public void A_menu_of_a_template_stays_while_it_waits_and_goes_when_it_closes()
    {
        _controller.m_prefabMenus["map"] = new ObjectTemplate("map", () => Menu.Make("x", isDestroyed: true).Owner);
        MenuBase map = MenuController.ShowAndGet("map", [], endOfQueue: false)!;
        Tick(1);
        Make("B")[0].Show();
        Tick(1);
        // Pushed aside, the menu is inactive but not destroyed, although it is marked to go when
        // hidden. Its name is the key it was asked for by, not the "x" it was made with.
        Assert.Equal((false, "map"), (map.Owner.ActiveSelf, map.Name));
        MenuController.Hide(null);
        Tick(1);
        Assert.Equal("map", Current());
        map.Hide();
        Tick(1);
        Assert.True(map == null);
        // A name without a template gives null instead of an exception.
        Assert.Null(MenuController.ShowAndGet("nothing", [], endOfQueue: false));
    }
}
