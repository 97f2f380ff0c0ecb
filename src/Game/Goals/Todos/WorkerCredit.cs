using Engine;

/// <summary>Lets a hired worker's tidying count for the to-do list once a minute, while the worker is there.</summary>
internal sealed class WorkerCredit(Func<bool> isWorkerHere)
{
    private const double Seconds = 60;

    private bool _isAvailable;
    private double? _renewsAt;

    public void Grant() => _isAvailable = true;

    public bool TryUse()
    {
        if (!_isAvailable)
            return false;
        _isAvailable = false;
        _renewsAt = Clock.SinceStart + Seconds;
        return true;
    }

    public void Update()
    {
        if (_renewsAt is not { } due || Clock.SinceStart < due)
            return;
        _renewsAt = null;
        _isAvailable |= isWorkerHere();
    }
}
