using System.Reflection;
using CheatsMenu.Attributes;
using CheatsMenu.Fields;
using Engine;
using Engine.Interface;

namespace CheatsMenu;

/// <summary>
/// The developers' console: a typed row for each member that carries a <see cref="CheatAttribute"/>, in groups that can be searched,
/// and the log of the program. It exists only in developer mode; the back-quote key opens it.
/// </summary>
public sealed partial class CheatMenuBuilder : Component
{
    private const BindingFlags AttrFlags = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    // The first field that supports a type creates its row.
    private static readonly AbstractCheatField[] _cheatFields =
    [
        new BoolCheatField(), new IntCheatField(), new FloatCheatField(), new StringCheatField(),
        new DateTimeCheatField(), new EnumCheatField(), new VectorCheatField(),
    ];

    private static readonly SceneInstance<CheatMenuBuilder> s_instance = new();

    private readonly List<CheatGroupHeader> _groups = [];

    private sealed record CheatMember(CheatAttribute Attribute, MemberInfo Member);

    public static CheatMenuBuilder? Instance => s_instance.Value;

    public void Show()
    {
        _window.Owner.SetActive(true);
        _searchField.Activate();
    }

    public void Hide() => _window.Owner.SetActive(false);

    /// <summary>Shows the groups whose name contains the text, all closed.</summary>
    public void HandleValueChange(string input)
    {
        foreach (CheatGroupHeader group in _groups)
        {
            group.IsExpanded = false;
            group.Owner.SetActive(group.Name.Contains(input, StringComparison.OrdinalIgnoreCase));
        }
    }

    /// <summary>Opens the group that was searched for, if it is the only one left.</summary>
    public void HandleEndEdit(string input)
    {
        if (input.Length == 0)
            return;
        HandleValueChange(input);
        List<CheatGroupHeader> found = _groups.FindAll(static group => group.Owner.ActiveSelf);
        if (found.Count == 1)
            found[0].IsExpanded = true;
        // Enter leaves it the focus, a click elsewhere doesn't.
        else if (Focus.Current == _searchField)
            _searchField.Activate();
    }

    protected override void OnWake() => s_instance.Set(this);

    protected override void OnStart()
    {
        _searchField.Changed = HandleValueChange;
        _searchField.EndEdit = HandleEndEdit;
        World.Compose(Build);
        Log.Written += Listen;
    }

    protected override void OnRemoved()
    {
        Log.Written -= Listen;
    }

    protected override void OnFrame()
    {
        if (!Input.WentUp(Key.Backquote))
            return;
        if (_window.Owner.ActiveSelf)
            Hide();
        else
            Show();
    }

    private void Build()
    {
        foreach ((string name, List<CheatMember> members) in Collect().OrderBy(static group => group.Key, StringComparer.CurrentCulture))
        {
            var header = CheatGroupHeader.Make(members.Count);
            header.SetData(name);
            _groups.Add(header);
            _container.With(header);
            _rows.With(header.ContentRect);
            foreach (CheatMember member in members.OrderBy(static m => m.Attribute.SortWeight)
                .ThenBy(static m => m.Attribute.Name, StringComparer.CurrentCulture))
                AddRow(header, member);
        }
    }

    private static Dictionary<string, List<CheatMember>> Collect()
    {
        var groups = new Dictionary<string, List<CheatMember>>();
        Type[] types = [.. Modules().SelectMany(static module => module.GetTypes()).Where(static type => !type.ContainsGenericParameters)];
        foreach (MemberInfo member in types.SelectMany(static type => type.GetMethods(AttrFlags))
            .Concat<MemberInfo>(types.SelectMany(static type => type.GetProperties(AttrFlags))))
        {
            if (member.GetCustomAttribute<CheatAttribute>() is not { } attribute)
                continue;
            string group = attribute.Group ?? member.DeclaringType!.Name;
            if (!groups.TryGetValue(group, out List<CheatMember>? members))
                groups[group] = members = [];
            if (member is not MethodInfo method || method.GetParameters().Length < 2)
                members.Add(new CheatMember(attribute, member));
        }

        return groups;
    }

    // This assembly and those that reference it.
    private static IEnumerable<Assembly> Modules()
    {
        Assembly own = typeof(CheatMenuBuilder).Assembly;
        return AppDomain.CurrentDomain.GetAssemblies()
            .Where(module => module == own || module.GetReferencedAssemblies().Any(other => other.FullName == own.FullName));
    }

    private static void AddRow(CheatGroupHeader header, CheatMember member)
    {
        var function = member.Member as MethodInfo;
        var property = member.Member as PropertyInfo;
        Type? type = property?.PropertyType ?? function!.GetParameters().FirstOrDefault()?.ParameterType;
        AbstractCheatField? template = type is null
            ? new VoidCheatField()
            : Array.Find(_cheatFields, field => field.IsType(type, property is null ? CheatType.Method : CheatType.Property));
        if (template is null)
            return;
        var row = (AbstractCheatField)SceneObject.With<RectTransform>(member.Member.Name).Add(template.GetType());
        row.Layout();
        if (property is not null)
            row.SetData(member.Attribute.Name, member.Attribute, property);
        else
            row.SetData(member.Attribute.Name, member.Attribute, function!);
        header.ContentRect.With(row.PreferredSize(100, 32));
    }
}
