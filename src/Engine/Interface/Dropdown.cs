/*
 * Keeps the index of the chosen option and shows its text in the caption. Submit toggles the list:
 * Open puts a cover over the root canvas and has Fill build the rows in it, and Close destroys the
 * cover with all it holds. A row's click closes the list and sets Value, which reports a change
 * through Changed. Nothing opens without a canvas, both Make functions and at least one option.
 */
using System.Numerics;

namespace Engine.Interface;

/// <summary>One choice out of a list that opens on a press.</summary>
public sealed class Dropdown : Selectable, IPointerClick
{
    private SceneObject? _list;
    private int _value;

    public List<string> Options { get; } = [];

    /// <summary>Shows the chosen option.</summary>
    public Label? Caption { get; set; }

    /// <summary>Creates the open list's container. Rows go into its first scroll view, or into the container itself.</summary>
    public Func<SceneObject>? MakeList { get; set; }

    /// <summary>Creates the row for an option.</summary>
    public Func<string, Button>? MakeRow { get; set; }

    public Action<int>? Changed { get; set; }

    public bool IsOpen => _list != null;

    public int Value
    {
        get => _value;
        set => Set(value, isSilent: false);
    }

    public void SetSilently(int value) => Set(value, isSilent: true);

    public void SetOptions(IEnumerable<string> options)
    {
        Options.Clear();
        Options.AddRange(options);
        // Keeps the index valid without invoking Changed: 4 becomes 1 when two options are left.
        // The inner Max keeps the upper limit from being -1 for an empty list, on which Clamp
        // would throw.
        _value = Math.Clamp(_value, 0, Math.Max(0, Options.Count - 1));
        Show();
    }

    public void PointerClicked(PointerEvent pointer) => Submit();

    public override void Submit()
    {
        if (!CanBeUsed)
            return;
        if (IsOpen)
            Close();
        else
            Open();
    }

    public void Close()
    {
        Destroy(_list);
        _list = null;
    }

    protected internal override void OnWake() => Show();

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        // The list hangs below the root canvas and not below this object, so it has to be removed
        // separately.
        Close();
    }

    private void Open()
    {
        if (Canvas.Root(Transform) is not { } canvas || MakeList is null || MakeRow is null || Options.Count == 0)
            return;
        // A press anywhere else closes the list.
        _list = SceneObject.With<RectTransform>("List", canvas.Transform);
        var cover = (RectTransform)_list.Transform;
        cover.AnchorMin = Vector2.Zero;
        cover.AnchorMax = Vector2.One;
        cover.SizeDelta = Vector2.Zero;
        // A clear block is not drawn but still takes the pointer, so the button gets the presses
        // that miss the list.
        _list.Add<Block>().Colour = Colour.Clear;
        _list.Add<Button>().Clicked = Close;
        World.Compose(Fill);
        Layouts.RebuildNow(cover);
    }

    private void Fill()
    {
        SceneObject frame = MakeList!();
        frame.Transform.SetParent(_list!.Transform, keepWorldPlace: false);
        Rect own = ((RectTransform)Transform).WorldRect;
        var place = (RectTransform)frame.Transform;
        // Anchored at the middle, where the canvas's units start, and held by its upper left
        // corner, the list hangs from the dropdown's lower left corner.
        place.AnchorMin = place.AnchorMax = new Vector2(0.5f, 0.5f);
        place.Pivot = new Vector2(0, 1);
        place.SizeDelta = new Vector2(own.Width, place.SizeDelta.Y);
        place.AnchoredPosition = new Vector2(own.X, own.Y);
        Transform rows = frame.GetInChildren<ScrollView>(includeInactive: true)?.Content ?? frame.Transform;
        for (int i = 0; i < Options.Count; i++)
        {
            // The handlers need a copy each: they would share the loop variable, which ends at
            // Options.Count.
            int choice = i;
            Button row = MakeRow!(Options[i]);
            row.Transform.SetParent(rows, keepWorldPlace: false);
            row.Clicked = () =>
            {
                // Closing first lets Changed handlers find the list closed.
                Close();
                Value = choice;
            };
        }
    }

    private void Set(int value, bool isSilent)
    {
        // Clamped before the comparison: with three options, 7 means 2, and changes nothing if 2
        // is already chosen.
        value = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
        if (value == _value)
            return;
        _value = value;
        Show();
        if (!isSilent)
            Changed?.Invoke(value);
    }

    private void Show()
    {
        // Without options the index is 0, which is not below the count, so the caption is emptied.
        if (Caption != null)
            Caption.Text = _value < Options.Count ? Options[_value] : "";
    }
}
