using System.Numerics;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>A single-line text box. The object's rectangle receives pointer input, the label shows the text.</summary>
public sealed class InputField : Selectable, IDrag, IPointerClick
{
    private string _text = "";
    private int _caret, _anchor;
    private bool _wasWriting;

    /// <summary>The label that shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while the text is empty.</summary>
    public Label? Placeholder { get; set; }

    /// <summary>The maximum length; 0 for no limit.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>Filters typed characters; null accepts all.</summary>
    public Func<char, bool>? Accepts { get; set; }

    /// <summary>Raised at each change, also when the text is set in code.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Raised when editing ends: on Enter, or when the focus is lost.</summary>
    public Action<string>? EndEdit { get; set; }

    public string Text
    {
        get => _text;
        set => Set(value, isSilent: false);
    }

    public int Caret => _caret;

    public bool IsWriting { get; private set; }

    private (int First, int End) Selection => (Math.Min(_caret, _anchor), Math.Max(_caret, _anchor));

    public void SetSilently(string text) => Set(text, isSilent: true);

    /// <summary>Starts editing, with all text selected.</summary>
    public void Activate()
    {
        Focus.Current = this;
        Begin();
        _anchor = 0;
        _caret = _text.Length;
    }

    /// <summary>The first click selects all, so that typing replaces it. The next one places the caret.</summary>
    public void PointerClicked(PointerEvent pointer)
    {
        if (IsWriting && !_wasWriting)
            (_anchor, _caret) = (0, _text.Length);
    }

    public override void PointerPressed(PointerEvent pointer)
    {
        base.PointerPressed(pointer);
        if (!CanBeUsed)
            return;
        _wasWriting = IsWriting;
        Focus.Current = this;
        Begin();
        _caret = _anchor = CaretAt(pointer);
    }

    public void Dragged(PointerEvent pointer)
    {
        if (IsWriting)
            _caret = CaretAt(pointer);
    }

    public override void Submit()
    {
        if (IsWriting)
            Stop();
        else
            Activate();
    }

    protected internal override void OnWake()
    {
        if (Label != null)
            Label.Owner.GetOrAdd<CaretLine>().Field = this;
        Show();
    }

    protected internal override void OnFocus(bool hasFocus)
    {
        if (hasFocus)
            Begin();
        else
            Stop();
    }

    protected internal override void OnKeys()
    {
        if (!IsWriting)
            return;
        bool isCommand = Input.IsHeld(Key.Control);
        if (!isCommand && Allowed(Input.Typed) is { Length: > 0 } typed)
            Insert(typed);
        if (isCommand)
            RunCommand();
        if (KeyRepeat.Pressed(Key.Backspace))
            Delete(-1);
        if (KeyRepeat.Pressed(Key.Delete))
            Delete(1);
        if (KeyRepeat.Pressed(Key.Left))
            Go(_caret == _anchor || Input.IsHeld(Key.Shift) ? _caret - 1 : Selection.First);
        if (KeyRepeat.Pressed(Key.Right))
            Go(_caret == _anchor || Input.IsHeld(Key.Shift) ? _caret + 1 : Selection.End);
        if (KeyRepeat.Pressed(Key.Home))
            Go(0);
        if (KeyRepeat.Pressed(Key.End))
            Go(_text.Length);
    }

    private void RunCommand()
    {
        (int first, int end) = Selection;
        if (Input.WentDown(Key.A))
        {
            _anchor = 0;
            _caret = _text.Length;
        }
        if (Input.WentDown(Key.V))
            Insert(Allowed(Clipboard.Read()));
        if (first == end)
            return;
        if (Input.WentDown(Key.C) || Input.WentDown(Key.X))
            Clipboard.Write(_text[first..end]);
        if (Input.WentDown(Key.X))
            Insert("");
    }

    private string Allowed(string text) => string.Concat(text.Where(c => !char.IsControl(c) && Accepts?.Invoke(c) != false));

    private void Insert(string piece)
    {
        (int first, int end) = Selection;
        int room = CharacterLimit > 0 ? CharacterLimit - (_text.Length - (end - first)) : int.MaxValue;
        piece = Start(piece, Math.Max(0, room));
        string text = string.Concat(_text.AsSpan(0, first), piece, _text.AsSpan(end));
        int caret = first + piece.Length;
        Set(text, isSilent: false);
        _caret = _anchor = Math.Min(caret, _text.Length);
    }

    private void Delete(int step)
    {
        if (_caret == _anchor)
            _anchor = Math.Clamp(Step(step), 0, _text.Length);
        if (_caret != _anchor)
            Insert("");
    }

    // Moves over a surrogate pair as one character.
    private int Step(int step)
    {
        int to = _caret + step;
        return to > 0 && to < _text.Length && char.IsLowSurrogate(_text[to]) ? to + step : to;
    }

    // Halves no surrogate pair.
    private static string Start(string text, int length) =>
        length >= text.Length ? text : text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];

    private void Go(int to)
    {
        _caret = Math.Clamp(to, 0, _text.Length);
        if (!Input.IsHeld(Key.Shift))
            _anchor = _caret;
    }

    private int CaretAt(PointerEvent pointer) =>
        Label == null ? _text.Length : Math.Clamp(Label.FindCaret(Label.Rect.ToLocal(pointer.On(Transform))), 0, _text.Length);

    private void Begin()
    {
        if (IsWriting || !CanBeUsed)
            return;
        IsWriting = true;
        _caret = _anchor = _text.Length;
        Show();
    }

    private void Stop()
    {
        if (!IsWriting)
            return;
        IsWriting = false;
        Show();
        EndEdit?.Invoke(_text);
    }

    private void Set(string? text, bool isSilent)
    {
        text ??= "";
        if (CharacterLimit > 0)
            text = Start(text, CharacterLimit);
        if (text == _text)
            return;
        _text = text;
        _caret = Math.Min(_caret, text.Length);
        _anchor = Math.Min(_anchor, text.Length);
        Show();
        if (!isSilent)
            Changed?.Invoke(text);
    }

    private void Show()
    {
        if (Label != null)
            Label.Text = _text;
        Placeholder?.Owner.SetActive(_text.Length == 0 && !IsWriting);
    }

    /// <summary>Draws the caret and the selection, over the field's label.</summary>
    private sealed class CaretLine : Graphic
    {
        private static readonly Colour s_chosen = Colour.Parse("#7FB4DC66");

        public CaretLine()
        {
            TakesPointer = false;
            Colour = Colour.Parse("#E4676B");
        }

        public InputField? Field { get; set; }

        protected internal override void Paint(CanvasPainter painter)
        {
            if (Field is not { IsWriting: true } field || field.Label == null)
                return;
            float height = field.Label.FontSize * 1.2f;
            Vector2 at = field.Label.CaretAt(field._caret);
            if (field._caret != field._anchor)
            {
                Vector2 from = field.Label.CaretAt(field._anchor);
                painter.Rect(
                    default,
                    new Rect(MathF.Min(at.X, from.X), at.Y - height / 2, MathF.Abs(at.X - from.X), height),
                    s_chosen,
                    Shading.Fill);
            }

            if (Clock.UnscaledNow % 1 < 0.6)
                painter.Rect(default, new Rect(at.X, at.Y - height / 2, 2.5f, height), Colour, Shading.Fill);
        }
    }
}
