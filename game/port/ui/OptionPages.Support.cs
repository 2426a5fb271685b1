/*
 * Writes the support page: performance capture, the report, the files of a saved game and the
 * support group. OpenSupportPage reads the saved games into slots and picks one before it shows
 * the page. WriteSupport then leaves out the rows that have nothing to offer, and AskToShareSave
 * shares the slot chosen at that moment, after a question.
 */
using System.Globalization;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

// What helps whoever helps the player: reports, and his saved games.
public sealed partial class OptionPages
{
    private const string GroupAddress = "kestrune.support.address";

    /// <summary>
    /// Filled anew each time the page is opened from the main page; chosenSlot is an index into it.
    /// </summary>
    private List<SaveSlotData> slots = [];
    private int chosenSlot;

    /// <summary>Where players help each other; null when nobody has said where.</summary>
    private static Uri? Group => SystemBrowser.Read(Settings.Get(GroupAddress, ""));

    private void OpenSupportPage()
    {
        (slots, chosenSlot) = ([], 0);
        try
        {
            // The search below and the page itself use slots right after this call, so the
            // callback has to have run by then.
            PlatformSpecific.ReadSaveSlots(found => slots = found);
            // FindIndex gives -1 when no slot matches, as when no game is loaded, and Max turns
            // that into the first slot.
            chosenSlot = Math.Max(0, slots.FindIndex(static slot => slot.filename_no_extension == MainGame.me.save_slot?.filename_no_extension));
        }
        catch (Exception error)
        {
            // A failed reading does not keep the page closed: reports and logs can still be
            // shared.
            Log.Warning($"Kestrune save list: {error.GetType().Name}");
        }
        Show(Page.Support);
    }

    private void WriteSupport()
    {
        string share = Text("Compartilhar", "Share");
        AddToggle(Text("Capturar desempenho", "Capture performance"), static () => KestruneDiagnostics.CaptureEnabled, KestruneDiagnostics.SetCaptureEnabled);
        AddAction(Text("Relatório e log", "Report and log"), share, KestruneDiagnostics.ExportFromSettings);
        // An empty list has no name to show at index 0, and AskToShareSave needs a slot at
        // chosenSlot, so both rows go together.
        if (slots.Count > 0)
        {
            AddChoice(Text("Partida salva", "Save slot"), [.. slots.Select(static slot => slot.filename_no_extension)], () => chosenSlot, index => chosenSlot = index);
            AddAction(Text("Arquivos da partida", "Save files"), share, AskToShareSave);
        }
        if (Group is { } group) AddAction(Text("Grupo de suporte", "Support group"), group.Host, () => SystemBrowser.Open(group.AbsoluteUri));
    }

    private void AskToShareSave()
    {
        // Taken before the question is asked, so the slot named in it is the one that is shared.
        var slot = slots[chosenSlot];
        Dialog.OpenYesNo(Format(Text("Compartilhar os arquivos da partida {0}?", "Share files from save slot {0}?"), slot.filename_no_extension), () =>
        {
            // Caught within the answer's callback, because AskToShareSave may have returned long
            // before the player says yes.
            try { KestruneDiagnostics.ShareSave(slot); }
            catch (Exception error)
            {
                Log.Exception(error, "sharing a saved game");
                Dialog.OpenOK(Text("Não foi possível preparar a partida para compartilhar.", "Could not prepare the save for sharing."));
            }
        });
    }

    private static string Format(string text, string value) => string.Format(CultureInfo.InvariantCulture, text, value);
}
