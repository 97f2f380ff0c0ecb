using Engine;

/// <summary>
/// Ends a walk or a wait by the seconds in which the other went away or stood still, so that nobody gives up while two come nearer.
/// </summary>
internal sealed class ApproachTimer(float patience)
{
    private float _last = float.MaxValue;
    private float _nearest = float.MaxValue;
    private float _wasted;

    /// <summary>Call it every frame.</summary>
    /// <param name="distance">What still lies between the two.</param>
    public bool IsOver(float distance)
    {
        if (distance < _nearest)
            (_nearest, _wasted) = (distance, 0);
        else if (distance >= _last)
            _wasted += Clock.Delta;
        _last = distance;
        return _wasted > patience;
    }
}
