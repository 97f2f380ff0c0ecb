/*
 * Decides whether an expression yields an id, so that the constants it is compared with can be
 * traced. IsId looks through wrappers to a marked symbol; for a local or a parameter, HoldsId asks
 * the same of the values that flow into it and is content with one.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Operations;

namespace Content.Tests.Ids;

/// <summary>Tells which expressions hold an id: what is marked, and the variables and parameters that get their value from there.</summary>
internal sealed class IdFinder(CodeIndex code, Func<ISymbol, bool> isMarked)
{
    private readonly Dictionary<ISymbol, bool> _known = new(SymbolEqualityComparer.Default);

    /// <summary>
    /// Of a ?? b only a counts, so Get() ?? "no" is an id when the result of Get is marked.
    /// </summary>
    public bool IsId(IOperation? expression) => expression switch
    {
        IConversionOperation conversion => IsId(conversion.Operand),
        IConditionalAccessOperation access => IsId(access.WhenNotNull),
        ICoalesceOperation choice => IsId(choice.Value),
        IInvocationOperation call => isMarked(call.TargetMethod),
        IMemberReferenceOperation member => isMarked(member.Member),
        ILocalReferenceOperation local => HoldsId(local.Local, code.ValuesOf),
        IParameterReferenceOperation { Parameter: var parameter } =>
            isMarked(parameter) || HoldsId(parameter, _ => code.ArgumentsFor(parameter)),
        _ => false,
    };

    private bool HoldsId(ISymbol variable, Func<ISymbol, IEnumerable<ValueSource>> sources)
    {
        variable = CodeIndex.Declaration(variable)!;
        if (_known.TryGetValue(variable, out bool holds))
            return holds;
        // It may lead back to itself.
        _known[variable] = false;
        // A source with a tuple path is only a container of the value, so it doesn't count.
        return _known[variable] = sources(variable).Any(source => source.TuplePath.Length == 0 && IsId(source.Expression));
    }
}
