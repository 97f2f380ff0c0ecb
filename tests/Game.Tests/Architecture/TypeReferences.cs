using System.Reflection;
using System.Reflection.Emit;

namespace Game.Tests.Architecture;

/// <summary>Reads from compiled code which types each type uses. Nested types count as the type around them.</summary>
internal static class TypeReferences
{
    private const BindingFlags Own =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<short, OpCode> s_instructions =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    public static ILookup<Type, Type> In(Assembly assembly) => assembly.GetTypes().AsParallel()
        .SelectMany(type => UsedBy(type).SelectMany(Parts).Distinct().Select(used => (User: Outermost(type), Used: used)))
        .Where(pair => pair.Used.Assembly == assembly && pair.Used != pair.User && !pair.Used.Name.StartsWith('<'))
        .Distinct()
        .ToLookup(pair => pair.User, pair => pair.Used);

    private static IEnumerable<Type> UsedBy(Type type) =>
    [
        .. type.GetInterfaces(), .. type.BaseType is { } parent ? [parent] : Type.EmptyTypes,
        .. type.GetFields(Own).Select(field => field.FieldType),
        .. type.GetMethods(Own).Select(method => method.ReturnType),
        .. type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)).SelectMany(UsedBy),
    ];

    private static IEnumerable<Type> UsedBy(MethodBase method)
    {
        IEnumerable<Type> parameters = method.GetParameters().Select(parameter => parameter.ParameterType);
        if (method.GetMethodBody() is not { } body)
            return parameters;
        Type[] typeArguments = method.DeclaringType!.GetGenericArguments();
        Type[] arguments = method.IsGenericMethod ? method.GetGenericArguments() : [];
        return parameters.Concat(body.LocalVariables.Select(local => local.LocalType))
            .Concat(TokensIn(body.GetILAsByteArray()!).Select(token => method.Module.ResolveMember(token, typeArguments, arguments))
                .SelectMany(UsedWith));
    }

    private static IEnumerable<Type> UsedWith(MemberInfo? member) => member switch
    {
        Type type => [type],
        MethodInfo { IsGenericMethod: true } method => [method.DeclaringType!, .. method.GetGenericArguments()],
        _ => [member!.DeclaringType!],
    };

    /// <summary>The types, methods and fields that a method's instructions name.</summary>
    private static IEnumerable<int> TokensIn(byte[] code)
    {
        for (int at = 0; at < code.Length;)
        {
            OpCode instruction = s_instructions[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += instruction.Size;
            if (instruction.OperandType
                is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
                yield return BitConverter.ToInt32(code, at);
            at += instruction.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + (4 * BitConverter.ToInt32(code, at)),
                _ => 4,
            };
        }
    }

    /// <summary>Of a list of rooms: the list and the room.</summary>
    private static IEnumerable<Type> Parts(Type type) => type switch
    {
        { HasElementType: true } => Parts(type.GetElementType()!),
        { IsGenericParameter: true } => [],
        { IsConstructedGenericType: true } =>
            type.GetGenericArguments().SelectMany(Parts).Append(Outermost(type.GetGenericTypeDefinition())),
        _ => [Outermost(type)],
    };

    private static Type Outermost(Type type) => type.DeclaringType is { } around ? Outermost(around) : type;
}
