using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Operations;

namespace Content.Tests.Ids;

/// <summary>An expression, or a part of it.</summary>
/// <param name="TuplePath">One digit for each level of tuple elements to select: "1" is the second element.</param>
internal readonly record struct ValueSource(IOperation Expression, string TuplePath = "");

/// <summary>Lists for each variable, parameter and method of a compilation the expressions that give it a value.</summary>
internal sealed class CodeIndex
{
    private readonly ILookup<ISymbol?, ValueSource> _values;
    private readonly ILookup<ISymbol?, ValueSource> _arguments;
    private readonly (IOperation Tested, IOperation Expected)[] _comparisons;

    public CodeIndex(CSharpCompilation compilation)
    {
        SymbolEqualityComparer comparer = SymbolEqualityComparer.Default;
        IOperation[] operations = [.. compilation.SyntaxTrees.AsParallel().SelectMany(tree => OperationsIn(compilation, tree))];
        _values = operations.SelectMany(Writes).ToLookup(write => Declaration(write.Target), write => write.Source, comparer);
        _arguments = operations.OfType<IArgumentOperation>()
            .ToLookup(argument => Declaration(argument.Parameter), argument => new ValueSource(argument.Value), comparer);
        _comparisons = [.. operations.SelectMany(Comparisons)];
    }

    public IEnumerable<IParameterSymbol> PassedParameters => _arguments.Select(group => group.Key).OfType<IParameterSymbol>();

    /// <summary>What the code compares with expressions of a kind: in "==", patterns and searches of a list.</summary>
    public IEnumerable<IOperation> ComparedWith(Func<IOperation, bool> isOfKind) =>
        _comparisons.Where(comparison => isOfKind(comparison.Tested)).Select(static comparison => comparison.Expected);

    /// <summary>What is assigned to a variable, or returned by a method and its overrides.</summary>
    public IEnumerable<ValueSource> ValuesOf(ISymbol? symbol) => _values[Declaration(symbol)];

    public IEnumerable<ValueSource> ArgumentsFor(IParameterSymbol parameter) => _arguments[Declaration(parameter)];

    /// <summary>The one symbol that stands for all overrides and generic instances of a member.</summary>
    public static ISymbol? Declaration(ISymbol? symbol) => symbol switch
    {
        IMethodSymbol { OverriddenMethod: { } overridden } => Declaration(overridden),
        IParameterSymbol { ContainingSymbol: IMethodSymbol method, Ordinal: >= 0 } parameter =>
            ((IMethodSymbol)Declaration(method)!).Parameters[parameter.Ordinal],
        _ => symbol?.OriginalDefinition,
    };

    private static IEnumerable<IOperation> OperationsIn(CSharpCompilation compilation, SyntaxTree tree)
    {
        SemanticModel model = compilation.GetSemanticModel(tree);
        return tree.GetRoot().DescendantNodes()
            .Where(node => node is BaseMethodDeclarationSyntax or AccessorDeclarationSyntax or TypeDeclarationSyntax
                or ArrowExpressionClauseSyntax or EqualsValueClauseSyntax)
            .Select(node => model.GetOperation(node))
            .Where(operation => operation is { Parent: null })
            .SelectMany(operation => operation.DescendantsAndSelf());
    }

    private static IEnumerable<(ISymbol? Target, ValueSource Source)> Writes(IOperation operation) => operation switch
    {
        IVariableDeclaratorOperation { Initializer: { } initializer } local => [(local.Symbol, new(initializer.Value))],
        IFieldInitializerOperation field => [(field.InitializedFields[0], new(field.Value))],
        IPropertyInitializerOperation property => [(property.InitializedProperties[0], new(property.Value))],
        IAssignmentOperation assignment => Assign(assignment.Target, new(assignment.Value)),
        IForEachLoopOperation loop => Assign(loop.LoopControlVariable, new(loop.Collection)),
        IIsPatternOperation { Pattern: IRecursivePatternOperation pattern } test => [(pattern.DeclaredSymbol, new(test.Value))],
        IInvocationOperation { TargetMethod.Name: "Add" or "AddRange", Instance: { } list, Arguments: [.., var item] } =>
            Assign(list, new(item.Value)),
        IInvocationOperation { TargetMethod.Name: "TryGetValue", Instance: { } table, Arguments: [_, var result] } =>
            Assign(result.Value, new(table)),
        IReturnOperation { ReturnedValue: { } value } => [(value.SemanticModel!.GetEnclosingSymbol(value.Syntax.SpanStart), new(value))],
        _ => [],
    };

    private static IEnumerable<(IOperation Tested, IOperation Expected)> Comparisons(IOperation operation) => operation switch
    {
        IBinaryOperation { OperatorKind: BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals } test =>
            [(test.LeftOperand, test.RightOperand), (test.RightOperand, test.LeftOperand)],
        IIsPatternOperation test => [(test.Value, test.Pattern)],
        IPropertySubpatternOperation test => [(test.Member, test.Pattern)],
        ISwitchExpressionOperation choice => choice.Arms.Select(arm => (choice.Value, (IOperation)arm.Pattern)),
        ISwitchOperation choice => choice.Cases.SelectMany(one => one.Clauses)
            .SelectMany(clause => clause.ChildOperations.Take(1).Select(value => (choice.Value, value))),
        IInvocationOperation { TargetMethod.Name: "Contains", Instance: { Type.SpecialType: not SpecialType.System_String } list } search =>
            [(search.Arguments[0].Value, list)],
        IInvocationOperation { TargetMethod: { Name: "Contains", IsExtensionMethod: true }, Arguments: [var list, var item, ..] } =>
            [(item.Value, list.Value)],
        _ => [],
    };

    private static IEnumerable<(ISymbol? Target, ValueSource Source)> Assign(IOperation target, ValueSource source) => target switch
    {
        IDeclarationExpressionOperation declaration => Assign(declaration.Expression, source),
        ITupleOperation tuple =>
            tuple.Elements.SelectMany((element, i) => Assign(element, source with { TuplePath = source.TuplePath + i })),
        IVariableDeclaratorOperation local => [(local.Symbol, source)],
        ILocalReferenceOperation local => [(local.Local, source)],
        IParameterReferenceOperation parameter => [(parameter.Parameter, source)],
        IMemberReferenceOperation member => [(member.Member, source)],
        _ => [],
    };
}
