/*
 * Builds NewsItemData straight from JSON, once as released and once as upcoming, and checks what
 * is read from it.
 */
using System.Text.Json.Nodes;

namespace Hollowmere.Tests;

public sealed class NewsTests
{
    [Fact]
    public void News_tell_of_what_is_out_and_what_comes()
    {
        var released = new NewsItemData("9.25", JsonNode.Parse("""{ "date": "31.12.2026", "items": ["(!) bones", "(+) a goose"] }""")!.AsObject());
        Assert.Equal("[ff0000][!][-] bones\n[ffff00][+][-] a goose\n", released.items);
        // The date is read day first. Without a "progress" entry the value is -1, and the released
        // version is left in the static last_ver.
        Assert.Equal((new DateTime(2026, 12, 31), -1, 9.25f), (released.date, released.progress, NewsGUI.last_ver));
        var upcoming = new NewsItemData("upcoming", JsonNode.Parse("""{ "version": "9.5", "progress": 40, "visible": 0 }""")!.AsObject());
        Assert.Equal(("9.5", 40, false), (upcoming.version, upcoming.progress, upcoming.visible));
    }
}
