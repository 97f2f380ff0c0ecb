public sealed partial class HvEventSystem
{
    /// <summary>A named span of time that switches instances on.</summary>
    public sealed class EventData : IEventData
    {
        private EventInstanceBase[] _eventInstances = [];
        private Status _status;

        public event Action<EventInstanceBase>? OnEventInstanceBecameActive;

        public event Action<EventInstanceBase>? OnEventInstanceBecameInactive;

        public string Id { get; init; } = "";

        /// <summary>The lowest <see cref="DataStorage.VersionBundle"/> that knows the event.</summary>
        public int MinVersion { get; init; }

        /// <summary>UTC; unset for no lower bound.</summary>
        public DateTime StartDate { get; init; }

        /// <summary>UTC; unset for no upper bound.</summary>
        public DateTime EndDate { get; init; }

        public string[]? EventInstanceIds { get; init; }

        public IReadOnlyList<EventInstanceBase> AllEventInstances => _eventInstances;

        public IEnumerable<EventInstanceBase> ActiveEventInstances => _eventInstances.Where(static bound => bound.IsActive());

        internal bool IsSupported => MinVersion <= DataStorage.VersionBundle;

        /// <summary>False at the very instants of its start and end.</summary>
        public bool IsActive()
        {
            DateTime now = EventDateTime();
            return (StartDate == default || now > StartDate) && (EndDate == default || now < EndDate) && IsSupported;
        }

        public TimeSpan GetTimeRemaining() => IsActive() ? EndDate - EventDateTime() : TimeSpan.Zero;

        /// <summary>Binds a copy of each listed template; unknown ids are dropped.</summary>
        internal void Init(Dictionary<string, EventInstanceBase> templates) => _eventInstances =
            [.. EventInstanceIds?.Where(id => id is not null && templates.ContainsKey(id)).Select(id => templates[id].BoundTo(this)) ?? []];

        public bool Check()
        {
            bool hasChanged = Advance(ref _status, IsActive()) != Status.None;
            foreach (EventInstanceBase bound in _eventInstances)
            {
                Status change = bound.Check();
                hasChanged |= change != Status.None;
                if (change == Status.Active)
                    OnEventInstanceBecameActive?.Invoke(bound);
                else if (change == Status.Inactive)
                    OnEventInstanceBecameInactive?.Invoke(bound);
            }

            return hasChanged;
        }
    }

    /// <returns>The new status, or None if it is unchanged.</returns>
    private static Status Advance(ref Status status, bool isActive)
    {
        Status before = status;
        status = isActive ? Status.Active : Status.Inactive;
        return status == before ? Status.None : status;
    }
}
