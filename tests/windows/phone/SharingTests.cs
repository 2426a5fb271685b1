/*
 * Exports a diagnostics report twice, first with a free path and then with a blocked one, and
 * reads in the dialog what the player is told.
 */
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Tests;

public sealed class SharingTests : InterfaceFixture
{
    [Fact]
    public void The_player_reads_where_his_report_lies_or_that_there_is_none()
    {
        var folder = Path.Combine(UserData.Folder, KestruneDiagnostics.ShareFolder);
        KestruneDiagnostics.ExportFromSettings();
        Assert.Contains(KestruneDiagnostics.ShareFolder, Gui.dialog.label_1!.Text);
        Assert.Single(Directory.GetFiles(folder));

        Gui.dialog.Hide();
        Directory.Delete(folder, recursive: true);
        // A file under the folder's name keeps the folder from being created.
        File.WriteAllText(folder, "in the way");
        KestruneDiagnostics.ExportFromSettings();
        Assert.Contains("Could not prepare", Gui.dialog.label_1!.Text);
    }
}
