using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

// A phone's picture cannot be chosen: the same rows offer what phones have instead.
public sealed partial class OptionsMenuGUI
{
    private void ConfigureAndroidGraphics()
    {
        cursor_mode_switcher.Node.SetActive(false);
        ConfigureAction(vsync_mode_switcher, AndroidPortText.Get("Controles", "Controls"), AndroidPortText.Get("Abrir", "Open"), OnPressedControls);
        ConfigureChoice(resolution_switcher, AndroidPortText.Get("Tamanho dos diálogos", "Dialogue size"), AndroidBubbleSettings.Current,
            AndroidBubbleSettings.Count, AndroidBubbleSettings.DisplayName, AndroidBubbleSettings.Set);
        ConfigureChoice(screen_mode_switcher, AndroidPortText.Get("Gráficos", "Graphics"), (int)AndroidGraphicsSettings.Current, 3,
            static level => AndroidGraphicsSettings.DisplayName((AndroidGraphicsSettings.Level)level),
            static level => AndroidGraphicsSettings.Set((AndroidGraphicsSettings.Level)level));
        RefreshMenuNavigation();
    }

    /// <summary>The row becomes a button: its value opens something.</summary>
    private static void ConfigureAction(MenuItemGUI row, string title, string value, Action action)
    {
        SetCaption(row, title);
        row.SetupOptions(0, 0, value, (_, _) => action());
        row.SetMobileAction(action);
    }

    private static void ConfigureChoice(MenuItemGUI row, string title, int value, int count, Func<int, string> name, Action<int> change)
    {
        SetCaption(row, title);
        row.SetupOptions(value, count - 1, name(value), (index, label) =>
        {
            change(index);
            label.Text = name(index);
        });
        row.SetMobileAction(null);
    }

    /// <summary>The caption's own text must not come back with the next language.</summary>
    private static void SetCaption(MenuItemGUI row, string title)
    {
        if (row.Node.GetBelow<LocalizedLabel>(true) is not { label: { } label } caption) return;
        caption.Enabled = false;
        label.Overflow = Overflow.Shrink;
        label.Text = title;
    }
}
