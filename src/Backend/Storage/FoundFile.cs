namespace Backend;

/// <summary>Remembers what another program had put in the database's place, also over a restart, until the player knows of it.</summary>
internal sealed class FoundFile
{
    private readonly string _note;
    private volatile string? _name;

    /// <param name="note">The file that outlasts a restart.</param>
    public FoundFile(string note)
    {
        _note = note;
        StorageException.Ignore(() =>
        {
            if (File.Exists(note) && File.ReadAllText(note) is var name && File.Exists(name))
                _name = name;
        });
    }

    public string? Name => _name;

    public void Remember(string name)
    {
        _name = name;
        StorageException.Ignore(() => File.WriteAllText(_note, name));
    }

    public void Forget()
    {
        _name = null;
        StorageException.Ignore(() => File.Delete(_note));
    }
}
