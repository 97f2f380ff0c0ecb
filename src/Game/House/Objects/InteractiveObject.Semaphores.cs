// Semaphores are seats and other slots that hold one user at a time. Checking a free slot also reserves it.
public partial class InteractiveObject
{
    /// <summary>Names of the slots; "Seat0" belongs to sit point 0.</summary>
    public List<string> semaphores = [];

    /// <summary>The occupant of each slot, or an empty string.</summary>
    public List<string> semaphoreOccupants = [];

    /// <summary>Whether only one person can stand at it, as at a sink.</summary>
    internal bool IsForOne => semaphores.Count == 1 && SitPointCount == 0;

    /// <inheritdoc cref="IsSemaphoreFree(string, string, out int)"/>
    public bool IsSemaphoreFree(string id, string peepId) => IsSemaphoreFree(id, peepId, out _);

    /// <summary>Reserves a slot for a person, if it is free or already theirs.</summary>
    /// <param name="id">Name of the slot; an empty one takes the first that is free.</param>
    /// <param name="seat">Index of the slot, or -1.</param>
    public bool IsSemaphoreFree(string id, string peepId, out int seat)
    {
        if (semaphoreOccupants.Count == 0)
            BuildSemaphoreOccupants();
        seat = id.Length > 0 ? semaphores.IndexOf(id) : semaphoreOccupants.IndexOf("");
        if (seat < 0 || (semaphoreOccupants[seat].Length > 0 && semaphoreOccupants[seat] != peepId) || !Admits(peepId))
        {
            seat = -1;
            return false;
        }

        semaphoreOccupants[seat] = peepId;
        return true;
    }

    /// <summary>Whether a person could take the slot, without reserving it.</summary>
    public bool WouldBeFree(string id, string peepId)
    {
        int place = semaphores.IndexOf(id);
        return place >= 0
            && (semaphoreOccupants.Count <= place || semaphoreOccupants[place].Length == 0 || semaphoreOccupants[place] == peepId)
            && Admits(peepId);
    }

    public bool DoesSemaphoreContain(string peepId) => GetSemaphoreIndex(peepId) >= 0;

    /// <summary>Name of the slot that somebody has, or null.</summary>
    public string? ValueOfSemaphoreContain(string peepId) => GetSemaphoreIndex(peepId) is >= 0 and int index ? semaphores[index] : null;

    public int GetSemaphoreIndex(string peepId) => peepId.Length == 0 ? -1 : semaphoreOccupants.IndexOf(peepId);

    /// <summary>Assigns every slot of that name to a person, even if occupied; without a name, only the first free one.</summary>
    public void HandleOccupySemaphore(string id, string peep)
    {
        if (id.Length == 0)
        {
            int free = semaphoreOccupants.IndexOf("");
            if (free >= 0)
                semaphoreOccupants[free] = peep;
            return;
        }

        for (int i = 0; i < semaphoreOccupants.Count; i++)
            if (semaphores[i] == id)
                semaphoreOccupants[i] = peep;
    }

    public void HandleReleaseSemaphore(string peep)
    {
        if (peep.Length == 0)
            return;
        for (int i = 0; i < semaphoreOccupants.Count; i++)
            if (semaphoreOccupants[i] == peep)
                semaphoreOccupants[i] = "";
    }

    public void ReleaseAllSemaphores()
    {
        for (int i = 0; i < semaphoreOccupants.Count; i++)
            semaphoreOccupants[i] = "";
    }

    /// <summary>Whether a person may use it beside those who already do.</summary>
    protected virtual bool Admits(string peepId) => true;

    private void BuildSemaphoreOccupants()
    {
        semaphoreOccupants.Clear();
        semaphoreOccupants.AddRange(semaphores.Select(_ => ""));
    }
}
