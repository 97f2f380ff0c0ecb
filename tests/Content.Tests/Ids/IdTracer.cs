/*
 * Walks Roslyn's operation trees backwards from the places that take or compare an id to the
 * string constants that can end up there. Find starts at the arguments of marked parameters and at
 * whatever is compared with an id; Trace then handles one expression at a time and calls itself on
 * those it gets its value from. The Context handed along says which part of a tuple is wanted,
 * whether the text is only a piece of an id and through which calls the walk came. Constants end
 * up in _found by way of Record.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Operations;

namespace Content.Tests.Ids;

/// <param name="IsFragment">The code joins it with other text to make the id.</param>
internal sealed record IdLiteral(string Text, bool IsFragment, string File, int Line);

/// <summary>
/// Finds the string constants that can reach a parameter, by walking backwards through callers, variables, tables and return
/// values. A collection stands for its elements. It doesn't follow mutable fields or the arguments of delegates.
/// </summary>
internal sealed class IdTracer(CodeIndex code)
{
    /// <summary>
    /// Each nested call makes a new Context, so _visited alone wouldn't stop at a method that calls
    /// itself. A seventh level is dropped.
    /// </summary>
    private const int DeepestCall = 6;
    /// <summary>
    /// A growing path makes a new Context too, so a loop that keeps taking parts of tuples needs
    /// this bound to end.
    /// </summary>
    private const int DeepestTuple = 4;

    /// <summary>
    /// The context belongs to the key because one expression can be reached for different parts of
    /// its tuples or through different calls. Records compare by value, so an equal context built
    /// anew is recognised.
    /// </summary>
    private readonly HashSet<(IOperation, Context)> _visited = [];
    private readonly HashSet<IdLiteral> _found = [];

    /// <summary>The call whose result is being traced, so that a shared helper only leads back to this caller's arguments.</summary>
    private sealed record Call(IInvocationOperation Invocation, Call? Outer, int Depth);

    /// <summary>
    /// TuplePath has one zero-based digit for each nested tuple, outermost first: "10" means the
    /// second element, and of that the first.
    /// </summary>
    private sealed record Context(string TuplePath = "", bool IsFragment = false, Call? Call = null);

    /// <param name="isMarked">Whether a parameter, field or return value is marked as an id.</param>
    public static IReadOnlySet<IdLiteral> Find(CodeIndex code, Func<ISymbol, bool> isMarked)
    {
        var tracer = new IdTracer(code);
        tracer.Trace(code.PassedParameters.Where(parameter => isMarked(parameter)).SelectMany(code.ArgumentsFor), new Context());
        foreach (IOperation compared in code.ComparedWith(new IdFinder(code, isMarked).IsId))
            tracer.Trace(compared, new Context());
        return tracer._found;
    }

    private void Trace(IEnumerable<ValueSource> sources, Context context)
    {
        // The source's path goes in front because it is applied first. If a variable is element 1
        // of its source and element 0 of the variable is wanted, the path becomes "10".
        foreach (ValueSource source in sources)
            Trace(source.Expression, context with { TuplePath = source.TuplePath + context.TuplePath });
    }

    private void Trace(IOperation? expression, Context context)
    {
        if (expression is null || context.TuplePath.Length > DeepestTuple || !_visited.Add((expression, context)))
            return;

        // The order of the cases matters. Constants come first, so "a" + "b", which is itself a
        // constant, is recorded whole and not as two fragments. Tuple elements are fields as well
        // and must come before readonly fields, as delegate calls must come before other calls.
        switch (expression)
        {
            case { ConstantValue.Value: string text }:
                Record(text, expression, context);
                break;
            case IInterpolatedStringOperation or IBinaryOperation { Type.SpecialType: SpecialType.System_String }:
                foreach (IOperation part in expression.ChildOperations)
                    Trace(part, context with { IsFragment = true });
                break;
            case ITupleOperation tuple when context.TuplePath is [var digit, .. var rest]:
                Trace(tuple.Elements.ElementAtOrDefault(digit - '0'), context with { TuplePath = rest });
                break;
            case IFieldReferenceOperation { Field.CorrespondingTupleField.Name: [.., var number] } element:
                // ItemN counts from one and the path from zero: P in (string, string P) is Item2,
                // so "1" is put in front.
                Trace(element.Instance, context with { TuplePath = (number - '1') + context.TuplePath });
                break;
            case IFieldReferenceOperation { Field.IsReadOnly: true } field:
                // The field got its value outside the call being traced, so that call's arguments
                // no longer apply.
                Trace(code.ValuesOf(field.Field), context with { Call = null });
                break;
            case IPropertyReferenceOperation property:
                TraceProperty(property, context);
                break;
            case ILocalReferenceOperation local:
                Trace(code.ValuesOf(local.Local), context);
                break;
            case IParameterReferenceOperation parameter:
                TraceParameter(parameter, context);
                break;
            case IInvocationOperation { TargetMethod.MethodKind: MethodKind.DelegateInvoke } callback:
                Trace(callback.Instance, context);
                break;
            case IDelegateCreationOperation { Target: IAnonymousFunctionOperation lambda }:
                Trace(code.ValuesOf(lambda.Symbol), context);
                break;
            case IInvocationOperation invocation:
                TraceResult(invocation, context);
                break;
            default:
                // Conditions are not among the alternatives: of b ? x : y only x and y are
                // followed. For a kind of expression that isn't listed, the walk ends here without
                // a result.
                foreach (IOperation alternative in Alternatives(expression))
                    Trace(alternative, context);
                break;
        }
    }

    /// <summary>The inner expressions whose value an expression hands on.</summary>
    private static IEnumerable<IOperation> Alternatives(IOperation expression) => expression switch
    {
        IConditionalOperation choice => choice.ChildOperations.Skip(1),
        ISwitchExpressionOperation choice => choice.Arms.Select(arm => arm.Value),
        IConditionalAccessOperation access => [access.WhenNotNull],
        IArrayElementReferenceOperation element => [element.ArrayReference],
        IInterpolationOperation hole => [hole.Expression],
        IArrayCreationOperation array => array.Initializer?.ElementValues ?? [],
        IObjectCreationOperation creation => creation.Initializer?.Initializers ?? [],
        ISimpleAssignmentOperation assignment => [assignment.Value],
        IConstantPatternOperation pattern => [pattern.Value],
        IBinaryPatternOperation or INegatedPatternOperation or IConversionOperation or ICoalesceOperation or ICollectionExpressionOperation
            or ISpreadOperation or IInterpolatedStringTextOperation => expression.ChildOperations,
        _ => [],
    };

    private void TraceProperty(IPropertyReferenceOperation reference, Context context)
    {
        IPropertySymbol property = reference.Property;
        if (property.IsIndexer || property.ContainingType.OriginalDefinition.SpecialType == SpecialType.System_Nullable_T)
        {
            // An indexer hands out an element and a nullable's Value its content, so both lead
            // back to the object they are read from.
            Trace(reference.Instance, context);
            return;
        }

        context = context with { Call = null };
        // A computed part, as in $"{Identifier}-plan", makes a name that is only tried.
        if (!context.IsFragment)
            Trace(code.ValuesOf(property.GetMethod), context);
        // Values given to the property itself are followed only if it can't be set after
        // construction.
        if (property.SetMethod is null or { IsInitOnly: true })
            Trace(code.ValuesOf(property), context);
        if (property.ContainingType.IsRecord)
            Trace(RecordParameters(property).SelectMany(code.ArgumentsFor), context);
    }

    /// <summary>
    /// A positional record's property shares its name with a constructor parameter. For R(string
    /// Text, string Plan), reading Plan leads to "yes1" in new("no", "yes1") and not to "no".
    /// </summary>
    private static IEnumerable<IParameterSymbol> RecordParameters(IPropertySymbol property) =>
        property.ContainingType.InstanceConstructors.SelectMany(constructor => constructor.Parameters)
            .Where(parameter => parameter.Name == property.Name);

    private void TraceParameter(IParameterReferenceOperation reference, Context context)
    {
        IParameterSymbol parameter = reference.Parameter;
        Trace(code.ValuesOf(parameter), context);
        // A query's lambda gets its parameter from the collection. Otherwise the call being traced
        // decides, and since its argument was written in the caller, the walk goes on with Outer:
        // coming from Any("yes1", "yes2"), it doesn't touch Any("no") elsewhere. Without a
        // matching call, the arguments of all known callers count.
        if (QueriedCollection(reference) is { } collection)
            Trace(collection, context);
        else if (context.Call?.Invocation.Arguments.FirstOrDefault(argument => IsSame(argument.Parameter, parameter)) is { } passed)
            Trace(passed.Value, context with { Call = context.Call.Outer });
        else
            Trace(code.ArgumentsFor(parameter), context with { Call = null });
    }

    /// <summary>For the first parameter of a lambda in a call such as <c>rooms.Where(room => ...)</c>: the collection.</summary>
    private static IOperation? QueriedCollection(IParameterReferenceOperation reference)
    {
        IParameterSymbol parameter = reference.Parameter;
        IOperation? lambda = reference;
        while (lambda is not null && !IsSame((lambda as IAnonymousFunctionOperation)?.Symbol.Parameters.FirstOrDefault(), parameter))
            lambda = lambda.Parent;
        // Above the lambda come the delegate creation, the argument and then the call. An
        // extension method has no Instance, so its first argument is the collection. Methods
        // declared in the compiled sources are excluded, as they can call the lambda with
        // anything.
        return lambda?.Parent?.Parent?.Parent is IInvocationOperation query && !IsOurs(query.TargetMethod)
            ? query.Instance ?? query.Arguments[0].Value
            : null;
    }

    private void TraceResult(IInvocationOperation invocation, Context context)
    {
        IMethodSymbol method = invocation.TargetMethod.OriginalDefinition;
        // The game's own generic methods are treated like library methods, by their type
        // parameters.
        if (IsOurs(method) && !method.IsGenericMethod)
        {
            int depth = (context.Call?.Depth ?? 0) + 1;
            if (depth <= DeepestCall)
                Trace(code.ValuesOf(method), context with { Call = new Call(invocation, context.Call, depth) });
            return;
        }

        // A generic method can only return a T that it was given: as an argument, in a collection or by a lambda.
        ITypeParameterSymbol[] returned = [.. TypeParameters(method.ReturnType)];
        // Here the T belongs to the type and not to the method, as in List<T>.Find, so the value
        // comes out of the instance.
        if (method.ContainingType.TypeParameters.Any(returned.Contains))
            Trace(invocation.Instance, context);
        foreach (IArgumentOperation argument in invocation.Arguments)
        {
            ITypeSymbol type = argument.Parameter!.OriginalDefinition.Type;
            // In t.Select(x => x.P) the result type occurs only in what the lambda returns, so t
            // is skipped here and reached later through x. A call such as Trim() returns no type
            // parameter, and none of its arguments are followed.
            if (argument.Value is not IDelegateCreationOperation { Target: IAnonymousFunctionOperation lambda })
                Trace(TypeParameters(type).Any(returned.Contains) ? argument.Value : null, context);
            else if (type is INamedTypeSymbol { DelegateInvokeMethod: { ReturnType: var result } }
                && TypeParameters(result).Any(returned.Contains))
                Trace(code.ValuesOf(lambda.Symbol), context);
        }
    }

    private static IEnumerable<ITypeParameterSymbol> TypeParameters(ITypeSymbol type) => type switch
    {
        ITypeParameterSymbol parameter => [parameter],
        IArrayTypeSymbol array => TypeParameters(array.ElementType),
        INamedTypeSymbol named => named.TypeArguments.SelectMany(TypeParameters),
        _ => [],
    };

    /// <summary>
    /// Symbols from referenced assemblies have no syntax in this compilation.
    /// </summary>
    private static bool IsOurs(IMethodSymbol method) => !method.DeclaringSyntaxReferences.IsEmpty;

    private static bool IsSame(ISymbol? a, ISymbol b) =>
        SymbolEqualityComparer.Default.Equals(CodeIndex.Declaration(a), CodeIndex.Declaration(b));

    private void Record(string text, IOperation expression, Context context)
    {
        // A path that is left over means that part of a tuple was wanted where a plain string
        // turned up, so the text isn't the value in question.
        if (text.Length == 0 || context.TuplePath.Length > 0)
            return;
        // Roslyn counts lines from zero, editors from one.
        FileLinePositionSpan place = expression.Syntax.GetLocation().GetLineSpan();
        _found.Add(new IdLiteral(text, context.IsFragment, place.Path, place.StartLinePosition.Line + 1));
    }
}
