using System.ComponentModel;
using System.Diagnostics;
using Engine;

public static class WebLink
{
    /// <summary>Opens a web page in the player's browser. Other kinds of addresses, and empty ones, open nothing.</summary>
    public static void Open(string address)
    {
        if (address.Length == 0)
            return;
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? page) || (page.Scheme != Uri.UriSchemeHttp && page.Scheme != Uri.UriSchemeHttps))
        {
            Log.Warning($"\"{address}\" is no web page and is not opened");
            return;
        }

        try
        {
            Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception e) when (e is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            Log.Warning($"No browser opened {page}: {e.Message}");
        }
    }
}
