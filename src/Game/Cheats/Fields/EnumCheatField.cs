using System.Reflection;
using CheatsMenu.Attributes;
using Engine;
using Engine.Interface;

namespace CheatsMenu.Fields;

/// <summary>One of the names of an enumeration.</summary>
public sealed class EnumCheatField : AbstractCheatField
{
    private Dropdown _dropdown = null!;
    private Type _type = null!;

    public override bool IsType(Type? type, CheatType cheatType) => type is { IsEnum: true } && (cheatType & CheatType.All) != 0;

    public override void SetData(string? cheatName, CheatAttribute attr, MethodInfo function)
    {
        base.SetData(cheatName, attr, function);
        SetType(function.GetParameters()[0].ParameterType);
    }

    public override void SetData(string? cheatName, CheatAttribute attr, PropertyInfo property)
    {
        base.SetData(cheatName, attr, property);
        SetType(property.PropertyType);
        _button.Owner.SetActive(false);
        _dropdown.Interactable = property.CanWrite;
        _dropdown.Changed = _ => Apply();
    }

    protected override Component?[] Inputs()
    {
        _dropdown = Kit.Make<Dropdown>("List");
        _dropdown.Owner.Add<Panel>().Surface = Surfaces.Get("console list", () =>
            new Surface(new SurfaceLayer(ConsoleKit.Line, 8, new Padding(-1.5f)), new SurfaceLayer(ConsoleKit.Deep, 6.5f)));
        _dropdown.Caption = ConsoleKit.Label("", isBold: true);
        _dropdown.MakeRow = option => ConsoleKit.Button(option, () => { }, ConsoleKit.Raised).PreferredSize(220, 26);
        _dropdown.MakeList = MakeList;
        ShapeImage arrow = ConsoleKit.Triangle();
        arrow.Turn(isOpen: true);
        return [_dropdown.With(
            _dropdown.Caption.Fill(9, 0, 24, 0),
            arrow.Pin(1, 0.5f, -8, 4, 10, 8)).Left(220)];
    }

    protected override void Refresh(object value)
    {
        int option = _dropdown.Options.IndexOf(value.ToString() ?? "");
        if (option >= 0)
            _dropdown.SetSilently(option);
        else
            _dropdown.Caption!.Text = value.ToString() ?? "";
    }

    protected override void Apply() => Send(Enum.Parse(_type, _dropdown.Options[_dropdown.Value]));

    // Long lists scroll.
    private SceneObject MakeList()
    {
        float height = MathF.Min(_dropdown.Options.Count * 27 + 8, 300);
        return ConsoleKit.Box(ConsoleKit.Line, 8, Kit.Scroll(isHorizontal: false, Kit.Column(1)).Fill(4, 4, 4, 4))
            .At(0, 0, 220, height).Owner;
    }

    private void SetType(Type type)
    {
        _type = type;
        _dropdown.SetOptions(Enum.GetNames(type));
    }
}
