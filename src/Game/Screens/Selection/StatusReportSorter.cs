/// <summary>Sorts reports oldest first.</summary>
public sealed class StatusReportSorter : IComparer<StatusReport>
{
    public int Compare(StatusReport? x, StatusReport? y) => Nullable.Compare(x?.Started, y?.Started);
}
