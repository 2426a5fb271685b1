using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Makes a button, a choice or a switch of a menu's row.</summary>
internal static class OptionRow
{
    /// <summary>The caption's own text must not come back with the next language.</summary>
    public static void SetCaption(this MenuItemGUI row, string title)
    {
        if (row.Node.GetBelow<LocalizedLabel>(true) is not { label: { } label } caption) return;
        caption.Enabled = false;
        label.Overflow = Overflow.Shrink;
        label.Text = title;
    }

    /// <summary>Its value opens something.</summary>
    public static void ConfigureAction(this MenuItemGUI row, string title, string value, Action action)
    {
        row.SetCaption(title);
        row.SetupOptions(0, 0, value, (_, _) => Choose());
        row.SetMobileAction(Choose);
        AndroidMenuExtraRows.LayField(row.Node, hasTwoArrows: false);

        void Choose()
        {
            if (BaseGUI.accepts_choices) action();
        }
    }

    /// <summary>The row always shows what holds, even if a change was refused.</summary>
    public static void ConfigureChoice(this MenuItemGUI row, string title, string[] names, Func<int> current, Action<int> change)
    {
        row.SetCaption(title);
        row.SetupOptions(current(), names.Length - 1, names[current()], (index, label) =>
        {
            change(index);
            label.Text = names[current()];
        });
        row.SetMobileAction(null);
        AndroidMenuExtraRows.LayField(row.Node, hasTwoArrows: true);
    }

    public static void ConfigureToggle(this MenuItemGUI row, string title, Func<bool> enabled, Action<bool> change) =>
        row.ConfigureChoice(title, [AndroidPortText.Get("Desligado", "Off"), AndroidPortText.Get("Ligado", "On")], () => enabled() ? 1 : 0, index => change(index == 1));
}
