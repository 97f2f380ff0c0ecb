using System.Numerics;
using Engine.Interface;

namespace Engine.Tests.Interface;

public sealed class WidgetTests : InterfaceTest
{
    [Fact]
    public void A_click_reaches_only_the_topmost_widget()
    {
        int below = 0, above = 0;
        Button lower = Put<Button>(0, 0, 200, 50);
        lower.Clicked = () => below++;
        CanvasGroup cover = Put<CanvasGroup>(0, 0, 1280, 720);
        Button upper = Put<Button>(0, 0, 100, 50, cover.Owner);
        upper.Clicked = () => above++;

        Click(0, 0);
        Assert.Equal((0, 1), (below, above));
        cover.Interactable = false;
        Click(0, 0);
        Assert.Equal((0, 1), (below, above));
        cover.Alpha = 0;
        Click(0, 0);
        Assert.Equal((1, 1), (below, above));
        lower.Interactable = false;
        Click(0, 0);
        Assert.Equal((1, 1), (below, above));
        Root.Get<TouchTarget>()!.Enabled = false;
        Assert.False(PointerEvents.IsOverInterface(At(0, 0)));
    }

    [Fact]
    public void A_button_does_nothing_when_the_window_loses_the_press()
    {
        int clicks = 0;
        Put<Button>(0, 0, 200, 50).Clicked = () => clicks++;
        Input.Push(InputEvent.Press(At(0, 0)));
        Tick();
        Input.Push(InputEvent.Lose(At(0, 0)));
        Tick(3);
        Assert.Equal(0, clicks);
        Click(0, 0);
        Assert.Equal(1, clicks);
    }

    private sealed class Thing : Component, IDrag, IDragEnd
    {
        public string Seen = "";

        public void Dragged(PointerEvent pointer) => Seen += "moved ";

        public void DragEnded(PointerEvent pointer) => Seen += "ended";
    }

    private sealed class Basket : Component, IDrop
    {
        public SceneObject? Got;

        public void Dropped(PointerEvent pointer) => Got = pointer.Dragged;
    }

    [Fact]
    public void Dragging_a_widget_onto_another_does_not_click_its_button()
    {
        int clicks = 0;
        Thing thing = Put<Thing>(-200, 0, 100, 100);
        Put<Button>(0, 0, 80, 80, thing.Owner).Clicked = () => clicks++;
        Basket basket = Put<Basket>(200, 0, 100, 100);
        Drag(new Vector2(-200, 0), new Vector2(200, 0));
        Assert.Equal((0, "moved moved ended"), (clicks, thing.Seen));
        Assert.Equal(thing.Owner, basket.Got);
        Drag(new Vector2(-200, 0), new Vector2(-185, 0));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        string told = "";
        ToggleGroup group = Put<ToggleGroup>(0, 0, 10, 10);
        Toggle[] toggles = Enumerable.Range(0, 3).Select(i =>
        {
            Toggle toggle = Put<Toggle>(i * 100, 0, 80, 40);
            toggle.Group = group;
            toggle.Changed = on => told += $"{i}{(on ? "+" : "-")} ";
            return toggle;
        }).ToArray();
        toggles[0].SetSilently(true);
        Click(100, 0);
        Click(100, 0);
        toggles[2].IsOn = true;
        Assert.Equal("0- 1+ 1- 2+ ", told);
        Assert.Equal(toggles[2], group.Current);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_keeps_whole_steps()
    {
        Slider slider = Put<Slider>(0, 0, 200, 20);
        slider.Max = 10;
        slider.IsWhole = true;
        float told = -1;
        slider.Changed = value => told = value;
        Drag(new Vector2(-90, 0), new Vector2(33, 0));
        Assert.Equal((7, 7), (slider.Value, told));
        Drag(new Vector2(44, 0), new Vector2(56, 0));
        Assert.Equal(8, slider.Value);
        slider.Value = 99;
        Assert.Equal((10, 10), (slider.Value, told));
    }

    [Fact]
    public void An_error_in_what_a_key_does_is_survived()
    {
        InputField field = Put<InputField>(0, 0, 200, 40);
        field.Changed = field.EndEdit = static _ => throw new InvalidOperationException("on purpose");
        Click(0, 0);
        Input.Push(InputEvent.Typed('a'));
        Tick();
        Press(Key.Enter);
        Assert.Equal("a", field.Text);
    }

    [Fact]
    public void A_field_takes_typing_pasting_and_a_limit()
    {
        InputField field = Put<InputField>(0, 0, 200, 40);
        field.CharacterLimit = 10;
        string ended = "";
        field.EndEdit = text => ended += text + "|";
        Click(0, 0);
        Type("Milo!");
        Press(Key.Backspace);
        Press(Key.Home);
        Type("é ");
        Assert.Equal("é Milo", field.Text);

        Input.Push(InputEvent.Down(Key.Control));
        Press(Key.A);
        Press(Key.C);
        Press(Key.End);
        Press(Key.V);
        Input.Push(InputEvent.Up(Key.Control));
        Tick();
        Assert.Equal("é Miloé Mi", field.Text);

        Press(Key.Enter);
        Type("x");
        Assert.Equal(("é Miloé Mi", "é Miloé Mi|"), (field.Text, ended));
        Click(0, 0);
        Click(500, 300);
        Assert.Equal("é Miloé Mi|é Miloé Mi|", ended);

        // The first click selects all.
        Click(0, 0);
        Type("Tuva");
        Assert.Equal("Tuva", field.Text);

        static void Type(string text)
        {
            foreach (char c in text)
                Input.Push(InputEvent.Typed(c));
            Tick();
        }
    }

    [Fact]
    public void A_field_takes_no_half_of_a_picture_character()
    {
        InputField field = Put<InputField>(0, 0, 200, 40);
        field.CharacterLimit = 1;
        Click(0, 0);
        Input.Push(InputEvent.Typed(0x1F600));
        Tick();
        Assert.Equal("", field.Text);
    }

    [Fact]
    public void A_dropdown_takes_a_choice_and_closes_on_a_press_elsewhere()
    {
        Dropdown dropdown = Put<Dropdown>(0, 100, 200, 40);
        dropdown.SetOptions(["one", "two", "three"]);
        dropdown.MakeList = () =>
        {
            var list = SceneObject.With<RectTransform>("list");
            list.Add<StackLayout>().IsVertical = true;
            list.Add<SizeFitter>();
            return list;
        };
        dropdown.MakeRow = _ =>
        {
            var row = SceneObject.With<RectTransform>("row");
            row.Add<Block>();
            row.Add<LayoutElement>().Preferred = new Vector2(200, 30);
            return row.Add<Button>();
        };
        Click(0, 100);
        Assert.True(dropdown.IsOpen);
        Click(500, 0);
        Assert.False(dropdown.IsOpen);
        Click(0, 100);
        Click(0, 80 - 45);
        Assert.Equal((1, false), (dropdown.Value, dropdown.IsOpen));
    }

    [Fact]
    public void A_list_scrolls_within_its_bounds()
    {
        ScrollView view = Put<ScrollView>(0, 0, 300, 100);
        view.IsHorizontal = true;
        view.IsVertical = false;
        view.IsClamped = true;
        var content = (RectTransform)Put<StackLayout>(0, 0, 600, 100, view.Owner).Transform;
        view.Content = content;
        content.Pivot = new Vector2(0, 0.5f);
        content.AnchorMin = content.AnchorMax = new Vector2(0, 0.5f);
        content.AnchoredPosition = Vector2.Zero;
        RectTransform[] items = Enumerable.Range(0, 6).Select(_ =>
        {
            LayoutElement item = Put<LayoutElement>(0, 0, 1, 1, content.Owner);
            item.Preferred = new Vector2(100, 100);
            return (RectTransform)item.Transform;
        }).ToArray();
        Tick();
        Drag(new Vector2(0, 0), new Vector2(100, 0));
        Assert.Equal(0, view.NormalisedPosition.X);
        view.NormalisedPosition = new Vector2(1, 0);
        Assert.Equal(new Rect(50, -50, 100, 100), items[5].WorldRect);
    }

    [Fact]
    public void An_animator_opens_and_closes()
    {
        float shown = -1;
        StateAnimator animator = Put<StateAnimator>(0, 0, 10, 10).AddOpenAndClose(0.5f, t => shown = t);
        Assert.False(animator.IsIn("Closed"));
        Tick();
        Assert.True(animator.IsIn("Closed"));
        animator.SetBool("Open", true);
        Tick(8);
        Assert.InRange(shown, 0.3f, 0.7f);
        Tick(12);
        Assert.True(animator.IsIn("Opened"));
        animator.Speed = 0;
        animator.Play("Closing", 0.25f);
        Tick(30);
        Assert.Equal((0.75f, true), (shown, animator.IsIn("Closing")));
    }
}
