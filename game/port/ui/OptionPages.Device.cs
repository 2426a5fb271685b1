/*
 * Turns the desktop's rows on the main page into those of a phone, and writes the performance
 * page. Translate reuses the switchers for vsync, resolution and screen mode for other settings,
 * and ShowMainPage calls it before the page appears. Choices hand over an index, which the
 * settings classes take as their own value.
 */
namespace Kestrune.Port;

// What the phone shows, and how fast.
public sealed partial class OptionPages
{
    /// <summary>
    /// Captions are set as plain text that no longer follows the language, so this has to run again
    /// after a change of language.
    /// </summary>
    public void Translate()
    {
        string open = Text("Abrir", "Open");
        menu.vsync_mode_switcher.ConfigureAction(Title(Page.Controls), open, ShowControls);
        performanceRow.ConfigureAction(Title(Page.Performance), open, () => Show(Page.Performance));
        // Support goes through OpenSupportPage and not Show, since the saved games must be read
        // before the page is written.
        reportRow.ConfigureAction(Title(Page.Support), open, OpenSupportPage);
        menu.resolution_switcher.ConfigureChoice(Text("Tamanho dos diálogos", "Dialogue size"), Names(AndroidBubbleSettings.Count, AndroidBubbleSettings.DisplayName),
            static () => AndroidBubbleSettings.Current, AndroidBubbleSettings.Set);
        // Names wants a count, hence the + 1: a last level of 2 gives the indices 0, 1 and 2. The
        // casts need levels numbered from 0 without gaps.
        menu.screen_mode_switcher.ConfigureChoice(Text("Gráficos", "Graphics"), Names(AndroidGraphicsSettings.LastSelectableLevel + 1, static level => AndroidGraphicsSettings.DisplayName((AndroidGraphicsSettings.Level)level)),
            static () => (int)AndroidGraphicsSettings.Current, static level => AndroidGraphicsSettings.Set((AndroidGraphicsSettings.Level)level));
    }

    private void WritePerformance()
    {
        // The first limit is shown as "Automatic" and the rest by number, so indices still match
        // Limits: a 60 at index 2 stays at index 2.
        AddChoice(Text("Limite de FPS", "FPS limit"), [Text("Automático", "Automatic"), .. AndroidPerformanceSettings.Limits.Skip(1).Select(static limit => $"{limit} FPS")],
            static () => AndroidPerformanceSettings.SelectedLimit, AndroidPerformanceSettings.SetLimit);
        AddToggle(Text("Mostrar FPS", "Show FPS"), static () => KestruneDiagnostics.FpsOverlayEnabled, KestruneDiagnostics.SetFpsOverlay);
        AddToggle(Text("Economia de bateria", "Battery saver"), static () => AndroidPerformanceSettings.Saver, AndroidPerformanceSettings.SetSaver);
        // Nothing can be changed here; a tap explains the value.
        AddAction(Text("API em uso", "Active API"), AndroidPerformanceSettings.UsingVulkan ? "Vulkan" : "OpenGL ES", static () => Dialog.OpenOK(AndroidPerformanceSettings.UsingVulkan
            ? Text("Este aparelho usa Vulkan.", "This device uses Vulkan.")
            : Text("Este aparelho usa OpenGL ES. Vulkan não está disponível.", "This device uses OpenGL ES. Vulkan is unavailable.")));
    }

    private static string[] Names(int count, Func<int, string> name) => [.. Enumerable.Range(0, count).Select(name)];
}
