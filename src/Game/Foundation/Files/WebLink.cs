using System.Diagnostics;
using Engine;

public static class WebLink
{
    private const string Opener = "xdg-open";

    /// <summary>Opens a web page in the player's browser. Other kinds of addresses, and empty ones, open nothing.</summary>
    /// <returns>Whether a browser took the address.</returns>
    public static bool Open(string address)
    {
        if (address.Length == 0)
            return false;
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? page)
            || (page.Scheme != Uri.UriSchemeHttp && page.Scheme != Uri.UriSchemeHttps))
        {
            Log.Warning($"\"{address}\" is no web page and is not opened");
            return false;
        }

        return Start(page.AbsoluteUri);
    }

    /// <summary>Opens a new email in the player's mail client.</summary>
    /// <returns>Whether there is an address and a program that takes it.</returns>
    public static bool Write(string address, string subject, string body) =>
        address.Length > 0
        && Start($"mailto:{Uri.EscapeDataString(address)}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");

    private static bool Start(string link)
    {
        using Process? process = SystemProgram.Start(Opener, [link]);
        if (process is null)
            Log.Warning($"{link} can't be opened without {Opener}");
        return process is not null;
    }
}
