using System.Diagnostics;

namespace Hollowmere.Engine;

/// <summary>The web browser of the player's system.</summary>
public static class SystemBrowser
{
    /// <summary>An address of the web. Anything else could start a program, so it is none.</summary>
    public static Uri? Read(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp) ? uri : null;

    public static void Open(string address)
    {
        if (Read(address) is not { } uri)
        {
            Log.Warning($"\"{address}\" is no address of the web.");
            return;
        }
        try { Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Exception error) { Log.Error($"No browser opened {uri}: {error.Message}"); }
    }
}
