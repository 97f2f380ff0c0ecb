namespace Backend;

/// <summary>Remembers what another program had put in the database's place, also over a restart, until the player knows of it.</summary>
internal sealed class FoundFile
{
    /// <summary>A program that keeps two machines in step, with a game open on each, brings another household every few seconds.</summary>
    private const int MostKept = 10;

    private readonly string _note;
    private readonly List<string> _kept = [];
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

    /// <summary>Deletes an earlier one if there are many.</summary>
    public void Remember(string name)
    {
        _name = name;
        StorageException.Ignore(() => File.WriteAllText(_note, name));
        _kept.Add(name);
        if (_kept.Count <= MostKept)
            return;

        // The first is the one that the player was told of.
        File.Delete(_kept[1]);
        _kept.RemoveAt(1);
    }

    public void Forget()
    {
        _name = null;
        StorageException.Ignore(() => File.Delete(_note));
    }
}
