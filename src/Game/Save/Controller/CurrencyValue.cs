/// <summary>
/// A currency as the game sees it and as the backend last reported it. What the game earned or spent since then is kept
/// when a new report arrives.
/// </summary>
public partial class CurrencyValue
{
    public readonly string id;
    public int client;
    public int server;

    /// <summary>The client balance when the last upload was sent, or after the last report.</summary>
    public int clientPreSave;
    public bool initialized;

    /// <summary>A report had to keep changes that the backend doesn't know yet.</summary>
    public bool resave;

    // The part of the difference that is being uploaded.
    private int _sent;
    private bool _isConfirmed;

    public CurrencyValue(string curr, int amount)
    {
        id = curr;
        client = server = clientPreSave = amount;
        initialized = true;
    }

    public int Local
    {
        get => client;
        set => client = value;
    }

    public int Server
    {
        get => server;
        set => Rebase(value);
    }

    /// <summary>What an upload sends.</summary>
    public int Difference => Saturate((long)client - server);

    public void PreSave()
    {
        clientPreSave = client;
        _sent = Difference;
    }

    /// <summary>Marks the next report as the upload's response, which includes the amount sent.</summary>
    public void ConfirmSent() => _isConfirmed = true;

    private void Rebase(int reported)
    {
        bool holdsSent = _sent != 0 && (_isConfirmed || reported == (long)server + _sent);
        _isConfirmed = false;
        if (!holdsSent && reported == server && client == clientPreSave)
        {
            if (client != reported)
                EventManager.System.OnCurrencyUpdated(id, reported);
            return;
        }

        long unknownToServer = (long)client - server - (holdsSent ? _sent : 0);
        if (holdsSent)
            _sent = 0;
        server = reported;
        client = clientPreSave = Saturate(reported + unknownToServer);
        resave |= unknownToServer != 0;
        EventManager.System.OnCurrencyUpdated(id, client);
    }

    private static int Saturate(long amount) => (int)Math.Clamp(amount, int.MinValue, int.MaxValue);
}
