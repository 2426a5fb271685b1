using System.Diagnostics;

namespace Hollowmere.Engine;

/// <summary>The web browser of the player's system.</summary>
public static class SystemBrowser
{
    /// <summary>Opens an address of the web; anything else could start a program, so it is refused.</summary>
    public static void Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttps && uri.Scheme != Uri.UriSchemeHttp)
        {
            Log.Warning($"\"{address}\" is no address of the web.");
            return;
        }
        try { Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Exception error) { Log.Error($"No browser opened {uri}: {error.Message}"); }
    }
}
