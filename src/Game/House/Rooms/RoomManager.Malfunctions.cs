using CheatsMenu.Attributes;

// Malfunctions. The list is saved, so they persist between sessions.
public partial class RoomManager
{
    /// <summary>By fixture, as in <see cref="WorldState"/>: after so many lasting repairs it never breaks again.</summary>
    protected Dictionary<string, int> _malfunctionCaps = [];

    public bool ActiveMalfunctions() => GameSave.GetMalfunctionSave().Count > 0;

    /// <returns>-1 for a fixture that never breaks.</returns>
    public int MalfunctionCap(string malfunction) => _malfunctionCaps.GetValueOrDefault(malfunction, -1);

    /// <summary>Whether the fixture whose lasting repairs are counted there can still break.</summary>
    public bool IsBelowCap(WorldState counter) =>
        counter != WorldState.none && GameSave.GetWorldState(counter) < MalfunctionCap(counter.ToString());

    /// <summary>The first bathroom in use where anything is broken.</summary>
    public Room? GetBathroomMalfunction() =>
        ActiveBathrooms().FirstOrDefault(room => Breakdowns.OfBathrooms.Any(breakdown => room.PropIsActive(breakdown.Sign)));

    /// <param name="type">A name of the prop that shows it.</param>
    public Room? FindMalfunctioningBathroom(string type) => ActiveBathrooms().FirstOrDefault(room => room.PropIsActive(type));

    /// <summary>Breaks something in one bathroom. It is saved under its room, where the repair looks for it.</summary>
    internal void BreakIn(Room bathroom, BathroomBreakdown breakdown)
    {
        bathroom.ActivateProp(breakdown.Sign);
        AddToPlayfabMalfunctions(bathroom.roomID, breakdown.Sign);
    }

    /// <returns>Whether anything broke.</returns>
    public virtual bool CreateBathroomMalfunction(string type) => false;

    [Cheat("Create Bathroom Malfunction", "Malfunctions")]
    public static void CreateBathroom(string type) => instance?.CreateBathroomMalfunction(type);

    /// <param name="save">Whether it is stored at once.</param>
    public void AddToPlayfabMalfunctions(string room, string prop, bool save = false)
    {
        GameSave.GetMalfunctionSave().Add(new Malfunction(room, prop));
        if (save)
            SendMalfunctionListToSave();
    }

    // An event may have broken once more what was broken already.
    public void RemoveFromPlayFabList(string room, string prop) =>
        GameSave.GetMalfunctionSave().RemoveAll(fault => fault.Room == room && fault.Prop == prop);

    public void RemoveAllMalfunctions() => GameSave.ResetMalfunctions();

    public void SendMalfunctionListToSave() => GameSave.SaveMalfunctionState();

    /// <summary>What is broken in a room goes with the room.</summary>
    private void ForgetMalfunctions(Room room)
    {
        foreach (Malfunction fault in GameSave.GetMalfunctionSave().FindAll(fault => fault.Room == room.roomID))
        {
            room.DeactivateProp(fault.Prop);
            RemoveFromPlayFabList(fault.Room, fault.Prop);
        }
    }

    private void RestoreMalfunctions()
    {
        foreach (Malfunction fault in GameSave.GetMalfunctionSave().ToList())
            if (fault.Room.Length == 0)
                EventManager.Game.OnPropActivate(fault.Prop);
            else
                GetRoom(fault.Room, isSilent: true)?.ActivateProp(fault.Prop);
    }
}
