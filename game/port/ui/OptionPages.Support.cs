using Hollowmere.Engine;

namespace Kestrune.Port;

// What helps whoever helps the player.
public sealed partial class OptionPages
{
    private const string GroupAddress = "kestrune.support.address";

    private static string? Group => Uri.TryCreate(Settings.Get(GroupAddress, ""), UriKind.Absolute, out var address) ? address.AbsoluteUri : null;

    private void OpenSupportPage() => Show(Page.Support);

    /// <summary>The rows of reports and saves to share begin this page; the switch that shows the frame rate stands second in WritePerformance.</summary>
    private void WriteSupport()
    {
        if (Group is { } group) AddAction(Text("Grupo de suporte", "Support group"), new Uri(group).Host, () => SystemBrowser.Open(group));
    }
}
